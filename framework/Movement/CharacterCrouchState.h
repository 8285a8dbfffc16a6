/*
 * Declares the crouched way of going on foot, which takes its speed from the grounded state and
 * adds a lower height and a waiting time.
 */
#pragma once

#include "framework/Movement/CharacterGroundedState.h"

namespace Trekmont::MovementSystem {

class CharacterCrouchState : public CharacterGroundedState {
public:
    float m_CrouchHeight = 1;
    float m_CrouchDuration = 0.3f;

    MotionStateType StateType() const override { return MotionStateType::Crouch; }
    bool IsStateValid() const override;
    void OnStateEnter() override;
    void UpdateLogic() override;
    void OnStateExit() override;

private:
    float m_NextTimeCanCrouch = 0;
};

}  // namespace Trekmont::MovementSystem
