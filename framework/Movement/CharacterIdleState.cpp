/*
 * Lets the character stand and come to rest. UpdateLogic tries walking, jumping, crouching and
 * falling in that order, and a refused state passes on to the next test.
 */
#include "framework/Movement/CharacterIdleState.h"

#include "framework/Movement/ICharacterMotionInputHandler.h"
#include "framework/Movement/ICharacterMotor.h"

namespace Trekmont::MovementSystem {

void CharacterIdleState::OnStateEnter() {
    Input().UseRunInput();
    StandUp();
}

Engine::Vec3 CharacterIdleState::UpdateVelocity(Engine::Vec3 velocity, float deltaTime) {
    // Loses at most 1 unit of speed in a second.
    return Engine::MoveTowards(velocity, Engine::Vec3(0), deltaTime);
}

void CharacterIdleState::UpdateLogic() {
    using enum MotionStateType;
    if ((Input().IsMoving() || Speed() > 0.03f) && Try(Walk)) return;
    if (Input().JumpInput() && Try(Jump)) return;
    if (Input().CrouchInput() && Try(Crouch)) return;
    if (!Motor().IsGrounded()) Try(Airborne);
}

}  // namespace Trekmont::MovementSystem
