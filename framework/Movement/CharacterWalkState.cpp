#include "framework/Movement/CharacterWalkState.h"

#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/PlayerMotionInput.h"

namespace Trekmont::MovementSystem {

bool CharacterWalkState::IsStateValid() const { return Motor().IsGrounded() && CanStand(); }

void CharacterWalkState::UpdateLogic() {
    using enum MotionStateType;
    if (!Input().IsMoving() && glm::length(Motor().SimulatedVelocity()) < 0.1f && Try(Idle)) return;
    if (Input().run.Asks() && Try(Run)) return;
    if (Input().crouch.Asks() && (Try(Slide) || Try(Crouch))) return;
    if (!Motor().IsGrounded() && Try(Airborne)) return;
    if (Input().jump.Asks()) Try(Jump);
}

}  // namespace Trekmont::MovementSystem
