#pragma once

#include "engine/scene/Component.h"
#include "framework/Movement/MotionStateType.h"

namespace Trekmont {
class ICharacterMotor;
class IMotionController;
}  // namespace Trekmont

namespace Trekmont::MovementSystem {

class ICharacterMotionInputHandler;

/// One way of moving: when it may begin, how fast it goes, and what comes after it. A character can move in the ways
/// that are components of its object; a locked one is disabled.
class CharacterMotionState : public Engine::Component {
public:
    virtual MotionStateType StateType() const = 0;
    /// Metres from one step to the next.
    virtual float StepCycleLength() const { return 1; }
    virtual bool ApplyGravity() const { return false; }
    virtual bool SnapToGround() const { return true; }
    virtual void OnStateInitialized(IMotionController& controller, ICharacterMotionInputHandler& input,
                                    ICharacterMotor& motor);

    virtual bool IsStateValid() const { return true; }
    virtual void OnStateEnter() {}
    /// The wanted velocity.
    virtual Engine::Vec3 UpdateVelocity(Engine::Vec3 velocity, float deltaTime) = 0;
    /// Decides what comes next.
    virtual void UpdateLogic() = 0;
    virtual void OnStateExit() {}

protected:
    IMotionController& Controller() const;
    ICharacterMotionInputHandler& Input() const;
    ICharacterMotor& Motor() const;

    bool Try(MotionStateType type) const;
    bool CanStandUp() const;
    void StandUp() const;
    float Speed() const;

private:
    Engine::Ref<IMotionController> m_MotionController;
    Engine::Ref<ICharacterMotionInputHandler> m_Input;
    Engine::Ref<ICharacterMotor> m_Motor;
};

}  // namespace Trekmont::MovementSystem
