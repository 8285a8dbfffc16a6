#pragma once

#include "engine/animation/Curve.h"
#include "framework/Movement/CharacterMotionState.h"

namespace Trekmont::MovementSystem {

/// What all ways of going on foot share.
class CharacterGroundedState : public CharacterMotionState {
public:
    float m_Acceleration = 5;  // shares of the missing speed, a second
    float m_Damping = 8;
    Engine::Curve m_SlopeSpeedMod{{{0, 1}, {1, 0.6f}}};  // uphill, by the share of the steepest slope
    float m_StepLength = 1.2f;
    float m_ForwardSpeed = 2.5f;
    float m_BackSpeed = 2.5f;
    float m_SideSpeed = 2.5f;

    float StepCycleLength() const override { return m_StepLength; }
    Engine::Vec3 UpdateVelocity(Engine::Vec3 velocity, float deltaTime) override;

protected:
    /// On level ground. `moveDirection` is at most 1 long.
    virtual Engine::Vec3 GetTargetVelocity(Engine::Vec3 moveDirection, Engine::Vec3 currentVelocity);
};

}  // namespace Trekmont::MovementSystem
