#pragma once

#include "engine/core/Event.h"
#include "engine/text/Wording.h"
#include "framework/Wieldables/Firearms/IFirearmAttachment.h"

namespace Trekmont::WieldableSystem {

/// Where a firearm's rounds come from.
class IFirearmAmmo : public virtual IFirearmAttachment {
public:
    /// Raised with the new count.
    Engine::Event<int> onAmmoInStorageChanged;

    /// Returns how many were taken.
    virtual int RemoveAmmo(int amount) = 0;
    /// Returns how many were taken back.
    virtual int AddAmmo(int amount) = 0;
    virtual int GetAmmoCount() const = 0;
    /// What its rounds are called; empty for none that a player could look for.
    virtual Engine::Wording Rounds() const = 0;
};

}  // namespace Trekmont::WieldableSystem
