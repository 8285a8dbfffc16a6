#pragma once

#include "framework/Movement/CharacterGroundedState.h"

namespace Trekmont::MovementSystem {

class CharacterRunState : public CharacterGroundedState {
public:
    float m_MinRunSpeed = 3;  // squared; whoever is slower can't begin to run

    MotionStateType StateType() const override { return MotionStateType::Run; }
    bool IsStateValid() const override;
    void OnStateEnter() override;
    void UpdateLogic() override;
};

}  // namespace Trekmont::MovementSystem
