#pragma once

#include <memory>
#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Sequence.h"
#include "framework/Events/TMQEvent.h"
#include "framework/Wieldables/Melee/MeleeSwingBehaviour.h"

namespace Engine {
class Template;
struct Ray;
}  // namespace Engine

namespace Trekmont {

class ISound;

namespace WieldableSystem {

class IAimHandler;

/// Throws the weapon itself, when it is aimed.
class ThrowMeleeSwing : public MeleeSwingBehaviour {
public:
    Engine::Ref<const Engine::Template> m_Projectile;  // a ShaftedProjectile
    float m_SpawnDirectionSpread = 1;
    float m_SpawnDelay = 1;
    Engine::Vec3 m_SpawnPositionOffset{0};  // seen from the user's eyes
    Engine::Vec3 m_SpawnRotationOffset{0};
    float m_ThrowVelocity = 50;
    float m_ThrowTorque = 0;
    float m_DurabilityRemove = 2;
    bool m_RemoveFromInventory = true;                                        // or there is always another one
    std::vector<Engine::Ref<Engine::SceneObject>> m_ObjectsToDisableOnThrow;  // until it is taken up again
    std::vector<std::shared_ptr<ISound>> m_ThrowAudio;
    TMQEventReference m_ThrowStartEvent = "On Throw Start";
    TMQEventReference m_ThrowEvent = "On Throw";

    bool CanSwing() const override;
    void DoSwing(ICharacter& user) override;

    void OnWake() override;

private:
    void OnEquipStart() { ShowHeld(true); }
    void ShowHeld(bool show) const;
    Engine::Sequence ThrowLater(Engine::Ref<ICharacter> user);
    void ThrowPolearm(ICharacter& user, const Engine::Ray& ray) const;

    Engine::Ref<IAimHandler> m_AimHandler;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
