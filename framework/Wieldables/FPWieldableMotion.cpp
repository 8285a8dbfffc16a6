/*
 * Sums up, in each physics step, what the state's offset, bob, noise, look, strafe, view angle and
 * nearness do to a held item, and hands the sums to a position and a rotation spring, which
 * SpringMotion then advances. The state is chosen first, because the pushes read from it. Steps
 * and landings arrive as events between equipping and holstering and add single kicks to the same
 * springs. Equipping clears the springs and the state.
 */
#include "framework/Wieldables/FPWieldableMotion.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Motion/MotionMixer.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Utilities/GenericExtensions.h"

namespace Trekmont::WieldableSystem {

using Engine::Vec2;
using Engine::Vec3;

namespace {

constexpr float k_RotStrength = 0.2f;
// Shifts are written a hundred times larger than they reach the spring: an offset of 5 adds 0.05.
constexpr float k_PosStrength = 0.01f;
constexpr float k_EnterForceOffsetThreshold = 5;

}  // namespace

void FPWieldableMotion::OnWake() {
    constexpr int LongestPush = 20;
    Base::OnWake();
    const Spring::Settings limp{Vec3(0), Vec3(0)};  // the first state stiffens them
    m_PositionSpring = m_RotationSpring = Spring(limp, m_SpringLerpSpeed, LongestPush);
    ListenEach(m_MotionStateSettings, &FPWieldableMotion::HoldAs);
    Listen(m_MotionStateResetSettings, [](FPWieldableMotion& held, float) { held.ClearCustomState(); });
    Engine::Ref(Owner().Get<MotionMixer>())->AddMixedMotion(*this);
}

void FPWieldableMotion::OnInitialized(ICharacter& character) {
    m_LookHandler = character.GetModule<ILookHandler>();
    m_Motion = character.GetModule<IMotionController>();
    m_Motor = character.GetModule<ICharacterMotor>();
    m_Interaction = character.GetModule<IInteractionHandler>();
}

void FPWieldableMotion::OnWieldableEquipped() {
    ResetPhysics();
    m_Motion->onStepCycleEnded.Add(this, &FPWieldableMotion::OnStep);
    m_Motor->onFallImpact.Add(this, &FPWieldableMotion::OnFallImpact);
}

void FPWieldableMotion::OnWieldableHolstered(float) {
    m_Motion->onStepCycleEnded.Remove(this, &FPWieldableMotion::OnStep);
    m_Motor->onFallImpact.Remove(this, &FPWieldableMotion::OnFallImpact);
}

void FPWieldableMotion::ResetPhysics() {
    m_PositionSpring.Reset();
    m_RotationSpring.Reset();
    // With no current state, the next step enters one anew: its spring settings are applied again
    // and no exit kick is given.
    m_CurrentState = m_CustomState = nullptr;
}

void FPWieldableMotion::FixedStepTransform(float deltaTime) {
    // ChooseState falls back on the first of m_States, so without them even a custom state has no
    // effect.
    if (!Character() || m_States.empty()) return;
    ChooseState();
    Push sum{m_CurrentState->Offset.PositionOffset * k_PosStrength, m_CurrentState->Offset.RotationOffset * 2.0f};
    for (const auto& push : {FromBob(), FromNoise(), FromLook(), FromStrafe(), FromView(), FromNearness()}) {
        sum.position += push.position;
        sum.rotation += push.rotation;
    }
    if (!m_Motor->IsGrounded()) PushByFall();
    m_PositionSpring.AddForce(sum.position);
    m_RotationSpring.AddForce(sum.rotation);
    SpringMotion::FixedStepTransform(deltaTime);
}

// --- ways of moving -------------------------------------------------------------------------------------------

void FPWieldableMotion::ChooseState() {
    const auto own = std::ranges::find(m_States, m_Motion->ActiveStateType(), &FPWieldableMotionState::StateType);
    const auto& usual = own == m_States.end() ? m_States.front() : *own;
    const auto& state = m_CustomState ? *m_CustomState : usual;
    // Compared by address, so the springs are adjusted and kicked on a change only, not at every
    // step.
    if (m_CurrentState != &state) SetState(state);
}

void FPWieldableMotion::SetState(const FPWieldableMotionState& state) {
    constexpr float Kick = 10;
    const auto place = [](const FPWieldableMotionState* of) {
        return of ? of->Offset.PositionOffset + of->Offset.RotationOffset : Vec3(0);
    };
    const Vec3 before = place(m_CurrentState);
    // Reads the state being left, perhaps a custom one already cleared, so it must live until this
    // step.
    if (m_CurrentState) m_RotationSpring.AddForce(m_CurrentState->ExitForce * Kick);
    m_CurrentState = &state;
    m_PositionSpring.Adjust(state.PositionSpring);
    m_RotationSpring.Adjust(state.RotationSpring);
    // Shift and turn are added into one vector before comparing: from rest to a shift of -2 and a
    // turn of -4 on y is 6, above 5, so the enter kick comes. A shift and a turn that cancel out
    // count as no change.
    if (glm::distance(before, place(&state)) > k_EnterForceOffsetThreshold)
        m_RotationSpring.AddForce(state.EnterForce * Kick);
}

// --- what pushes it, step by step -----------------------------------------------------------------------------

FPWieldableMotion::Push FPWieldableMotion::FromBob() const {
    constexpr float Pi = std::numbers::pi_v<float>;
    const Vec3 way = m_Motor->Velocity();
    // The speed is squared here: below about 0.32 there is no bob.
    if (glm::dot(way, way) < 0.1f) return {};
    // Two steps make one full swing. If the first ends at cycle 1, its phase is Pi, and OnStep's
    // flip lets the next begin at Pi too, so nothing jumps. The doubled phase repeats with each
    // step.
    const float phase = m_Motion->StepCycle() * Pi + (m_LeftFootDown ? Pi : 0);
    const auto once = [phase](float offset) { return std::cos(phase + offset); };
    const auto twice = [phase](float offset) { return std::cos(2 * phase + offset); };
    const float p = m_PositionBobOffset, r = m_RotationBobOffset;
    return {m_CurrentState->Bob.PositionAmplitude * Vec3(-once(p), twice(p), once(p)) * k_PosStrength,
            m_CurrentState->Bob.RotationAmplitude * Vec3(twice(r), once(r), once(r)) * k_RotStrength};
}

FPWieldableMotion::Push FPWieldableMotion::FromNoise() const {
    const auto& noise = m_CurrentState->Noise;
    if (!noise.Enabled) return {};
    // One sample serves both, so shift and turn go together.
    const Vec3 push = noise.Now();
    return {push * noise.PositionAmplitude * k_PosStrength, push * noise.RotationAmplitude * 3.0f};
}

FPWieldableMotion::Push FPWieldableMotion::FromLook() const {
    const Vec2 input = m_LookHandler->CurrentInput();
    // The axes are swapped: an input of (0, 4) becomes (-2, 0) before the cap, which shifts by -2
    // on x and turns by 2 on y and z, times the sway factors.
    const Vec2 look = Shortened(Vec2(-input.y, input.x) * 0.5f, m_Sway.MaxLookSway);
    const float strength = m_CurrentState->OutsideForcesStrength;
    return {Vec3(look.x, -look.y, -look.y) * m_Sway.LookPositionSway * k_PosStrength * strength,
            Vec3(look.y, -look.x, -look.x) * m_Sway.LookRotationSway * strength};
}

FPWieldableMotion::Push FPWieldableMotion::FromStrafe() const {
    Vec3 way = Owner().VectorToLocal(m_Motor->Velocity());
    // Small vertical speeds are dropped before the cap, where y counts although it isn't used
    // below: a fast fall leaves less for the other axes.
    if (std::abs(way.y) < 1.5f) way.y = 0;
    way = Shortened(way, m_Sway.MaxStrafeSway);
    const float strength = m_CurrentState->OutsideForcesStrength;
    const Vec3& shift = m_Sway.StrafePositionSway;
    // The absolute value makes the item dip whichever side the body moves to.
    return {Vec3(way.x * shift.x, -std::abs(way.x * shift.y), -way.z * shift.z) * k_PosStrength * strength,
            Vec3(way.z, -way.x, way.x) * m_Sway.StrafeRotationSway * k_RotStrength * strength};
}

FPWieldableMotion::Push FPWieldableMotion::FromView() const {
    constexpr float Steep = 30, Steepest = 70;
    const float angle = std::abs(m_LookHandler->LookAngle().x);
    if (angle <= Steep || m_CustomState || !m_Motor->IsGrounded()) return {};
    // 0 at 30 degrees, a half at 50, 1 at 70; it isn't capped, so 90 gives 1.5.
    const float share = (angle - Steep) / (Steepest - Steep) * m_CurrentState->OutsideForcesStrength;
    return {m_ViewOffset.PositionForce.Force * share * k_PosStrength, m_ViewOffset.RotationForce.Force * share};
}

FPWieldableMotion::Push FPWieldableMotion::FromNearness() const {
    if (!m_Motor->IsGrounded() || !m_Interaction->Hover()) return {};
    // Unlike FromView, this also acts in a custom state.
    if (m_Interaction->HoveredObjectDistance() >= m_RetractionOffset.RetractionDistance) return {};
    const float strength = m_CurrentState->OutsideForcesStrength;
    return {m_RetractionOffset.PositionForce.Force * k_PosStrength * strength,
            m_RetractionOffset.RotationForce.Force * strength};
}

void FPWieldableMotion::PushByFall() {
    // Rising counts too, with the opposite sign.
    const Vec2 fall = Shortened(m_Sway.FallSway * m_Motor->Velocity().y, m_Sway.MaxFallSway);
    m_RotationSpring.AddForce(Vec3(fall, 0) * m_CurrentState->OutsideForcesStrength);
}

// --- single kicks ---------------------------------------------------------------------------------------------

void FPWieldableMotion::OnStep() {
    const auto step = std::ranges::find(m_Steps, m_Motion->ActiveStateType(), &StepMotionModule::StateType);
    const Vec3 way = m_Motor->Velocity();
    // There is no state between equipping and the first physics step.
    if (m_CurrentState && !m_CustomState && step != m_Steps.end() && glm::dot(way, way) >= 0.5f) {
        const float strength = m_CurrentState->OutsideForcesStrength;
        m_PositionSpring.AddForce(step->PositionForce * (strength * 0.2f));
        m_RotationSpring.AddForce(step->RotationForce * strength);
    }
    // Flipped even when no kick is given, because FromBob needs it to keep its phase.
    m_LeftFootDown = !m_LeftFootDown;
}

void FPWieldableMotion::OnFallImpact(float impactSpeed) {
    // A copy, so that turning it into local axes leaves the setting as it was.
    auto shift = m_FallImpactForce.PositionForce;
    const Engine::Ref mixer(Owner().Get<MotionMixer>());
    shift.Force = mixer->m_TargetTransform->VectorToLocal(shift.Force);  // given in world axes
    m_PositionSpring.AddForce(shift * (impactSpeed * k_PosStrength));
    m_RotationSpring.AddForce(m_FallImpactForce.RotationForce * impactSpeed);
}

}  // namespace Trekmont::WieldableSystem
