/*
 * Turns the phases of the button into swings. Use checks wear, blockers and timing, picks a combo
 * and one swing in it, then starts that swing and raises the events for use and stamina.
 */
#include "framework/Wieldables/Melee/MeleeWeapon.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "framework/Wieldables/Melee/MeleeSwingBehaviour.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

bool MeleeWeapon::IsReady() const {
    constexpr float Moment = 0.1f;
    return !IsWornOut() && Time::Now() > m_NextPossibleSwingTime &&
           Time::Now() > LastEquipOrHolsterTime + HolsterDuration() + Moment;
}

bool MeleeWeapon::CanUse(UsePhase usePhase) const {
    // Holding the button asks again each time, and IsReady sets the pace.
    const bool isAsked = usePhase == UsePhase::Start || (usePhase == UsePhase::Hold && m_SwingContinuosly);
    return isAsked && !m_UseBlockers.Any() && IsReady();
}

MeleeWeapon::SwingCombo& MeleeWeapon::NextCombo() {
    const auto suits = [](const SwingCombo& combo) {
        return !combo.Swings.empty() && combo.Swings[0] && combo.Swings[0]->CanSwing();
    };
    const auto found = std::ranges::find_if(m_Swings, suits);
    // When none suits, the first combo is used regardless of CanSwing. The list must not be empty,
    // which Use has checked.
    return found == m_Swings.end() ? m_Swings.front() : *found;
}

void MeleeWeapon::Use(UsePhase usePhase) {
    // Told on the press only, or a held button would repeat it.
    if (usePhase == UsePhase::Start && IsWornOut()) return TellWornOut();
    if (m_Swings.empty() || !CanUse(usePhase)) return;
    auto& combo = NextCombo();
    const auto* chosen = ItemSelection::Select(combo.Swings, combo.LastSelected, combo.SelectionType);
    if (!chosen) return;
    auto& swing = **chosen;
    // A swing of 0.3 seconds begun at 5.0 bars the next until after 5.3.
    m_NextPossibleSwingTime = Time::Now() + swing.SwingDuration();
    swing.DoSwing(*Character());
    onUse();
    onDepleteStamina(swing.AttackEffort());
}

}  // namespace Trekmont::WieldableSystem
