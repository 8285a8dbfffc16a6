#pragma once

#include "engine/text/Wording.h"

namespace Velmora::Game {

/// What can be done with the thing in the player's arms. The on-screen buttons show exactly that.
class ICarryable {
public:
    virtual ~ICarryable() = default;
    virtual bool CanOpenable() const = 0;
    virtual bool IsOpened() const = 0;
    virtual bool CanPlaceable() const = 0;
    virtual bool CanBeThrow() const = 0;
    virtual bool CanSell() const = 0;
    /// With the price. Called only if it can be sold.
    virtual Engine::Wording GetSellButtonText() const = 0;
};

}  // namespace Velmora::Game
