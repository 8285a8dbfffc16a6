/*
 * Puts an ammo part in place as the firearm's ammo source when the part is enabled.
 */
#include "framework/Wieldables/Firearms/FirearmAmmoBehaviour.h"

#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

void FirearmAmmoBehaviour::OnEnable() { m_Firearm->SetAmmo(this); }

}  // namespace Trekmont::WieldableSystem
