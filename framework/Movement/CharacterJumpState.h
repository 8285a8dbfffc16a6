#pragma once

#include "framework/Movement/CharacterMotionState.h"

namespace Trekmont::MovementSystem {

/// The push off the ground; the rest of the jump is a fall.
class CharacterJumpState : public CharacterMotionState {
public:
    float m_JumpHeight = 1;
    int m_JumpsCount = 1;  // before the feet are down again
    float m_JumpCooldown = 0.3f;
    float m_CoyoteJumpTime = 0.1f;  // seconds after leaving an edge in which a jump still works

    int DefaultJumpsCount() const { return m_JumpsCount; }
    int MaxJumpsCount() const { return m_MaxJumpsCount; }
    void SetMaxJumpsCount(int value);
    void ResetJumpsCount() { m_JumpsCountLeft = m_MaxJumpsCount; }

    MotionStateType StateType() const override { return MotionStateType::Jump; }
    bool ApplyGravity() const override { return true; }
    bool SnapToGround() const override { return false; }
    void OnStateInitialized(IMotionController& controller, ICharacterMotionInputHandler& input,
                            ICharacterMotor& motor) override;
    bool IsStateValid() const override;
    void OnStateEnter() override;
    Engine::Vec3 UpdateVelocity(Engine::Vec3 velocity, float deltaTime) override;
    void UpdateLogic() override;

private:
    void OnGroundedChanged(bool grounded);
    bool IsGrounded() const;
    int JumpsLeft() const;

    int m_MaxJumpsCount = 0;
    int m_JumpsCountLeft = 0;
    float m_NextTimeCanJump = 0;
    bool pushed = false;
};

}  // namespace Trekmont::MovementSystem
