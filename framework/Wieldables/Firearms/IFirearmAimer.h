#pragma once

#include "framework/Wieldables/Firearms/IFirearmAttachment.h"

namespace Trekmont::WieldableSystem {

/// A firearm's sight, and with that how far shots may stray. Both spreads are times that of the hands.
class IFirearmAimer : public virtual IFirearmAttachment {
public:
    virtual bool IsAiming() const = 0;
    virtual float HipShootSpread() const = 0;
    virtual float AimShootSpread() const = 0;
    /// Both return whether anything changed.
    virtual bool TryStartAim() = 0;
    virtual bool TryEndAim() = 0;
};

}  // namespace Trekmont::WieldableSystem
