#pragma once

#include "framework/Movement/CharacterGroundedState.h"
#include "framework/Movement/ICharacterMotionInputHandler.h"

namespace Trekmont::MovementSystem {

class CharacterRunState : public CharacterGroundedState {
public:
    float m_MinRunSpeed = 3;  // squared; at less speed the character can't begin to run

    MotionStateType StateType() const override { return MotionStateType::Run; }
    bool IsStateValid() const override { return CanRun(Input().RawMovementInput()); }
    void OnStateEnter() override;
    void UpdateLogic() override;

private:
    /// Neither backwards nor straight to the side.
    bool CanRun(Engine::Vec2 way) const;
};

}  // namespace Trekmont::MovementSystem
