/*
 * Moves stamina up and down with the way the character moves and what he holds. Each frame applies
 * the rate of the current state, a change of motion applies the exit and enter changes, and a
 * tiring wieldable spends through its event. All of them go through Spend, which keeps the result
 * within 0..1 and holds off recovery after a cost.
 */
#include "framework/Vitals/StaminaController.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Wieldables/IStaminaDepleter.h"
#include "framework/Wieldables/IWieldable.h"
#include "framework/Wieldables/IWieldablesController.h"

namespace Trekmont {

using Engine::Time;

void StaminaController::OnInitialized() {
    m_CurrentState = m_DefaultState;
    m_Motion = GetModule<IMotionController>();
    if (m_Motion) m_Motion->onStateChanged.Add(this, &StaminaController::OnStateChanged);
    auto* hands = GetModule<IWieldablesController>();
    if (hands) hands->onWieldableEquipped.Add(this, &StaminaController::OnWieldableEquipped);
}

void StaminaController::OnWieldableEquipped(WieldableSystem::IWieldable* wieldable) {
    // Leaves the old wieldable first, or it would go on draining stamina after it was put away.
    if (m_Depleter) m_Depleter->onDepleteStamina.Remove(this, &StaminaController::Spend);
    // Gives null for empty hands and for things that don't tire, and then nothing is connected.
    m_Depleter = dynamic_cast<WieldableSystem::IStaminaDepleter*>(wieldable);
    if (m_Depleter) m_Depleter->onDepleteStamina.Add(this, &StaminaController::Spend);
}

void StaminaController::SetStamina(float value) {
    if (value == m_Stamina) return;
    m_Stamina = value;
    onStaminaChanged(value);
}

void StaminaController::Spend(float amount) {
    SetStamina(Engine::Clamp01(m_Stamina - amount));
    // Giving back doesn't renew the pause. With a pause of 3, a cost at second 10 holds recovery
    // off until second 13.
    if (amount > 0) m_NextAllowedRegenTime = Time::Now() + m_RegenerationPause;
}

void StaminaController::OnFrame() {
    const float rate = m_CurrentState.ChangeRatePerSec;
    // A draining rate works at once, while a restoring one waits for the pause. The sign turns
    // round for Spend: -0.1 over 0.02 s spends 0.002.
    if (rate < 0 || Time::Now() > m_NextAllowedRegenTime) Spend(-rate * Time::Delta());
}

void StaminaController::OnStateChanged() {
    // Must run while m_CurrentState is still the state being left.
    Spend(-m_CurrentState.ExitChange);
    const auto own = std::ranges::find(m_StaminaStates, m_Motion->ActiveStateType(), &StaminaState::StateType);
    // The first entry for the motion wins, and a motion without one uses the default.
    m_CurrentState = own == m_StaminaStates.end() ? m_DefaultState : *own;
    Spend(-m_CurrentState.EnterChange);
}

}  // namespace Trekmont
