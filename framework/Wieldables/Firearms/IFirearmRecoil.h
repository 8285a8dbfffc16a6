#pragma once

#include "framework/Wieldables/Firearms/IFirearmAttachment.h"

namespace Trekmont::WieldableSystem {

/// How hard a firearm shoots and kicks: a lighter barrel or a stronger string.
class IFirearmRecoil : public virtual IFirearmAttachment {
public:
    virtual float RecoilForce() const = 0;
};

}  // namespace Trekmont::WieldableSystem
