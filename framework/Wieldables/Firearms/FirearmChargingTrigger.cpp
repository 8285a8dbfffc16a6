/*
 * Builds up a charge while the trigger is held and fires on release with a strength that depends
 * on the charge. TapTrigger starts the clock, HoldTrigger watches for the full charge, and
 * ReleaseTrigger shoots or cancels. Both ways out meet in LetGo, which clears the charge, starts
 * the cooldown and, if BlockAimWhenUncharged is set, blocks aiming until the next charge begins.
 */
#include "framework/Wieldables/Firearms/FirearmChargingTrigger.h"

#include <algorithm>

#include "engine/scene/Time.h"
#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

void FirearmChargingTrigger::OnEnable() {
    FirearmTriggerBehaviour::OnEnable();
    BlockAim();
}
void FirearmChargingTrigger::OnDisable() {
    FirearmTriggerBehaviour::OnDisable();
    m_Firearm->UnregisterAimBlocker(*this);
}

void FirearmChargingTrigger::BlockAim() const {
    if (BlockAimWhenUncharged) m_Firearm->RegisterAimBlocker(*this);
}

float FirearmChargingTrigger::GetNormalizedCharge() const {
    constexpr float Least = 0.05f;
    if (!IsTriggerHeld()) return 0;
    // Half a second out of 2 gives 0.25. The lower bound keeps a charge that has just begun apart
    // from 0, which means that the trigger isn't held.
    return std::clamp((Time::Now() - m_TriggerChargeStartTime) / m_MaxChargeTime, Least, 1.0f);
}

void FirearmChargingTrigger::HoldTrigger() {
    if (Time::Now() < m_NextTimeCanHold) return;
    if (IsUnloaded()) return Shoot(0);  // which the firearm takes as a wish to reload
    FirearmTriggerBehaviour::HoldTrigger();
    // The flag keeps the event to one for each charge; LetGo clears it.
    if (m_ChargeMaxed || GetNormalizedCharge() < 1) return;
    m_ChargeMaxed = true;
    m_Firearm->Announce(m_TriggerMaxChargeEvent);
}

void FirearmChargingTrigger::TapTrigger() {
    m_TriggerChargeStartTime = Time::Now();
    m_Firearm->UnregisterAimBlocker(*this);
    m_Firearm->Announce(m_TriggerChargeStartEvent, m_ChargeStartSound);
}

void FirearmChargingTrigger::ReleaseTrigger() {
    // Read before LetGo, after which the trigger no longer counts as held and the charge would be
    // 0.
    const float charge = GetNormalizedCharge();
    // With a least charge of 0.3, letting go at 0.2 fires nothing and announces the end with
    // strength 0.
    if (!IsTriggerHeld() || charge < m_MinChargeTime) return CancelTrigger();
    // The curve scales the charge and doesn't replace it: a charge of 0.5 where the curve gives
    // 0.8 makes 0.4.
    const float strength = charge * m_ChargeCurve.Evaluate(charge);
    Shoot(strength);
    if (m_ChargeEndSound) PlaySounds({m_ChargeEndSound});
    LetGo(strength);
}

void FirearmChargingTrigger::LetGo(float strength) {
    // Cancelling when nothing is held must not start a cooldown or announce an end.
    if (!IsTriggerHeld()) return;
    FirearmTriggerBehaviour::CancelTrigger();
    m_ChargeMaxed = false;
    m_NextTimeCanHold = Time::Now() + m_PressCooldown;
    BlockAim();
    m_Firearm->Announce(m_TriggerChargeEndEvent, nullptr, strength);
}

}  // namespace Trekmont::WieldableSystem
