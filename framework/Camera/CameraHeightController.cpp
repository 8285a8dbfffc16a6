/*
 * Keeps the owner at a height that follows the motor's and smooths its way there. A change of
 * height starts a sequence that moves the offset frame by frame; UpdatePosition, called after each
 * view update, stands back until that is done. They share the offset from the initial position and
 * the last world height, from which the smoothing goes on.
 */
#include "framework/Camera/CameraHeightController.h"

#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Motion/Easer.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::CameraSystem {

using Engine::Time;

void CameraHeightController::OnInitialized() {
    m_InitialPosition = Owner().LocalPosition();
    m_LastWorldSpaceYPos = Owner().Position().y;
    m_Motor = GetModule<ICharacterMotor>();
    m_Motor->onHeightChanged.Add(this, &CameraHeightController::OnHeightChanged);
    if (auto* look = GetModule<ILookHandler>())
        look->onPostViewUpdate.Add(this, &CameraHeightController::UpdatePosition);
}

void CameraHeightController::OnHeightChanged(float height) {
    // Two sequences at once would both write the offset.
    StopSequence(m_HeightCoroutine);
    // The target is relative to the default height: 1.2 with a default of 1.8 gives -0.6.
    m_HeightCoroutine = StartSequence(ChangeHeight(height - m_Motor->DefaultHeight()));
}

/// Goes on from the saved height to the body's: the game may have been saved halfway through a change.
void CameraHeightController::LoadMembers(const Engine::ValueList& members) {
    m_CurrentOffsetOnY = members.at(0).As<float>();
    OnHeightChanged(m_Motor->Height());
}

Engine::Sequence CameraHeightController::ChangeHeight(float target) {
    // Starting from the present offset lets an interrupted change go on without a jump.
    const float start = m_CurrentOffsetOnY;
    Easer easer(m_HeightEasing.Function, m_HeightEasing.Duration);
    m_IsChangingHeight = true;
    while (easer.InterpolatedValue() < 1) {
        m_CurrentOffsetOnY = Engine::Lerp(start, target, easer.Step(Time::Delta()));
        // The offset goes on changing for the dead, but the head stays where it is.
        if (IsAlive()) Owner().SetLocalPosition(m_InitialPosition + Engine::Up * m_CurrentOffsetOnY);
        co_await Engine::NextFrame();
    }
    m_IsChangingHeight = false;
    // Smoothing resumes from the height just reached; the value from before the change would pull
    // the view back.
    m_LastWorldSpaceYPos = WantedHeight();
}

float CameraHeightController::WantedHeight() const {
    return Character()->Object().Position().y + m_InitialPosition.y + m_CurrentOffsetOnY;
}

bool CameraHeightController::IsAlive() const {
    const auto* health = Character()->HealthManager();
    return !health || health->IsAlive();
}

void CameraHeightController::UpdatePosition() {
    if (m_IsChangingHeight || !IsAlive()) return;
    // While the view rested, the head went along with the body.
    if (Time::FrameCount() - m_LastUpdate > 1) m_LastWorldSpaceYPos = Owner().Position().y;
    m_LastUpdate = Time::FrameCount();
    constexpr float AirSpeed = 30, Jump = 0.6f;
    const float wanted = WantedHeight();
    const float speed = m_Motor->IsGrounded() ? m_YLerpSpeed : AirSpeed;
    const bool wasPut = std::abs(wanted - m_LastWorldSpaceYPos) > Jump;  // teleported, say
    // At 60 frames a second and a speed of 7, each frame closes about 12 percent of the gap.
    m_LastWorldSpaceYPos = wasPut ? wanted : Engine::Lerp(m_LastWorldSpaceYPos, wanted, speed * Time::Delta());
    auto place = Owner().Position();
    place.y = m_LastWorldSpaceYPos;
    Owner().SetPosition(place);
}

}  // namespace Trekmont::CameraSystem
