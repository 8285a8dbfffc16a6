#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

struct CameraEffectSettings;

class ICameraEffectsHandler : public virtual ICharacterModule {
public:
    /// Takes the place of one that is under way.
    virtual void DoAnimationEffect(const CameraEffectSettings& settings) = 0;
};

}  // namespace Trekmont
