/*
 * Draws the camera towards the head a little each frame, from DoDisableEffects until
 * DoEnableEffects or until either object is gone.
 */
#include "framework/Vitals/RagdollDeathModule.h"

#include "engine/scene/Time.h"

namespace Trekmont {

void RagdollDeathModule::DoDisableEffects() {
    // Without this, a second call would leave two sequences moving the same camera.
    StopSequence(m_CameraMover);
    m_CameraMover = StartSequence(FollowHead());
}

Engine::Sequence RagdollDeathModule::FollowHead() {
    while (m_Camera && m_HeadTransform) {
        // At speed 5, a frame of 0.02 s covers 0.1 of the way left. A frame of 0.3 s would give
        // 1.5 and is held at 1, so the camera can't shoot past the head.
        const float share = Engine::Clamp01(m_HeadLerpSpeed * Engine::Time::Delta());
        const auto turned = m_HeadTransform->Rotation() * Engine::FromEuler(m_HeadRotOffset);
        m_Camera->SetPose(glm::mix(m_Camera->Position(), m_HeadTransform->Position(), share),
                          Engine::Lerp(m_Camera->Rotation(), turned, share));
        co_await Engine::NextFrame();
    }
}

}  // namespace Trekmont
