/*
 * Turns the speed of a hard landing into damage that has no source.
 */
#include "framework/Vitals/FallDamageHandler.h"

#include "framework/Movement/ICharacterMotor.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont {

void FallDamageHandler::OnInitialized() {
    Module<ICharacterMotor>().onFallImpact.Add(this, &FallDamageHandler::OnFallImpact);
}

void FallDamageHandler::OnFallImpact(float impactSpeed) {
    if (!m_EnableDamage || impactSpeed < m_MinFallSpeed) return;
    // Damage grows in proportion to speed: at the defaults, a landing at 15 costs 15 / 30 * 100 =
    // 50.
    Character()->HealthManager()->ReceiveDamage(DamageInfo(impactSpeed / m_FatalFallSpeed * 100));
}

}  // namespace Trekmont
