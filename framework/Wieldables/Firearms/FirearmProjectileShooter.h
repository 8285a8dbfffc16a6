#pragma once

#include "engine/core/Math.h"
#include "framework/Inventory/ItemReferences.h"
#include "framework/Wieldables/Firearms/FirearmShooterBehaviour.h"

namespace Engine {
class Template;
struct Ray;
}  // namespace Engine

namespace Trekmont::WieldableSystem {

/// What it shoots can be seen flying; the stronger the shot, the faster.
class FirearmProjectileShooter : public FirearmShooterBehaviour {
public:
    Engine::Ref<const Engine::Template> m_Projectile;  // a ShaftedProjectile
    ItemReference m_ProjectileItem;                    // for the character who pulls it out; may be none
    int m_ProjectilesCount = 1;
    float m_ShootSpread = 1;
    float m_DamageMod = 1;
    Engine::Vec3 m_SpawnPositionOffset{0};  // seen from the eyes
    Engine::Vec3 m_SpawnRotationOffset{0};
    float m_SpawnVelocity = 50;
    float m_SpawnTorque = 0;
    float m_DurabilityRemove = 2;
    TMQEventReference m_AimShootEvent = "On Aim Shoot";

    void Shoot(float speedMod) override;

private:
    void SpawnProjectile(const Engine::Ray& ray, float speedMod) const;
};

}  // namespace Trekmont::WieldableSystem
