/*
 * Collects shakes in the list of one shared instance, the handler enabled last. The DoShake
 * overloads all lead to the one that takes settings and a scale, which drops requests without an
 * instance or with too short a duration. Those with a position first weaken the scale by distance,
 * and hits on the character scale it by the health left.
 */
#include "framework/Camera/CameraShakeHandler.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/Camera/CameraShakeInfo.h"
#include "framework/Motion/MotionMixer.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"

namespace Trekmont {

void CameraShakeHandler::OnEnable() {
    m_Instance = this;
    // New springs on each enabling carry over no motion from before.
    m_PositionSpring = m_RotationSpring = Spring(m_SpringSettings, m_LerpSpeed);
    m_MotionMixer->AddMixedMotion(*this);
}

void CameraShakeHandler::OnDisable() {
    if (m_MotionMixer) m_MotionMixer->RemoveMixedMotion(*this);
}

void CameraShakeHandler::OnInitialized() {
    if (auto* health = GetModule<IHealthManager>()) {
        health->onDamageTaken.Add(this, &CameraShakeHandler::OnDamageTaken);
    }
}

/// The less health is left, the harder a hit is felt.
void CameraShakeHandler::OnDamageTaken(const DamageInfo& damage) {
    constexpr float Noticed = 5;
    if (damage.Damage < Noticed) return;
    const auto& health = Module<IHealthManager>();
    const float left = health.PrevHealth() - damage.Damage;
    // With a maximum of 100, 80 left gives 0.625, and 50 or less gives 1. The test keeps zero out
    // of the division.
    DoShake(m_GetHitShake, left > 0 ? std::min(health.MaxHealth() / (2 * left), 1.0f) : 1);
}

void CameraShakeHandler::DoShake(const ShakeSettings& settings, float scale) {
    constexpr float Shortest = 0.01f;
    if (m_Instance && settings.Duration >= Shortest) m_Instance->m_Shakes.emplace_back(settings, scale);
}

void CameraShakeHandler::DoShake(const CameraShakeInfo& info, float scale) { DoShake(info.Settings, scale); }
void CameraShakeHandler::DoShake(Engine::Vec3 position, const CameraShakeInfo& info, float scale) {
    DoShake(position, info.Settings, info.Radius, scale);
}

void CameraShakeHandler::DoShake(Engine::Vec3 position, const ShakeSettings& settings, float radius, float scale) {
    if (!m_Instance) return;
    const Engine::Vec3 away = m_Instance->m_MotionMixer->m_TargetTransform->Position() - position;
    // Squared distances: at half the radius the share is 0.25, which leaves 0.75 of the scale.
    const float share = glm::dot(away, away) / (radius * radius);
    if (share < 1) DoShake(settings, scale * (1 - share));
}

}  // namespace Trekmont
