#pragma once

#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"

namespace Trekmont::WieldableSystem {

/// Where a firearm's rounds come from.
class FirearmAmmoBehaviour : public FirearmAttachmentBehaviour {
public:
    virtual int GetAmmoCount() const = 0;
    /// Tells how many there were to take.
    virtual int RemoveAmmo(int amount) = 0;
    /// Takes back all of them.
    virtual void AddAmmo(int amount) = 0;

    void OnEnable() override;
};

}  // namespace Trekmont::WieldableSystem
