/*
 * Gives an upward push and hands over to the airborne state. Landing, heard through the motor's
 * event, refills the jumps and starts the cooldown; entering the state takes one away.
 * UpdateVelocity pushes until the first UpdateLogic has set pushed.
 */
#include "framework/Movement/CharacterJumpState.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/Time.h"
#include "framework/Movement/ICharacterMotionInputHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"

namespace Trekmont::MovementSystem {

using Engine::Time;

void CharacterJumpState::OnStateInitialized(IMotionController& controller, ICharacterMotionInputHandler& input,
                                            ICharacterMotor& motor) {
    // Comes first, because the base stores the motor that IsGrounded asks.
    CharacterMotionState::OnStateInitialized(controller, input, motor);
    m_MaxJumpsCount = m_JumpsCountLeft = m_JumpsCount;
    motor.onGroundedStateChanged.Add(this, &CharacterJumpState::OnGroundedChanged);
}

void CharacterJumpState::SetMaxJumpsCount(int value) {
    m_MaxJumpsCount = value;
    // In the air the new number waits for the landing.
    if (IsGrounded()) ResetJumpsCount();
}

void CharacterJumpState::OnGroundedChanged(bool grounded) {
    if (!grounded) return;
    m_NextTimeCanJump = Time::Now() + m_JumpCooldown;
    ResetJumpsCount();
}

bool CharacterJumpState::IsGrounded() const {
    return Time::Now() < Motor().LastGroundedChangeTime() + m_CoyoteJumpTime || Motor().IsGrounded();
}

/// Walking off an edge instead of jumping uses up the first jump.
int CharacterJumpState::JumpsLeft() const {
    // With 2 jumps a walk off an edge leaves 1, with 1 it leaves 0.
    return IsGrounded() ? m_JumpsCountLeft : std::min(m_JumpsCountLeft, m_MaxJumpsCount - 1);
}

bool CharacterJumpState::IsStateValid() const {
    return CanStandUp() && JumpsLeft() > 0 && Time::Now() > m_NextTimeCanJump;
}

void CharacterJumpState::OnStateEnter() {
    m_JumpsCountLeft = JumpsLeft() - 1;
    pushed = false;
    StandUp();
    Input().UseCrouchInput();
    Input().UseJumpInput();
}

Engine::Vec3 CharacterJumpState::UpdateVelocity(Engine::Vec3 velocity, float) {
    const float height = m_JumpHeight * Controller().VelocityMod();
    // The speed that gravity uses up at the wanted height: 1 high at a gravity of 20 needs the
    // root of 40, about 6.3.
    if (!pushed && height > 0.1f) velocity.y = std::sqrt(height * 2 * Motor().Gravity());
    return velocity;
}

void CharacterJumpState::UpdateLogic() {
    using enum MotionStateType;
    // The first update may still find him on the ground; if the second does too, he goes back to
    // idling.
    if (!Try(Airborne) && pushed) Try(Idle);  // there was no way up
    pushed = true;
}

}  // namespace Trekmont::MovementSystem
