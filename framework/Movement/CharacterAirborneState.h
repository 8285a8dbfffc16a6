/*
 * Declares the state for rising and falling, with gravity on and snapping off: the motor zeroes
 * the vertical speed of a state that snaps, which would cancel a jump or fall.
 */
#pragma once

#include "framework/Movement/CharacterMotionState.h"

namespace Trekmont::MovementSystem {

class CharacterAirborneState : public CharacterMotionState {
public:
    // Velocity gained in a second at full input.
    float m_AirborneControl = 5;
    float m_ControlledSpeed = 2.5f;  // above this speed the character can turn, but not gain any
    float m_LandVelocityMod = 0.8f;

    MotionStateType StateType() const override { return MotionStateType::Airborne; }
    bool ApplyGravity() const override { return true; }
    bool SnapToGround() const override { return false; }
    bool IsStateValid() const override;
    Engine::Vec3 UpdateVelocity(Engine::Vec3 velocity, float deltaTime) override;
    void UpdateLogic() override;

private:
    Engine::Vec3 Steer(Engine::Vec3 velocity, float deltaTime) const;
};

}  // namespace Trekmont::MovementSystem
