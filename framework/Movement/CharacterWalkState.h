/*
 * Stands the character up on entering a walk, which is why IsStateValid asks for headroom as well
 * as ground.
 */
#pragma once

#include "framework/Movement/CharacterGroundedState.h"

namespace Trekmont::MovementSystem {

class CharacterWalkState : public CharacterGroundedState {
public:
    MotionStateType StateType() const override { return MotionStateType::Walk; }
    bool IsStateValid() const override;
    void OnStateEnter() override { StandUp(); }
    void UpdateLogic() override;
};

}  // namespace Trekmont::MovementSystem
