/*
 * Moves the view with the body through springs and cosine swings. Physics steps choose the state
 * for the way of moving, gather noise and sway, and push the position and rotation springs with
 * the sum. Frames ease the swing of the steps and that of a custom headbob, which Position and
 * Rotation add to the springs. Events bring in fall impacts, resets after a teleport and the
 * change of foot. Recoil has a spring of its own, so a change of state leaves it alone.
 */
#include "framework/Camera/CameraMotionHandler.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Motion/MotionMixer.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Utilities/GenericExtensions.h"

namespace Trekmont::CameraSystem {

using Engine::Time;
using Engine::Vec2;
using Engine::Vec3;

void CameraMotionHandler::OnInitialized() {
    constexpr int LongestPush = 30;
    m_Motion = GetModule<IMotionController>();
    m_Motor = GetModule<ICharacterMotor>();
    m_LookHandler = GetModule<ILookHandler>();
    // All three start alike; ChooseState then adjusts the first two to each state, while the third
    // keeps these settings until custom ones are set.
    m_PositionSpring = m_RotationSpring = m_CustomForceSpring =
        Spring(m_ForceSpringSettings, m_SpringLerpSpeed, LongestPush);
    m_Motion->onStepCycleEnded.Add(this, &CameraMotionHandler::OnStepCycleEnd);
    m_Motor->onFallImpact.Add(this, &CameraMotionHandler::DoFallImpact);
    m_Motor->onTeleport.Add(this, &CameraMotionHandler::ResetPosition);
    // Comes last, so that the springs and modules are ready before the mixer knows of this motion.
    m_MotionMixer->AddMixedMotion(*this);
}

void CameraMotionHandler::OnDestroy() {
    if (m_MotionMixer) m_MotionMixer->RemoveMixedMotion(*this);
}

void CameraMotionHandler::SetCustomForceSpringSettings(const Spring::Settings& settings) {
    m_CustomForceSpring.Adjust(settings);
}

void CameraMotionHandler::SetCustomHeadbob(std::optional<CameraBob> bob) {
    // The angle of this swing is time multiplied by speed, so the old speed has to stay while the
    // swing fades. After 100 seconds, going from 8 to 7 would make the angle jump by 100 radians.
    const float speed = m_CustomHeadbob.BobSpeed;
    m_CustomHeadbob = bob.value_or(CameraBob{.BobSpeed = speed});  // fades in its own time
}

void CameraMotionHandler::SetCustomState(const CameraMotionState& state) {
    m_CustomState = state;
    // A second custom state lies at the same address as the first, and ChooseState compares
    // addresses only. Without this it would keep the old values.
    source = nullptr;
}

void CameraMotionHandler::ResetPosition() {
    m_PositionSpring.Reset();
    m_RotationSpring.Reset();
}

// --- pushes, in physics steps ---------------------------------------------------------------------------------

void CameraMotionHandler::FixedStepTransform(float deltaTime) {
    // Has to come first: the noise and the pushes below belong to the new state and its spring
    // settings.
    ChooseState();
    m_PositionDelta = m_RotationDelta = Vec3(0);
    if (headBobEnabled) {
        if (m_CurrentState.Noise.Enabled) AddNoise(m_CurrentState.Noise);
        AddSway();
    }
    // Even when it is zero: a push also moves the spring on, and kicks should feel the same with and without swaying.
    m_PositionSpring.AddForce(m_PositionDelta);
    m_RotationSpring.AddForce(m_RotationDelta);
    SpringMotion::FixedStepTransform(deltaTime);
    m_CustomForceSpring.FixedStep(deltaTime);
}

void CameraMotionHandler::ChooseState() {
    constexpr float Kick = 10;
    const auto own = std::ranges::find(m_States, m_Motion->ActiveStateType(), &CameraMotionState::StateType);
    // A custom state wins over the list. Without one, m_States must not be empty, since the first
    // element is the fallback.
    const auto* state = m_CustomState ? &*m_CustomState : &(own == m_States.end() ? m_States.front() : *own);
    if (state == source) return;
    // m_CurrentState is still the state being left here, so its exit push must be read before the
    // copy below.
    m_RotationSpring.AddForce(m_CurrentState.ExitForce * Kick);
    source = state;
    m_CurrentState = *state;
    m_PositionSpring.Adjust(state->PositionSpring);
    m_RotationSpring.Adjust(state->RotationSpring);
    m_RotationSpring.AddForce(state->EnterForce * Kick);
}

void CameraMotionHandler::AddNoise(const NoiseMotionModule& noise) {
    const Vec3 push = noise.Now();
    m_PositionDelta += push * noise.PositionAmplitude;
    m_RotationDelta += push * noise.RotationAmplitude * 3.0f;
}

void CameraMotionHandler::AddSway() {
    constexpr float Metres = 0.125f;  // a shift in metres takes less than a turn in degrees
    const Vec2 look = Shortened(m_LookHandler->CurrentInput(), m_Sway.MaxLookSway);
    Vec3 way = Owner().VectorToLocal(m_Motor->SimulatedVelocity());
    // way.y only feeds the push in the air below, so slow rising or sinking gives none.
    if (std::abs(way.y) < 1.5f) way.y = 0;

    const auto& lookShift = m_Sway.LookPositionSway;
    const auto& lookTurn = m_Sway.LookRotationSway;
    const auto& strafeShift = m_Sway.StrafePositionSway;
    const auto& strafeTurn = m_Sway.StrafeRotationSway;
    // The absolute value lowers the view when strafing to either side.
    m_PositionDelta += Metres * Vec3(look.x * lookShift.x + way.x * strafeShift.x,
                                     -look.y * lookShift.z - std::abs(way.x * strafeShift.y), -way.z * strafeShift.z);
    m_RotationDelta += Vec3(look.x * lookTurn.x + way.z * strafeTurn.x, -look.y * lookTurn.y - way.x * strafeTurn.y,
                            -look.y * lookTurn.z + way.x * strafeTurn.z);
    // Goes straight into the spring, on top of the push that ends the step. It changes sign
    // between rising and falling.
    if (!m_Motor->IsGrounded()) m_RotationSpring.AddForce(way.y * Vec3(m_Sway.FallSway, 0));
}

void CameraMotionHandler::DoFallImpact(float impactVelocity) {
    const float speed = std::abs(impactVelocity);
    if (!headBobEnabled || speed <= m_FallImpact.FallImpactRange.x) return;
    // With a range of 2 to 10, a speed of 2 does nothing, 5 gives a strength of 0.5, and 10 or
    // more gives 1.
    const float strength = Engine::Clamp01(speed / m_FallImpact.FallImpactRange.y);
    m_PositionSpring.AddForce(m_FallImpact.PositionForce * strength);
    m_RotationSpring.AddForce(m_FallImpact.RotationForce * strength);
}

// --- the view, every frame ------------------------------------------------------------------------------------

void CameraMotionHandler::Swing::Ease(const CameraBob& bob, float share) {
    positionAmplitude = Engine::Lerp(positionAmplitude, bob.PositionAmplitude, share);
    rotationAmplitude = Engine::Lerp(rotationAmplitude, bob.RotationAmplitude, share);
}

void CameraMotionHandler::Swing::AddTo(Vec3& position, Vec3& rotation, float angle) const {
    // The doubled angle makes one part swing twice while the others swing once, as a head dips
    // with each foot but leans to a side only every other step.
    const float once = std::cos(angle), twice = std::cos(angle * 2);
    position += positionAmplitude * Vec3(once, twice, once);
    rotation += rotationAmplitude * Vec3(twice, once, once);
}

void CameraMotionHandler::FrameStepTransform(float deltaTime) {
    // Cleared even with headbob off, or the last swing would stay in the view.
    m_PositionBobDelta = m_RotationBobDelta = Vec3(0);
    if (headBobEnabled) {
        constexpr float Pi = std::numbers::pi_v<float>;
        const float step = Pi * m_Motion->StepCycle();
        steps.Ease(m_CurrentState.Headbob, 2 * deltaTime);
        // As the cycle goes from 0 to 1, the angle runs from 0 to Pi on one foot and from Pi back
        // to 0 on the other. Each step thus begins where the last one ended, without a jump.
        steps.AddTo(m_PositionBobDelta, m_RotationBobDelta, m_LastFootDown == HumanoidFoot::Left ? step : Pi - step);
        custom.Ease(m_CustomHeadbob, 2 * deltaTime);
        custom.AddTo(m_PositionBobDelta, m_RotationBobDelta, Time::Now() * m_CustomHeadbob.BobSpeed);
    }
    SpringMotion::FrameStepTransform(deltaTime);
    m_CustomForceSpring.FrameStep(deltaTime);
}

// The recoil spring is left out, as it only turns the view.
Vec3 CameraMotionHandler::Position() const { return m_PositionBobDelta + SpringMotion::Position(); }

Engine::Quat CameraMotionHandler::Rotation() const {
    return Engine::FromEuler(m_RotationBobDelta) * SpringMotion::Rotation() * m_CustomForceSpring.Rotation();
}

}  // namespace Trekmont::CameraSystem
