/*
 * Leaves walking for the first other state that is wanted and lets itself be entered, in a fixed
 * order of preference.
 */
#include "framework/Movement/CharacterWalkState.h"

#include "framework/Movement/ICharacterMotionInputHandler.h"
#include "framework/Movement/ICharacterMotor.h"

namespace Trekmont::MovementSystem {

bool CharacterWalkState::IsStateValid() const { return Motor().IsGrounded() && CanStandUp(); }

void CharacterWalkState::UpdateLogic() {
    using enum MotionStateType;
    if (!Input().IsMoving() && glm::length(Motor().SimulatedVelocity()) < 0.1f && Try(Idle)) return;
    if (Input().RunInput() && Try(Run)) return;
    // The slide is tried first, as it needs speed; a crouch takes over when it is refused.
    if (Input().CrouchInput() && (Try(Slide) || Try(Crouch))) return;
    if (!Motor().IsGrounded() && Try(Airborne)) return;
    if (Input().JumpInput()) Try(Jump);
}

}  // namespace Trekmont::MovementSystem
