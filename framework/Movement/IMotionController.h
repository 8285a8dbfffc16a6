#pragma once

#include "engine/core/Event.h"
#include "framework/Movement/MotionStateType.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// Knows in which way its character moves, and how far it is through its step.
class IMotionController : public virtual ICharacterModule {
public:
    virtual MotionStateType ActiveStateType() const = 0;
    virtual MotionStateType PrevStateType() const = 0;
    /// Scales every speed.
    virtual float VelocityMod() const = 0;
    virtual void SetVelocityMod(float value) = 0;
    /// 0..1 from one step to the next.
    virtual float StepCycle() const = 0;

    /// A foot came down.
    Engine::Event<> onStepCycleEnded;
    Engine::Event<> onStateChanged;
    virtual Engine::Event<>& StateEntered(MotionStateType type) = 0;
    virtual Engine::Event<>& StateLeft(MotionStateType type) = 0;

    /// Nobody gets into a locked state; who is in it already may stay.
    virtual void AddStateLocker(const Engine::Object* locker, MotionStateType type) = 0;
    virtual void RemoveStateLocker(const Engine::Object* locker, MotionStateType type) = 0;
    virtual bool IsStateLocked(MotionStateType type) const = 0;

    /// False when the character can't move like that, or not now.
    virtual bool TrySetState(MotionStateType type) = 0;
    /// Back to standing.
    virtual void ResetController() = 0;
};

}  // namespace Trekmont
