/*
 * Fires at the press and once more if the trigger stays down for longer than m_PressTime. Both
 * shots go through TryShoot and share its cooldown.
 */
#include "framework/Wieldables/Firearms/FirearmHoldTrigger.h"

#include "engine/scene/Time.h"
#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

using Engine::Time;

bool FirearmHoldTrigger::TryShoot() {
    if (Time::Now() <= m_NextTimeCanPress) return false;
    m_NextTimeCanPress = Time::Now() + m_PressCooldown;
    Shoot();
    return true;
}

void FirearmHoldTrigger::TapTrigger() {
    m_CanHoldTrigger = true;
    m_TriggerHoldTime = 0;
    TryShoot();
}

void FirearmHoldTrigger::HoldTrigger() {
    FirearmTriggerBehaviour::HoldTrigger();
    if (!m_CanHoldTrigger) return;
    m_TriggerHoldTime += Time::Delta();
    // A shot refused by the cooldown leaves the flag set, so the next call tries again: with the
    // default values the second shot comes just after 0.22 seconds, not at once.
    if (m_TriggerHoldTime > m_PressTime && TryShoot()) m_CanHoldTrigger = false;
    m_Firearm->Announce(m_PressHoldStartEvent);
}

}  // namespace Trekmont::WieldableSystem
