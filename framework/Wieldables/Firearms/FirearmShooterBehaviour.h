#pragma once

#include "framework/Events/TMQEvent.h"
#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"
#include "framework/Wieldables/Firearms/IFirearmShooter.h"

namespace Trekmont::WieldableSystem {

class FirearmShooterBehaviour : public FirearmAttachmentBehaviour, public IFirearmShooter {
public:
    int m_AmmoPerShot = 1;
    std::shared_ptr<ISound> m_ShootAudio;
    std::vector<std::shared_ptr<ISound>> m_HandlingAudio;  // the bolt, the string
    TMQEventReference m_ShootEvent = "On Shoot";

    int AmmoPerShot() const override { return m_AmmoPerShot; }

    void OnEnable() override;

protected:
    /// Plays the sounds of a shot, and raises its event.
    void Announce(const TMQEventReference& event) const;
};

}  // namespace Trekmont::WieldableSystem
