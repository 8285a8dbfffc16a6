/*
 * Simulates a damped spring that pulls back to zero. Pushes change the velocity and the simulated
 * place, FixedStep feeds in the next waiting share and integrates, and FrameStep carries the
 * result over to the place that readers get. Until then Position gives the old value, even after
 * Reset.
 */
#include "framework/Motion/Spring.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "framework/Utilities/GenericExtensions.h"

namespace Trekmont {

using Engine::Vec3;

// At least one slot is kept, because FixedStep reads the front.
Spring::Spring(Settings data, float lerpSpeed, int maxDistributedFrames)
    : m_Stiffness(data.Stiffness),
      m_Damping(data.Damping),
      m_LerpSpeed(lerpSpeed),
      m_DistributedForces(std::clamp(maxDistributedFrames, 1, 100)) {}

void Spring::Reset() {
    m_TargetPosition = m_Velocity = Vec3(0);
    std::ranges::fill(m_DistributedForces, Vec3(0));
}

void Spring::AddForce(Vec3 force) {
    m_Velocity = GetNaNSafeVector(m_Velocity + force);
    m_TargetPosition = GetNaNSafeVector(m_TargetPosition + m_Velocity * Engine::Time::FixedDelta);
}

void Spring::AddDistributedForce(Vec3 force, int distribution) {
    // With the default single slot, a distribution of 5 is cut to 2 steps: half the force acts at
    // once, half waits for the next FixedStep.
    const int longest = std::min(20, static_cast<int>(m_DistributedForces.size()) + 1);
    const int steps = std::clamp(distribution, 1, longest);
    const Vec3 share = force / static_cast<float>(steps);
    AddForce(share);
    for (int i = 0; i < steps - 1; ++i) m_DistributedForces[static_cast<std::size_t>(i)] += share;
}

void Spring::FixedStep(float deltaTime) {
    if (!Engine::Approximately(m_DistributedForces.front(), Vec3(0))) {
        AddForce(m_DistributedForces.front());
        m_DistributedForces.front() = Vec3(0);
        // The emptied front goes to the back, so the next share moves up.
        std::ranges::rotate(m_DistributedForces, m_DistributedForces.begin() + 1);
    }
    Integrate(deltaTime);
}

void Spring::Integrate(float deltaTime) {
    m_Velocity -= m_TargetPosition * m_Stiffness * deltaTime;
    // At 0.02 s a damping of 10 leaves 0.8 of the velocity.
    m_Velocity *= Vec3(1) - m_Damping * deltaTime;
    m_TargetPosition = GetNaNSafeVector(m_TargetPosition + m_Velocity * deltaTime);
}

void Spring::FrameStep(float deltaTime) {
    m_Position =
        m_LerpSpeed > 0 ? Engine::Lerp(m_Position, m_TargetPosition, m_LerpSpeed * deltaTime) : m_TargetPosition;
}

}  // namespace Trekmont
