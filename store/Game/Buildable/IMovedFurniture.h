#pragma once

namespace Velmora::Game {

/// What can be done with the furniture that is being moved, besides placing it.
class IMovedFurniture {
public:
    virtual ~IMovedFurniture() = default;
    virtual bool CanCarry() const = 0;
    /// It goes into its box, not into the player's arms.
    virtual bool IsPackable() const = 0;
    /// There is an old place to return to.
    virtual bool HasLastPosition() const = 0;
};

}  // namespace Velmora::Game
