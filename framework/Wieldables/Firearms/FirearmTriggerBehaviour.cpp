#include "framework/Wieldables/Firearms/FirearmTriggerBehaviour.h"

#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/Firearms/FirearmReloaderBehaviour.h"

namespace Trekmont::WieldableSystem {

void FirearmTriggerBehaviour::OnEnable() { m_Firearm->Trigger.Set(*this); }

void FirearmTriggerBehaviour::HoldTrigger() {
    if (m_IsTriggerHeld) return;
    m_IsTriggerHeld = true;
    TapTrigger();
}

void FirearmTriggerBehaviour::Shoot(float value) {
    if (Enabled()) m_Firearm->Shoot(value);  // not what another trigger took the place of
}

bool FirearmTriggerBehaviour::IsUnloaded() const {
    return m_Firearm->IsReloading() || m_Firearm->Reloader->IsMagazineEmpty();
}

}  // namespace Trekmont::WieldableSystem
