/*
 * Locks a way of moving when stamina falls below one limit and unlocks it above a higher one.
 */
#include "framework/Movement/CharacterStateBlocker.h"

#include "framework/Movement/IMotionController.h"
#include "framework/Vitals/IStaminaController.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::MovementSystem {

void CharacterStateBlocker::OnInitialized() {
    Module<IStaminaController>().onStaminaChanged.Add(this, &CharacterStateBlocker::OnStaminaChanged);
}

void CharacterStateBlocker::OnStaminaChanged(float stamina) {
    // Between the limits nothing changes: with the defaults the lock goes on at 0.05, stays at 0.2
    // and comes off at 0.31.
    const bool turns = disabled ? stamina > m_EnableOnStaminaValue : stamina < m_DisableOnStaminaValue;
    if (!turns) return;
    disabled = !disabled;
    auto& motion = Module<IMotionController>();
    if (disabled) motion.AddStateLocker(this, type);
    else motion.RemoveStateLocker(this, type);
}

}  // namespace Trekmont::MovementSystem
