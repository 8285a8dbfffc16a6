/*
 * Declares the records that tie event names to camera forces, and the queue where those forces
 * wait until they are due.
 */
#pragma once

#include <string>
#include <vector>

#include "framework/Camera/ICameraMotionHandler.h"
#include "framework/Wieldables/TMQWieldableEventsListener.h"

namespace Trekmont::WieldableSystem {

/// Pushes the view about with what the hands do: a swing, a reload.
class WieldableCameraAnimator : public TMQWieldableEventsListener<WieldableCameraAnimator> {
public:
    struct CameraForce {
        float Delay = 0;
        SpringForce Force;
    };
    struct CameraMotionEvent {
        std::vector<std::string> m_EventNames;
        std::vector<CameraForce> CameraForces;
    };
    // Fill it before OnWake and don't resize it afterwards: ListenEach keeps references to the
    // records.
    std::vector<CameraMotionEvent> m_AnimationSettings;

    void OnWake() override;
    void OnFrame() override;

protected:
    void OnInitialized(ICharacter& character) override;
    // Drops what is still waiting, so an item that was put away no longer pushes the view.
    void OnWieldableHolstered(float) override { m_QueuedCamForces.clear(); }

private:
    struct QueuedCameraForce {
        // A point on the Time::Now() clock, not a delay: queued at 10 with a delay of 0.2, it is
        // 10.2.
        float PlayTime;
        SpringForce Force;
    };
    void Queue(const CameraMotionEvent& event, float);

    std::vector<QueuedCameraForce> m_QueuedCamForces;
    Engine::Ref<CameraSystem::ICameraMotionHandler> m_Motion;
};

}  // namespace Trekmont::WieldableSystem
