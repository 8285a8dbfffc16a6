/*
 * Puts itself in place as the firearm's aimer when enabled, and keeps a plain aiming flag that
 * raises onAim only when it changes.
 */
#include "framework/Wieldables/Firearms/FirearmAimerBehaviour.h"

#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

void FirearmAimerBehaviour::OnEnable() { m_Firearm->SetAimer(this); }

bool FirearmAimerBehaviour::SetIsAiming(bool value) {
    if (value == m_IsAiming) return false;
    // Set before the event, so listeners that ask IsAiming get the new state.
    m_IsAiming = value;
    onAim(value);
    return true;
}

}  // namespace Trekmont::WieldableSystem
