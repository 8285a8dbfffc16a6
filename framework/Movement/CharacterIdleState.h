/*
 * Declares the standing state, which may begin where there is room to stand up, because entering
 * it sets the full height.
 */
#pragma once

#include "framework/Movement/CharacterMotionState.h"

namespace Trekmont::MovementSystem {

class CharacterIdleState : public CharacterMotionState {
public:
    MotionStateType StateType() const override { return MotionStateType::Idle; }
    bool IsStateValid() const override { return CanStandUp(); }
    void OnStateEnter() override;
    Engine::Vec3 UpdateVelocity(Engine::Vec3 velocity, float deltaTime) override;
    void UpdateLogic() override;
};

}  // namespace Trekmont::MovementSystem
