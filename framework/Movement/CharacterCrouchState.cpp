/*
 * Keeps the character low. One timer, set on entering and on leaving, both delays a new crouch and
 * holds off the end of the current one.
 */
#include "framework/Movement/CharacterCrouchState.h"

#include "engine/scene/Time.h"
#include "framework/Movement/ICharacterMotionInputHandler.h"
#include "framework/Movement/ICharacterMotor.h"

namespace Trekmont::MovementSystem {

using Engine::Time;

bool CharacterCrouchState::IsStateValid() const {
    return Time::Now() > m_NextTimeCanCrouch && Motor().IsGrounded() && Motor().CanSetHeight(m_CrouchHeight);
}

void CharacterCrouchState::OnStateEnter() {
    m_NextTimeCanCrouch = Time::Now() + m_CrouchDuration;
    Motor().SetHeight(m_CrouchHeight);
}

void CharacterCrouchState::OnStateExit() { m_NextTimeCanCrouch = Time::Now() + m_CrouchDuration; }

void CharacterCrouchState::UpdateLogic() {
    using enum MotionStateType;
    if (Try(Airborne)) return;
    // Entered at 10 s, the timer reads 10.3 and the crouch can end from 10.6 on; falling ends it
    // earlier.
    if (Time::Now() < m_NextTimeCanCrouch + m_CrouchDuration) return;
    if (Input().CrouchInput() && !Input().JumpInput() && !Input().RunInput()) return;
    // Used up first, so that the jump input that ends the crouch doesn't also start a leap.
    Input().UseCrouchInput();
    Input().UseJumpInput();
    Try(glm::length(Motor().SimulatedVelocity()) > 0.3f ? Walk : Idle);
}

}  // namespace Trekmont::MovementSystem
