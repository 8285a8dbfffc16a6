/*
 * Turns named events into camera pushes that may come later. Queue stamps each force with the time
 * it is due, and OnFrame hands it on once that time has come.
 */
#include "framework/Wieldables/WieldableCameraAnimator.h"

#include "engine/scene/Time.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

void WieldableCameraAnimator::OnWake() {
    Base::OnWake();
    ListenEach(m_AnimationSettings, &WieldableCameraAnimator::Queue);
}

void WieldableCameraAnimator::OnInitialized(ICharacter& character) {
    m_Motion = character.GetModule<CameraSystem::ICameraMotionHandler>();
}

void WieldableCameraAnimator::Queue(const CameraMotionEvent& event, float) {
    for (const auto& force : event.CameraForces) m_QueuedCamForces.push_back({Time::Now() + force.Delay, force.Force});
}

void WieldableCameraAnimator::OnFrame() {
    std::erase_if(m_QueuedCamForces, [this](const QueuedCameraForce& queued) {
        if (Time::Now() < queued.PlayTime) return false;
        // Without a motion handler a due force is dropped, not kept for later.
        if (m_Motion) m_Motion->AddRotationForce(queued.Force);
        return true;
    });
}

}  // namespace Trekmont::WieldableSystem
