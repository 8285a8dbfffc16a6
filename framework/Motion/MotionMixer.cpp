/*
 * Adds up several movements and sets the result as the target's local pose. Fixed steps reach the
 * motions under each update type, while Mix runs in the one callback that the type picks and gives
 * them their frame step too.
 */
#include "framework/Motion/MotionMixer.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Motion/IMixedMotion.h"

namespace Trekmont {

using Engine::Time;

void MotionMixer::AddMixedMotion(IMixedMotion& motion) {
    if (std::ranges::find(m_MixedMotions, &motion) == m_MixedMotions.end()) m_MixedMotions.push_back(motion);
}

void MotionMixer::RemoveMixedMotion(IMixedMotion& motion) {
    // Clears out references that have gone empty as well.
    std::erase_if(m_MixedMotions, [&](const auto& mixed) { return !mixed || mixed == &motion; });
}

Engine::Vec3 MotionMixer::PivotPosition() const { return m_TargetTransform->LocalPosition(); }
Engine::Quat MotionMixer::PivotRotation() const { return m_TargetTransform->LocalRotation(); }

void MotionMixer::OnFixedStep() {
    for (const auto& motion : m_MixedMotions) motion->FixedStepTransform(Time::FixedDelta);
    if (m_UpdateType == UpdateType::OnlyFixedStep) Mix(Time::FixedDelta);
}

void MotionMixer::OnFrame() {
    if (m_UpdateType == UpdateType::FrameAndFixedStep) Mix(Time::Delta());
}

void MotionMixer::OnLateFrame() {
    if (m_UpdateType == UpdateType::LateFrameAndFixedStep) Mix(Time::Delta());
}

void MotionMixer::Mix(float deltaTime) {
    auto position = m_PivotPosition;
    auto rotation = Engine::NoRotation;
    for (const auto& motion : m_MixedMotions) {
        motion->FrameStepTransform(deltaTime);
        // The position comes before the motion's own rotation, so its turn affects just the ones
        // after it.
        position += rotation * motion->Position();
        rotation = rotation * motion->Rotation();
    }
    // Keeps the pivot still under pure rotation: a pivot at (0, 0, 1) and a half turn about y put
    // the target at (0, 0, 2).
    m_TargetTransform->SetLocalPosition(position - rotation * m_PivotPosition);
    m_TargetTransform->SetLocalRotation(rotation);
}

}  // namespace Trekmont
