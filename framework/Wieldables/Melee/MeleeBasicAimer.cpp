/*
 * Adds a pause between aims, a crosshair and announcements to the plain aimer, acting only when
 * the base reports a change.
 */
#include "framework/Wieldables/Melee/MeleeBasicAimer.h"

#include "engine/scene/Time.h"
#include "framework/Wieldables/Wieldable.h"

namespace Trekmont::WieldableSystem {

bool MeleeBasicAimer::TryStartAim() {
    // The time is tested first, because the base call already sets the flag.
    if (Engine::Time::Now() < m_NextPossibleAimTime || !MeleeAimerBehaviour::TryStartAim()) return false;
    m_NextPossibleAimTime = Engine::Time::Now() + m_AimThreshold;
    m_Wieldable->SetCrosshairIndex(m_AimCrosshairIndex);
    m_Wieldable->Announce(m_AimStartEvent, m_AimSounds);
    return true;
}

bool MeleeBasicAimer::TryEndAim() {
    if (!MeleeAimerBehaviour::TryEndAim()) return false;
    m_Wieldable->ResetCrosshair();
    m_Wieldable->Announce(m_AimEndEvent);
    return true;
}

}  // namespace Trekmont::WieldableSystem
