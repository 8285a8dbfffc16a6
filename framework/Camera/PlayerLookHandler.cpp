/*
 * Turns input into pitch and yaw on two separate transforms. Each late frame reads the input,
 * smooths it unless it is raw, scales it by a sensitivity that follows the field of view, and adds
 * any timed turn. SetLook then clamps and applies the angles, and onPostViewUpdate tells the
 * followers. Teleports and loading go straight to SetLook.
 */
#include "framework/Camera/PlayerLookHandler.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont {

using Engine::Time;
using Engine::Vec2;
using Engine::Vec3;

void PlayerLookHandler::OnInitialized() {
    if (!m_XTransform || !m_YTransform) {
        Engine::Log::Error(
            m_XTransform ? "Assign the Y Transform in the inspector!" : "Assign the X Transform in the inspector!",
            this);
        SetEnabled(false);
    }
    pauseHandler = GetModule<IPauseHandler>();
    if (auto* motor = GetModule<ICharacterMotor>()) motor->onTeleport.Add(this, &PlayerLookHandler::OnTeleport);
    m_CurrentSensitivity = TargetSensitivity();
}

float PlayerLookHandler::TargetSensitivity() const {
    // A view half as wide as FullSpeedFOV turns half as fast.
    return m_Sensitivity * m_SensitivityMod * (m_FOVCamera ? m_FOVCamera->fieldOfView / FullSpeedFOV : 1);
}

void PlayerLookHandler::OnLateFrame() {
    // Read even while the view rests, or all of it would come at once afterwards.
    const Vec2 input = m_LookInputCallback ? m_LookInputCallback() : Vec2(0);
    const bool rests = stopLookHandler || (pauseHandler && pauseHandler->StopPauseHandler());
    m_CurrentInput = rests ? Vec2(0) : input;  // what he holds sways with it
    // Leaves before onPostViewUpdate, so followers aren't called; a timed turn waits, too.
    if (rests) return m_Smoother.Forget();
    m_CurrentSensitivity = Engine::Lerp(m_CurrentSensitivity, TargetSensitivity(), 8 * Time::Delta());
    const bool isRaw = m_Raw || Time::Delta() <= 0;  // while time stands still, a smoothed turn would never end
    MoveView((isRaw ? m_CurrentInput : m_Smoother.Smooth(m_CurrentInput, Time::Delta())) * m_CurrentSensitivity);
    onPostViewUpdate();
}

void PlayerLookHandler::MoveView(Vec2 input) {
    // Input counts up as positive, the view angle down, hence the minus. Timed turns take neither
    // inversion nor sensitivity.
    const Vec2 turn = Vec2(m_Invert ? input.x : -input.x, input.y) + StepAdditiveLook(Time::Delta());
    if (turn != Vec2(0)) SetLook(LookAngle().y + turn.y, m_ViewAngle.x + turn.x);
}

/// The more is left, the faster it turns. Averaging before and after makes it even at any frame rate.
Vec2 PlayerLookHandler::StepAdditiveLook(float seconds) {
    constexpr float Speed = 55;  // times what is left, a second
    const Vec3 before = m_CurrentAdditiveLook;
    m_CurrentAdditiveLook =
        Engine::SmoothDamp(before, Vec3(0), m_CurrentAdditiveMovementVelocity, m_AdditiveLookDuration, seconds);
    if (Engine::Approximately(m_CurrentAdditiveLook, Vec3(0))) return Vec2(0);
    // With 2 before, 1.8 after and 0.02 seconds, this turns by 1.9 * 55 * 0.02 = 2.09 degrees.
    return Vec2(before + m_CurrentAdditiveLook) * (0.5f * Speed * seconds);
}

/// Other code turns the character, too.
Vec2 PlayerLookHandler::LookAngle() const {
    const float turned = m_YTransform->LocalEuler().y;
    // The remainder ignores full turns: if the transform reports 270 for a yaw of -90, the
    // difference is 0 and -90 is kept.
    const bool isOwn = std::abs(std::remainder(turned - m_ViewAngle.y, 360.0f)) < 0.01f;
    return {m_ViewAngle.x, isOwn ? m_ViewAngle.y : turned};
}

void PlayerLookHandler::SetLook(float newYaw, float newPitch) {
    m_ViewAngle = {ClampAngle(newPitch, m_LookLimits.x, m_LookLimits.y), newYaw};
    m_XTransform->SetLocalEuler({m_ViewAngle.x, 0, 0});
    m_YTransform->SetLocalEuler({0, m_ViewAngle.y, 0});
}

float PlayerLookHandler::ClampAngle(float angle, float min, float max) {
    // Takes off one full turn at most: 370 becomes 10, while 300 is simply clamped.
    if (std::abs(angle) > 360) angle -= std::copysign(360.0f, angle);
    return std::clamp(angle, min, max);
}

void PlayerLookHandler::AddAdditiveLookOverTime(Vec2 amount, float duration) {
    // Replaces what was left of an earlier turn, but its velocity carries on.
    m_CurrentAdditiveLook = Vec3(amount, 0);
    m_AdditiveLookDuration = duration;
}

void PlayerLookHandler::OnTeleport(Vec3 euler) {
    m_Smoother.Forget();
    // A zero rotation means that the view stays as it was.
    const bool keeps = Engine::Approximately(euler, Vec3(0));
    // A pitch of 350 becomes -10; unfolded, it would be clamped to the wrong limit.
    if (!keeps) SetLook(euler.y, std::remainder(euler.x, 360.0f));
}

void PlayerLookHandler::LoadMembers(const Engine::ValueList& members) {
    const auto& angle = members.at(0).As<Vec2>();
    // The saved x is the pitch, but SetLook takes the yaw first.
    SetLook(angle.y, angle.x);
}

}  // namespace Trekmont
