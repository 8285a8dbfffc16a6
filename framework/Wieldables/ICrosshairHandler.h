#pragma once

#include "engine/core/Event.h"

namespace Trekmont::WieldableSystem {

/// A held item as the crosshair sees it.
class ICrosshairHandler {
public:
    virtual ~ICrosshairHandler() = default;

    /// Which of the screen's crosshairs it wants.
    Engine::Event<int> onCrosshairIndexChanged;
    virtual int CrosshairIndex() const = 0;
    virtual void SetCrosshairIndex(int value) = 0;
    /// Back to the item's usual one.
    virtual void ResetCrosshair() = 0;
    /// The higher, the further its shots may stray.
    virtual float GetCrosshairAccuracy() const = 0;
};

}  // namespace Trekmont::WieldableSystem
