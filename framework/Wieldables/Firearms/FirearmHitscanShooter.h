/*
 * Describes a shot that lands at once: how many rays it has, how far they reach and stray, what
 * they can hit and how strong they are. Damage and impulse share one falloff curve over the range,
 * so they weaken in step.
 */
#pragma once

#include "engine/animation/Curve.h"
#include "engine/physics/Physics.h"
#include "framework/Vitals/DamageType.h"
#include "framework/Vitals/ICharacterDamageDealer.h"
#include "framework/Wieldables/Firearms/FirearmShooterBehaviour.h"
#include "framework/Wieldables/HitLayers.h"
#include "framework/Wieldables/WieldableEffectBehaviour.h"

namespace Engine {
struct Ray;
}

namespace Trekmont::WieldableSystem {

/// Hits at once, too fast to be seen; several pellets each stray on their own.
class FirearmHitscanShooter : public FirearmShooterBehaviour, public ICharacterDamageDealer {
public:
    /// Both weaken with the distance.
    struct RayImpact {
        float m_MaxDamage = 15;
        float m_MaxImpulse = 15;
        // Pairs of a share of the range and a share of the strength: with 15 damage and a range of
        // 100, a hit at 80 deals 7.5, and one at the very end deals nothing.
        Engine::Curve m_DistanceCurve{{{0, 1}, {0.8f, 0.5f}, {1, 0}}};

        float GetDamageAtDistance(float distance, float maxDistance) const {
            return ApplyCurveToValue(m_MaxDamage, distance, maxDistance);
        }
        float GetImpulseAtDistance(float distance, float maxDistance) const {
            return ApplyCurveToValue(m_MaxImpulse, distance, maxDistance);
        }

    private:
        // Works with the share of the range, so one curve fits every range; maxDistance has to be
        // above zero.
        float ApplyCurveToValue(float value, float distance, float maxDistance) const {
            return value * m_DistanceCurve.Evaluate(distance / maxDistance);
        }
    };
    Engine::LayerMask m_RayMask = HitLayers;
    Engine::Triggers m_TriggerInteraction = Engine::Triggers::Ignore;
    DamageType m_DamageType = DamageType::Bullet;
    // Damage isn't divided among the rays: 8 of them with 15 damage each come to 120 when all hit
    // at point-blank range.
    int m_RayCount = 1;
    float m_RaySpread = 1;
    // Also stretches the falloff: with the default curve, a longer range makes a hit at the same
    // distance stronger.
    float m_MaxDistance = 100;
    RayImpact m_RayImpact;
    Engine::Ref<WieldableEffectBehaviour> m_TracerEffect;  // for each ray
    Engine::Ref<WieldableEffectBehaviour> m_CasingEffect;
    Engine::Ref<WieldableEffectBehaviour> m_MuzzleFlashEffect;

    void Shoot(float value) override;

private:
    void DoHitscan(const Engine::Ray& ray);
};

}  // namespace Trekmont::WieldableSystem
