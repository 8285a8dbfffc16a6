#include "framework/Wieldables/Firearms/FirearmShooterBehaviour.h"

#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

void FirearmShooterBehaviour::OnEnable() { m_Firearm->Shooter.Set(*this); }

}  // namespace Trekmont::WieldableSystem
