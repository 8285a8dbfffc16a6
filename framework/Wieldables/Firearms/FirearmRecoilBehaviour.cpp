/*
 * Enabling this part puts it into the firearm's recoil place, instead of the one before.
 */
#include "framework/Wieldables/Firearms/FirearmRecoilBehaviour.h"

#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

void FirearmRecoilBehaviour::OnEnable() { m_Firearm->SetRecoil(this); }

}  // namespace Trekmont::WieldableSystem
