/*
 * Runs the character's states as a machine with one active state. The motor calls GetMotionInput,
 * which asks that state for the velocity, counts steps and then lets its logic choose a successor.
 * Changes go through ForceSetState, which runs the exit and enter hooks and tells the listeners;
 * TrySetState adds the checks, while loading skips them. Locks reach the states through their
 * enabled flag.
 */
#include "framework/Movement/PlayerMotionController.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Movement/CharacterMotionState.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/PlayerMotionInput.h"

namespace Trekmont::MovementSystem {

using Engine::Vec3;

// The first state found becomes active without its OnStateEnter or an event. The callback is
// registered last, because GetMotionInput uses m_ActiveState without testing it; with no states it
// isn't registered at all.
void PlayerMotionController::OnInitialized() {
    m_CharacterMotor = GetModule<ICharacterMotor>();
    m_InputHandler = Owner().Get<PlayerMotionInput>();
    for (auto* state : Owner().GetAllInChildren<CharacterMotionState>()) {
        m_States.push_back(state);
        state->OnStateInitialized(*this, *m_InputHandler, *m_CharacterMotor);
    }
    if (m_States.empty()) return Engine::Log::Error("A character without motion states can't move.", this);
    m_ActiveState = m_States.front();
    m_CharacterMotor->SetMotionInput([this](Vec3 velocity, bool& useGravity, bool& snapToGround) {
        return GetMotionInput(velocity, useGravity, snapToGround);
    });
}

Vec3 PlayerMotionController::GetMotionInput(Vec3 velocity, bool& useGravity, bool& snapToGround) {
    const float time = Engine::Time::Delta();
    useGravity = m_ActiveState->ApplyGravity();
    snapToGround = m_ActiveState->SnapToGround();
    velocity = m_ActiveState->UpdateVelocity(velocity, time);
    UpdateStepCycle(time);
    // Runs last, so a change of state here shows in gravity, snapping and velocity from the next
    // call on.
    m_ActiveState->UpdateLogic();
    return velocity;
}

void PlayerMotionController::UpdateStepCycle(float deltaTime) {
    // In the air neither distance nor step length changes, so after landing the step goes on where
    // it stopped.
    if (!m_CharacterMotor->IsGrounded()) return;
    m_DistMovedSinceLastCycleEnded += glm::length(m_CharacterMotor->Velocity()) * deltaTime;
    const float length = std::max(m_ActiveState->StepCycleLength(), 1.0f);
    m_CurrentStepLength = Engine::MoveTowards(m_CurrentStepLength, length, m_StepLerpSpeed * deltaTime);
    if (m_DistMovedSinceLastCycleEnded > m_CurrentStepLength) {
        // The rest counts towards the next step: 1.3 moved with a length of 1 leaves 0.3. However
        // many lengths one frame covers, the event is raised once.
        m_DistMovedSinceLastCycleEnded = std::fmod(m_DistMovedSinceLastCycleEnded, m_CurrentStepLength);
        onStepCycleEnded();
    }
    m_StepCycle = m_DistMovedSinceLastCycleEnded / m_CurrentStepLength;
}

// --- ways of moving -------------------------------------------------------------------------------------------

MotionStateType PlayerMotionController::ActiveStateType() const {
    return m_ActiveState ? m_ActiveState->StateType() : MotionStateType::Idle;
}
MotionStateType PlayerMotionController::PrevStateType() const {
    return m_PrevState ? m_PrevState->StateType() : MotionStateType::Idle;
}

CharacterMotionState* PlayerMotionController::GetStateOfMotionType(MotionStateType type) const {
    const auto found = std::ranges::find_if(m_States, [type](auto& state) { return state->StateType() == type; });
    return found == m_States.end() ? nullptr : found->Get();
}

CharacterMotionState* PlayerMotionController::FindState(const std::type_info& type) const {
    // Compares the dynamic type exactly, so a state of a derived class isn't found; GetStateOfType
    // relies on this for its static_cast.
    const auto found = std::ranges::find_if(m_States, [&](auto& state) { return typeid(*state) == type; });
    return found == m_States.end() ? nullptr : found->Get();
}

bool PlayerMotionController::TrySetState(MotionStateType type) {
    return !(noSlide && type == MotionStateType::Slide) && TrySetState(GetStateOfMotionType(type));
}

// Asking for the state that is already active fails, so its enter hook and events don't run again.
bool PlayerMotionController::TrySetState(CharacterMotionState* state) {
    if (!state || m_ActiveState == state || !state->Enabled() || !state->IsStateValid()) return false;
    // Set before the change, because OnStateEnter may ask where the character came from, as the
    // slide does.
    m_PrevState = m_ActiveState;
    ForceSetState(*state);
    return true;
}

void PlayerMotionController::ForceSetState(CharacterMotionState& state) {
    if (m_ActiveState) {
        m_ActiveState->OnStateExit();
        // m_ActiveState is still the old one here, so the event is looked up under the type being
        // left.
        m_StateExitEvents[ActiveStateType()]();
    }
    // From here on the enter hook and the listeners see the new state as active.
    m_ActiveState = state;
    state.OnStateEnter();
    m_StateEnterEvents[state.StateType()]();
    onStateChanged();
}

void PlayerMotionController::ResetController() {
    if (m_States.empty()) return;
    // Set once for both changes below, so it keeps the state from before the reset even when the
    // character passes through crouching.
    m_PrevState = m_ActiveState;
    auto& standing = *m_States.front();
    auto* crouching = GetStateOfMotionType(MotionStateType::Crouch);
    if (crouching) ForceSetState(*crouching);  // he may have come back to a low tent
    // Tested after the crouch has been entered, so a refusal leaves him crouching. Without a
    // crouching state, standing is forced untested.
    if (!crouching || standing.IsStateValid()) ForceSetState(standing);
    m_InputHandler->ResetAllInputs();
}

// --- listeners ------------------------------------------------------------------------------------------------

std::uint64_t PlayerMotionController::AddStateEnterListener(MotionStateType type, const Engine::Object* listener,
                                                            StateTypeChangedCallback callback) {
    return m_StateEnterEvents[type].Add(listener, std::move(callback));
}
std::uint64_t PlayerMotionController::AddStateExitListener(MotionStateType type, const Engine::Object* listener,
                                                           StateTypeChangedCallback callback) {
    return m_StateExitEvents[type].Add(listener, std::move(callback));
}
void PlayerMotionController::RemoveStateEnterListener(MotionStateType type, std::uint64_t subscription) {
    m_StateEnterEvents[type].Remove(subscription);
}
void PlayerMotionController::RemoveStateExitListener(MotionStateType type, std::uint64_t subscription) {
    m_StateExitEvents[type].Remove(subscription);
}

// --- locks ----------------------------------------------------------------------------------------------------

void PlayerMotionController::AddStateLocker(const Engine::Object* locker, MotionStateType type) {
    m_StateLockers[type].push_back(locker->InstanceId());
    EnableStates(type);
}

void PlayerMotionController::RemoveStateLocker(const Engine::Object* locker, MotionStateType type) {
    auto& lockers = m_StateLockers[type];
    const auto own = std::ranges::find(lockers, locker->InstanceId());
    // Takes out one entry, so a locker that locked twice has to unlock twice.
    if (own != lockers.end()) lockers.erase(own);
    EnableStates(type);
}

void PlayerMotionController::EnableStates(MotionStateType type) {
    for (const auto& state : m_States) {
        if (state->StateType() == type) state->SetEnabled(!IsStateLocked(type));
    }
}

bool PlayerMotionController::IsStateLocked(MotionStateType type) const {
    const auto lockers = m_StateLockers.find(type);
    // The list stays in the map when its last locker goes, so an empty one counts as unlocked too.
    return lockers != m_StateLockers.end() && !lockers->second.empty();
}

// --- saving ---------------------------------------------------------------------------------------------------

Engine::ValueList PlayerMotionController::SaveMembers() {
    return {Engine::EnumValue{"Trekmont.MotionStateType", static_cast<int>(ActiveStateType())}};
}

void PlayerMotionController::LoadMembers(const Engine::ValueList& members) {
    const auto type = static_cast<MotionStateType>(members.at(0).As<Engine::EnumValue>().number);
    // A stored 40 brings back Crouch without asking whether it may begin. If the character has no
    // such state, the current one goes on.
    if (auto* state = GetStateOfMotionType(type)) ForceSetState(*state);
}

}  // namespace Trekmont::MovementSystem
