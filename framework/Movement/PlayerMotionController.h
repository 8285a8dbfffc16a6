/*
 * Holds a character's states, the locks on them and the step counter, and offers them to other
 * code as an IMotionController. OnInitialized has to come first, since it collects the states and
 * connects the motor. After that, TrySetState is the way to ask for a change, and it may refuse. A
 * saved game keeps just the type of the active state.
 */
#pragma once

#include <map>
#include <vector>

#include "framework/Movement/CharacterMotionState.h"
#include "framework/Movement/IMotionController.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {
class ICharacterMotor;
}

namespace Trekmont::MovementSystem {

class PlayerMotionInput;

/// Lets the character move in one of its ways at a time (its CharacterMotionStates; the first is standing), and counts
/// its steps.
class PlayerMotionController : public CharacterBehaviour, public IMotionController, public ISaveableComponent {
public:
    // Refuses new slides asked for by type; one already under way goes on.
    bool noSlide = false;       // for places without room for it
    float m_StepLerpSpeed = 1;  // how fast the length of a step follows the way of moving

    MotionStateType ActiveStateType() const override;
    MotionStateType PrevStateType() const override;
    float VelocityMod() const override { return velocityMod; }
    // Stored as it is; a state has to multiply it into its velocity itself, as CharacterSlideState
    // does.
    void SetVelocityMod(float value) override { velocityMod = value; }
    float StepCycle() const override { return m_StepCycle; }
    CharacterMotionState* ActiveState() const override { return m_ActiveState.Get(); }
    CharacterMotionState* PrevState() const override { return m_PrevState.Get(); }

    std::uint64_t AddStateEnterListener(MotionStateType type, const Engine::Object* listener,
                                        StateTypeChangedCallback callback) override;
    std::uint64_t AddStateExitListener(MotionStateType type, const Engine::Object* listener,
                                       StateTypeChangedCallback callback) override;
    void RemoveStateEnterListener(MotionStateType type, std::uint64_t subscription) override;
    void RemoveStateExitListener(MotionStateType type, std::uint64_t subscription) override;

    // Locks add up: the type stays locked until each entry has been removed.
    void AddStateLocker(const Engine::Object* locker, MotionStateType type) override;
    void RemoveStateLocker(const Engine::Object* locker, MotionStateType type) override;
    bool IsStateLocked(MotionStateType type) const override;
    bool TrySetState(MotionStateType type) override;
    bool TrySetState(CharacterMotionState* state) override;
    void ResetController() override;
    CharacterMotionState* GetStateOfMotionType(MotionStateType type) const override;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

protected:
    void OnInitialized() override;
    CharacterMotionState* FindState(const std::type_info& type) const override;

private:
    Engine::Vec3 GetMotionInput(Engine::Vec3 velocity, bool& useGravity, bool& snapToGround);
    void UpdateStepCycle(float deltaTime);
    /// Without checking whether it may begin.
    void ForceSetState(CharacterMotionState& state);
    /// Unless they are locked.
    void EnableStates(MotionStateType type);

    Engine::Ref<ICharacterMotor> m_CharacterMotor;
    Engine::Ref<PlayerMotionInput> m_InputHandler;
    // In the order they were found; the front one is where the character starts and what a reset
    // goes back to.
    std::vector<Engine::Ref<CharacterMotionState>> m_States;
    Engine::Ref<CharacterMotionState> m_ActiveState;
    // Null at first; PrevStateType then answers Idle.
    Engine::Ref<CharacterMotionState> m_PrevState;
    std::map<MotionStateType, std::vector<int>> m_StateLockers;  // instance ids
    std::map<MotionStateType, Engine::Event<>> m_StateEnterEvents;
    std::map<MotionStateType, Engine::Event<>> m_StateExitEvents;
    float velocityMod = 1;
    // Grows with the real velocity while on the ground, and is kept when the state changes.
    float m_DistMovedSinceLastCycleEnded = 0;
    // Starts at 1 and moves towards lengths of at least 1, which keeps zero out of the divisions
    // by it.
    float m_CurrentStepLength = 1;
    // The share of the step already done: 0.3 moved of a length of 1.5 gives 0.2.
    float m_StepCycle = 0;
};

}  // namespace Trekmont::MovementSystem
