/*
 * Enters itself as the firearm's shooter when enabled, and gives derived shooters one call for a
 * shot's sounds and event.
 */
#include "framework/Wieldables/Firearms/FirearmShooterBehaviour.h"

#include "framework/Wieldables/Firearms/Firearm.h"

namespace Trekmont::WieldableSystem {

void FirearmShooterBehaviour::OnEnable() { m_Firearm->SetShooter(this); }

void FirearmShooterBehaviour::Announce(const TMQEventReference& event) const {
    PlaySounds(m_HandlingAudio);
    m_Firearm->Announce(event, m_ShootAudio);
}

}  // namespace Trekmont::WieldableSystem
