#pragma once

namespace Velmora::Game {

/// What can be done with the furniture that is being moved, besides placing it.
class IMovedFurniture {
public:
    virtual ~IMovedFurniture() = default;
    virtual bool CanCarry() const = 0;
    /// It goes back into its box instead of into the player's arms.
    virtual bool IsPackable() const = 0;
    /// It has a place to go back to.
    virtual bool HasLastPosition() const = 0;
};

}  // namespace Velmora::Game
