/*
 * Locks running and jumping when stamina falls below one limit and frees them above a higher one.
 * The gap keeps the lock from flickering: with the defaults 0.05 locks, 0.2 changes nothing and
 * 0.31 unlocks.
 */
#include "framework/Movement/CharacterExhaustion.h"

#include "framework/Movement/IMotionController.h"
#include "framework/Vitals/IStaminaController.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::MovementSystem {

void CharacterExhaustion::OnInitialized() {
    GetModule<IStaminaController>()->onStaminaChanged.Add(this, &CharacterExhaustion::OnStaminaChanged);
}

void CharacterExhaustion::OnStaminaChanged(float stamina) {
    const bool turns = exhausted ? stamina > m_EnableOnStaminaValue : stamina < m_DisableOnStaminaValue;
    // Going on at a crossing alone pairs one locker added with one removed.
    if (!turns) return;
    exhausted = !exhausted;
    auto& motion = *GetModule<IMotionController>();
    for (const auto way : {MotionStateType::Run, MotionStateType::Jump}) {
        if (exhausted) motion.AddStateLocker(this, way);
        else motion.RemoveStateLocker(this, way);
    }
}

}  // namespace Trekmont::MovementSystem
