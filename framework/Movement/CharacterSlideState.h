#pragma once

#include "engine/animation/Curve.h"
#include "framework/Movement/CharacterMotionState.h"

namespace Trekmont::MovementSystem {

/// Sliding on the seat of the trousers, out of a fast run.
class CharacterSlideState : public CharacterMotionState {
public:
    Engine::Curve m_SlideSpeed{{{0, 1, 0, -0.4f}, {1.4f, 0, -0.9f}}};  // over the seconds since it began
    float m_SlideImpulse = 10;
    float m_SlideFriction = 10;
    float m_SlideHeight = 1;
    Engine::Curve m_SlideEnterSpeed{{{4, 0.5f, 0, 0.08f}, {8, 0.9f, 0.08f}}};  // over the speed before it
    float m_MinSlideSpeed = 4;
    float m_SlideStopSpeed = 2;
    float m_InputFactor = 1;
    float m_SlopeAscendSpeedMod = 0.5f;
    float m_SlopeDescendSpeedMod = 2;

    MotionStateType StateType() const override { return MotionStateType::Slide; }
    float StepCycleLength() const override { return 1.5f; }
    bool IsStateValid() const override;
    void OnStateEnter() override;
    Engine::Vec3 UpdateVelocity(Engine::Vec3 velocity, float deltaTime) override;
    void UpdateLogic() override;

private:
    Engine::Vec3 SidewaysPush() const;

    Engine::Vec3 m_SlideDirection{0};
    float m_SlideStartTime = 0;
    float m_InitialSlideImpulseMod = 0;
};

}  // namespace Trekmont::MovementSystem
