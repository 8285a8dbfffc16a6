#pragma once

#include "engine/core/Ref.h"

namespace Trekmont::WieldableSystem {

class IWieldable;

/// Arms that show how much they carry.
class IVisualCarriablesHandler {
public:
    virtual ~IVisualCarriablesHandler() = default;

    /// What has to be held for them to be seen.
    Engine::Ref<IWieldable> AttachedWieldable;
    virtual void UpdateVisuals(int carriedCount) = 0;
};

}  // namespace Trekmont::WieldableSystem
