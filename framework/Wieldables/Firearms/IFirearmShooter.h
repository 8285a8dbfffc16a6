#pragma once

#include "framework/Wieldables/Firearms/IFirearmAttachment.h"

namespace Trekmont::WieldableSystem {

/// What comes out of a firearm, once its rounds are taken.
class IFirearmShooter : public virtual IFirearmAttachment {
public:
    virtual int AmmoPerShot() const = 0;
    /// 1 is a shot at full strength.
    virtual void Shoot(float value) = 0;
};

}  // namespace Trekmont::WieldableSystem
