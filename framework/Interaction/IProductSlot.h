#pragma once

namespace Velmora::Game {

/// A place on a display that takes products of one kind.
class IProductSlot {
public:
    virtual ~IProductSlot() = default;
    virtual bool HasRoom() const = 0;
};

}  // namespace Velmora::Game
