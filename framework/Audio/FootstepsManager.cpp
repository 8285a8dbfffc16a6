/*
 * Waits for ended steps and fall impacts, looks for ground below the character and passes what it
 * finds to the surface manager, which spawns the effect. The movement state decides the kind and
 * volume of a step, and the speed of the impact decides the volume of a landing. Where no ground
 * is found, nothing is spawned.
 */
#include "framework/Audio/FootstepsManager.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/Surfaces/SurfaceManager.h"

namespace Trekmont {

using Surfaces::SurfaceEffects;
using Surfaces::SurfaceManager;

void FootstepsManager::OnInitialized() {
    m_Motion = GetModule<IMotionController>();
    m_Motion->onStepCycleEnded.Add(this, &FootstepsManager::PlayFootstepEffect);
    Module<ICharacterMotor>().onFallImpact.Add(this, &FootstepsManager::PlayFallImpactEffects);
}

void FootstepsManager::PlayFootstepEffect() {
    const auto ground = CheckGround();
    if (!ground) return;
    const auto state = m_Motion->ActiveStateType();
    SurfaceManager::SpawnEffect(*ground, GetEffectType(state), GetFootStepVolume(state));
}

void FootstepsManager::PlayFallImpactEffects(float impactSpeed) {
    const float speed = std::abs(impactSpeed);
    // Soft landings are sorted out first and cost no ray cast. The sign of the speed doesn't
    // matter, as its absolute value is compared.
    const auto ground = speed >= m_FallImpactThreshold ? CheckGround() : std::nullopt;
    if (!ground) return;
    const float strength = speed / (m_MaxFallImpactThreshold - m_FallImpactThreshold);
    SurfaceManager::SpawnEffect(*ground, SurfaceEffects::FallImpact,
                                footstepsVolumeMultiplier * std::min(strength, 1.0f));
}

SurfaceEffects FootstepsManager::GetEffectType(MotionStateType state) {
    return state == MotionStateType::Run ? SurfaceEffects::HardFootstep : SurfaceEffects::SoftFootstep;
}

float FootstepsManager::GetFootStepVolume(MotionStateType state) const {
    const auto own = std::ranges::find(m_VolumeMultipliers, state, &StateStepVolume::StateType);
    // A state without an entry gets volume 0, but its effect is still spawned.
    return own == m_VolumeMultipliers.end() ? 0 : own->Volume * footstepsVolumeMultiplier;
}

/// Carpets are triggers with a surface of their own. Beside an edge, the nearest ground counts.
std::optional<Engine::RayHit> FootstepsManager::CheckGround() const {
    using Engine::Physics;
    // Starting above the character's position keeps the ray from beginning inside or under the
    // ground. With a distance of 0.5 it ends 0.2 below that position.
    const auto from = Owner().Position() + Engine::Up * 0.3f;
    const auto below = Physics::RaycastAll(from, -Engine::Up, m_RaycastDistance, m_GroundMask, Engine::Triggers::Hit);
    for (const auto& hit : below) {
        // A trigger without a surface is passed over and the next hit is tried, while a solid
        // collider counts even if it has none.
        if (!hit.collider->IsTrigger() || hit.object->Get<Surfaces::SurfaceIdentity>()) return hit;
    }
    // Only reached when the ray found nothing usable. The ball has width, so it can touch ground
    // that lies beside the ray.
    return Physics::SphereCast(from, m_RaycastRadius, -Engine::Up, m_RaycastDistance, m_GroundMask);
}

}  // namespace Trekmont
