#pragma once

#include "engine/core/Event.h"
#include "framework/Wieldables/Firearms/IFirearmAttachment.h"

namespace Trekmont::WieldableSystem {

class IFirearmAmmo;

/// A firearm's magazine and how it is filled.
class IFirearmReloader : public virtual IFirearmAttachment {
public:
    /// Raised with the old and the new count.
    Engine::Event<int, int> onAmmoInMagazineChanged;
    Engine::Event<> onReloadStart;
    /// Also raised when it was broken off.
    Engine::Event<> onReloadFinish;

    virtual bool IsReloading() const = 0;
    virtual int AmmoInMagazine() const = 0;
    /// As many as it holds.
    virtual void SetAmmoInMagazine(int value) = 0;
    /// How many a reload would still bring.
    virtual int AmmoToLoad() const = 0;
    virtual int MagazineSize() const = 0;
    bool IsMagazineFull() const { return AmmoInMagazine() >= MagazineSize(); }
    bool IsMagazineEmpty() const { return AmmoInMagazine() <= 0; }

    virtual bool TryStartReload(IFirearmAmmo& ammoModule) = 0;
    virtual void CancelReload() = 0;
    virtual bool TryUseAmmo(int amount) = 0;
};

}  // namespace Trekmont::WieldableSystem
