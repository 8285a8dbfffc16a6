/*
 * Drives a shifting and a turning spring from the running shakes. Finished ones must go before the
 * pushes, and the pushes come before FixedStep so that they count in the same step.
 */
#include "framework/Motion/SpringMotion.h"

namespace Trekmont {

void SpringMotion::FixedStepTransform(float deltaTime) {
    std::erase_if(m_Shakes, [](const auto& shake) { return shake.IsDone(); });
    for (const auto& shake : m_Shakes) shake.Push(m_PositionSpring, m_RotationSpring);
    m_PositionSpring.FixedStep(deltaTime);
    m_RotationSpring.FixedStep(deltaTime);
}

void SpringMotion::FrameStepTransform(float deltaTime) {
    m_PositionSpring.FrameStep(deltaTime);
    m_RotationSpring.FrameStep(deltaTime);
}

}  // namespace Trekmont
