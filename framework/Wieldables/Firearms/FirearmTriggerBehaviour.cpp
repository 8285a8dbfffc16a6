/*
 * Turns a trigger held over many frames into a single tap, and tells derived triggers when there
 * is nothing to shoot.
 */
#include "framework/Wieldables/Firearms/FirearmTriggerBehaviour.h"

#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/IFirearmReloader.h"

namespace Trekmont::WieldableSystem {

void FirearmTriggerBehaviour::OnEnable() { m_Firearm->SetTrigger(this); }

void FirearmTriggerBehaviour::HoldTrigger() {
    // Later frames of the same press end here, until a release or a cancel lowers the flag.
    if (m_IsTriggerHeld) return;
    m_IsTriggerHeld = true;
    TapTrigger();
}

bool FirearmTriggerBehaviour::IsUnloaded() const {
    return m_Firearm->IsReloading() || m_Firearm->Reloader()->IsMagazineEmpty();
}

}  // namespace Trekmont::WieldableSystem
