#pragma once

#include <optional>

#include "framework/Surfaces/SurfaceEffects.h"
#include "framework/Wieldables/HitLayers.h"
#include "framework/Wieldables/Melee/MeleeSwingBehaviour.h"

namespace Engine {
struct Ray;
struct RayHit;
}  // namespace Engine

namespace Trekmont {

enum class DamageType : int;

namespace WieldableSystem {

/// Hits whatever is near before the user, a moment after it began.
class BasicMeleeSwing : public MeleeSwingBehaviour {
public:
    DamageType m_DamageType;
    float m_AttackDelay = 0.2f;  // until it lands
    Engine::LayerMask m_HitMask = HitLayers;
    Engine::Vec3 m_HitOffset{0};
    float m_HitRadius = 0.1f;
    float m_HitDistance = 0.5f;
    float m_Damage = 15;
    float m_ImpactForce = 30;
    std::shared_ptr<ISound> m_SwingAudio;
    std::shared_ptr<ISound> m_HitAudio;
    std::string m_SwingEvent = "On Swing";
    std::string m_SwingHitEvent = "On Swing Hit";

    BasicMeleeSwing();
    bool CanSwing() const override { return true; }
    void DoSwing(ICharacter& user) override;

protected:
    Engine::Ray UseRay() const;
    std::optional<Engine::RayHit> Reach(const Engine::Ray& ray) const;
    virtual void Strike(ICharacter& user, const Engine::Ray& ray, const Engine::RayHit& hit);
    /// What every hit leaves behind: on the surface, in the ear, on the weapon.
    void Feel(const Engine::RayHit& hit, Surfaces::SurfaceEffects effect) const;

private:
    Engine::Sequence Land(Engine::Ref<ICharacter> user);
};

}  // namespace WieldableSystem
}  // namespace Trekmont
