#pragma once

#include <typeinfo>

#include "engine/core/Event.h"
#include "framework/Movement/MotionStateType.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

namespace MovementSystem {
class CharacterMotionState;
}

/// Knows in which way its character moves, and how far it is through its step.
class IMotionController : public virtual ICharacterModule {
public:
    virtual MotionStateType ActiveStateType() const = 0;
    virtual MotionStateType PrevStateType() const = 0;
    virtual MovementSystem::CharacterMotionState* ActiveState() const = 0;
    /// None before the first change.
    virtual MovementSystem::CharacterMotionState* PrevState() const = 0;
    /// Scales every speed.
    virtual float VelocityMod() const = 0;
    virtual void SetVelocityMod(float value) = 0;
    /// 0..1 from one step to the next.
    virtual float StepCycle() const = 0;

    /// A foot came down.
    Engine::Event<> onStepCycleEnded;
    Engine::Event<> onStateChanged;

    using StateTypeChangedCallback = Engine::Event<>::Callback;
    /// Lasts until the listener is gone, or the returned subscription is removed.
    virtual std::uint64_t AddStateEnterListener(MotionStateType type, const Engine::Object* listener,
                                                StateTypeChangedCallback callback) = 0;
    virtual std::uint64_t AddStateExitListener(MotionStateType type, const Engine::Object* listener,
                                               StateTypeChangedCallback callback) = 0;
    virtual void RemoveStateEnterListener(MotionStateType type, std::uint64_t subscription) = 0;
    virtual void RemoveStateExitListener(MotionStateType type, std::uint64_t subscription) = 0;

    /// A locked state can't be entered; a character who is in it already may stay.
    virtual void AddStateLocker(const Engine::Object* locker, MotionStateType type) = 0;
    virtual void RemoveStateLocker(const Engine::Object* locker, MotionStateType type) = 0;
    virtual bool IsStateLocked(MotionStateType type) const = 0;

    /// False when the character can't move like that, or not now.
    virtual bool TrySetState(MotionStateType type) = 0;
    /// The same for one of the character's own states; false for none.
    virtual bool TrySetState(MovementSystem::CharacterMotionState* state) = 0;
    /// Back to standing, or to crouching where it is too low for that.
    virtual void ResetController() = 0;

    /// None when the character can't move like that.
    virtual MovementSystem::CharacterMotionState* GetStateOfMotionType(MotionStateType type) const = 0;
    /// Of that very class.
    template <class M>
    M* GetStateOfType() const {
        return static_cast<M*>(FindState(typeid(M)));
    }

protected:
    virtual MovementSystem::CharacterMotionState* FindState(const std::type_info& type) const = 0;
};

}  // namespace Trekmont
