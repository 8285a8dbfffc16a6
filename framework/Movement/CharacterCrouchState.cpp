#include "framework/Movement/CharacterCrouchState.h"

#include "engine/scene/Time.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/PlayerMotionInput.h"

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
    if (Time::Now() < m_NextTimeCanCrouch + m_CrouchDuration) return;
    if (Input().crouch.Asks() && !Input().jump.Asks() && !Input().run.Asks()) return;
    Input().crouch.Use();
    Input().jump.Use();
    Try(glm::length(Motor().SimulatedVelocity()) > 0.3f ? Walk : Idle);
}

}  // namespace Trekmont::MovementSystem
