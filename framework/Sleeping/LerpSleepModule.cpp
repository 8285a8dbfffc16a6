/*
 * Moves the view to the bed and back by hanging the camera on this module's own object and gliding
 * that object. DoSleepEffects stores the camera's parent and rotation, which getting up needs, so
 * it has to come first.
 */
#include "framework/Sleeping/LerpSleepModule.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Motion/Easer.h"
#include "framework/Sleeping/ISleepingPlace.h"

namespace Trekmont {

using Engine::Quat;
using Engine::Vec3;

void LerpSleepModule::DoSleepEffects(const ISleepingPlace& sleepingPlace, float duration) {
    m_OriginalCameraParent = m_Camera->Parent();
    m_BeforeSleepRotation = m_Camera->Rotation();
    // Starting from the camera's pose lets the glide begin where the view is.
    Owner().SetPose(m_Camera->Position(), m_BeforeSleepRotation);
    m_Camera->SetParent(&Owner());
    // Two movements at once would both set the pose.
    StopSequence(movement);
    movement = StartSequence(MoveTo(sleepingPlace.SleepPosition(), sleepingPlace.SleepRotation(), duration));
}

void LerpSleepModule::DoWakeUpEffects(float duration) {
    StopSequence(movement);
    movement = StartSequence(GetUp(duration));
}

/// Not to where the view was before: he may have lain down in mid-jump.
Engine::Sequence LerpSleepModule::GetUp(float duration) {
    co_await MoveTo(m_OriginalCameraParent->Position(), m_BeforeSleepRotation, duration);
    // The camera goes back to its parent only when the glide is over.
    m_Camera->SetParent(m_OriginalCameraParent.Get());
}

Engine::Sequence LerpSleepModule::MoveTo(Vec3 position, Quat rotation, float duration) {
    const Vec3 start = Owner().Position();
    const Quat turned = Owner().Rotation();
    Easer easer(m_EasingFunction, duration);
    while (true) {
        const float way = easer.Step(Engine::Time::Delta());
        Owner().SetPose(glm::mix(start, position, way), glm::slerp(turned, rotation, way));
        // Checked after the pose is set, so the last step is still shown.
        if (way >= 1) co_return;
        co_await Engine::NextFrame();
    }
}

}  // namespace Trekmont
