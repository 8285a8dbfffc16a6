#pragma once

#include <memory>
#include <optional>

#include "engine/core/Math.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Sequence.h"
#include "framework/Events/TMQEvent.h"
#include "framework/Surfaces/SurfaceEffects.h"
#include "framework/Vitals/DamageType.h"
#include "framework/Vitals/ICharacterDamageDealer.h"
#include "framework/Wieldables/HitLayers.h"
#include "framework/Wieldables/Melee/MeleeSwingBehaviour.h"

namespace Engine {
struct Ray;
}

namespace Trekmont {

class ISound;

namespace WieldableSystem {

/// Hits whatever is close in front of the user, a moment after the swing began.
class BasicMeleeSwing : public MeleeSwingBehaviour, public ICharacterDamageDealer {
public:
    DamageType m_DamageType = DamageType::Hit;
    float m_AttackThreeshold = 0.3f;  // from one swing to the next
    float m_AttackDelay = 0.2f;       // until it lands
    float m_AttackEffort = 0.05f;
    Engine::LayerMask m_HitMask = HitLayers;
    Engine::Triggers m_HitTriggers = Engine::Triggers::Ignore;
    Engine::Vec3 m_HitOffset{0};
    float m_HitRadius = 0.1f;
    float m_HitDistance = 0.5f;
    float m_Damage = 15;
    float m_ImpactForce = 30;
    float m_DurabilityRemove = 2;
    std::shared_ptr<ISound> m_SwingAudio;
    std::shared_ptr<ISound> m_HitAudio;
    TMQEventReference m_SwingEvent = "On {0}";  // the braces are part of the name, as below
    TMQEventReference m_SwingHitEvent = "On {0} Hit";

    float SwingDuration() const override { return m_AttackThreeshold; }
    float AttackEffort() const override { return m_AttackEffort; }
    bool CanSwing() const override { return true; }
    void DoSwing(ICharacter& user) override;

protected:
    Engine::Ray GetUseRay() const;
    /// The nearest thing that isn't the user himself.
    std::optional<Engine::RayHit> SphereCast(const ICharacter& user, const Engine::Ray& ray) const;
    /// The moment in which it lands. Returns what it hit.
    virtual std::optional<Engine::RayHit> DoHitCheck(ICharacter& user, const Engine::Ray& ray);
    /// The consequences of every hit: the effect on the surface, which may move, the sound, and the wear of the weapon.
    void Feel(const Engine::RayHit& hit, Surfaces::SurfaceEffects effect, bool moves = false) const;

private:
    Engine::Sequence Land(Engine::Ref<ICharacter> user);
};

}  // namespace WieldableSystem
}  // namespace Trekmont
