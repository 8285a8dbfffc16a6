/*
 * Runs until the wish, the stick, the speed, the ground or a lock says no, by testing the entry
 * conditions again on each logic update.
 */
#include "framework/Movement/CharacterRunState.h"

#include <cmath>

#include "framework/Movement/ICharacterMotionInputHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"

namespace Trekmont::MovementSystem {

bool CharacterRunState::CanRun(Engine::Vec2 way) const {
    const bool ahead = way.y >= 0 && std::abs(way.x) <= 0.9f && glm::dot(way, way) > 0.1f;
    // The limit is compared with the squared speed, so 3 asks for more than about 1.73.
    return ahead && Speed() * Speed() > m_MinRunSpeed && Motor().IsGrounded() && CanStandUp() &&
           !Controller().IsStateLocked(StateType());
}

void CharacterRunState::OnStateEnter() {
    StandUp();
    // A crouch wish left from before would otherwise end the run at once.
    Input().UseCrouchInput();
}

void CharacterRunState::UpdateLogic() {
    using enum MotionStateType;
    if (Try(Airborne)) return;
    if (!(Input().RunInput() && IsStateValid()) && Try(Walk)) return;
    if (Input().CrouchInput() && (Try(Slide) || Try(Crouch))) return;
    if (Input().JumpInput()) Try(Jump);
}

}  // namespace Trekmont::MovementSystem
