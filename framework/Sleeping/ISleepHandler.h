#pragma once

#include "engine/core/Math.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

class ISleepHandler : public virtual ICharacterModule {
public:
    /// Zero and no rotation until the character has slept.
    virtual Engine::Vec3 LastSleepPosition() const = 0;
    virtual Engine::Quat LastSleepRotation() const = 0;
};

}  // namespace Trekmont
