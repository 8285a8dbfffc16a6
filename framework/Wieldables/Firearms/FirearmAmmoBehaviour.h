#pragma once

#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"
#include "framework/Wieldables/Firearms/IFirearmAmmo.h"

namespace Trekmont::WieldableSystem {

class FirearmAmmoBehaviour : public FirearmAttachmentBehaviour, public IFirearmAmmo {
public:
    void OnEnable() override;

protected:
    void RaiseAmmoChangedEvent(int ammo) { onAmmoInStorageChanged(ammo); }
};

}  // namespace Trekmont::WieldableSystem
