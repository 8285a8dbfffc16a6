#include "framework/Movement/CharacterRunState.h"

#include <cmath>

#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Movement/PlayerMotionInput.h"

namespace Trekmont::MovementSystem {

/// Neither backwards nor straight to the side.
bool CharacterRunState::IsStateValid() const {
    const auto way = Input().RawMovementInput();
    const bool ahead = way.y >= 0 && std::abs(way.x) <= 0.9f && glm::dot(way, way) > 0.1f;
    return ahead && Speed() * Speed() > m_MinRunSpeed && Motor().IsGrounded() && CanStand() &&
           !Controller().IsStateLocked(StateType());
}

void CharacterRunState::OnStateEnter() {
    StandUp();
    Input().crouch.Use();
}

void CharacterRunState::UpdateLogic() {
    using enum MotionStateType;
    if (Try(Airborne)) return;
    if (!(Input().run.Asks() && IsStateValid()) && Try(Walk)) return;
    if (Input().crouch.Asks() && (Try(Slide) || Try(Crouch))) return;
    if (Input().jump.Asks()) Try(Jump);
}

}  // namespace Trekmont::MovementSystem
