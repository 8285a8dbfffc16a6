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
    std::erase_if(m_MixedMotions, [&](const auto& mixed) { return !mixed || mixed == &motion; });
}

void MotionMixer::OnFixedStep() {
    for (const auto& motion : m_MixedMotions) motion->FixedStepTransform(Time::FixedDelta);
}

void MotionMixer::OnLateFrame() {
    auto position = m_PivotPosition;
    auto rotation = Engine::NoRotation;
    for (const auto& motion : m_MixedMotions) {
        motion->FrameStepTransform(Time::Delta());
        position += rotation * motion->Position();
        rotation = rotation * motion->Rotation();
    }
    m_TargetTransform->SetLocalPosition(position - rotation * m_PivotPosition);
    m_TargetTransform->SetLocalRotation(rotation);
}

}  // namespace Trekmont
