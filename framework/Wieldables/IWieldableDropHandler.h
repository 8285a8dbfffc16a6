#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

/// Lets go of what is in the hands.
class IWieldableDropHandler : public virtual ICharacterModule {
public:
    virtual bool CanDrop() const = 0;
    virtual void DropWieldable() = 0;
};

}  // namespace Trekmont
