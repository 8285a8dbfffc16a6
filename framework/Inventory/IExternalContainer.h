#pragma once

#include <memory>

namespace Trekmont {

namespace InventorySystem {
class ItemContainer;
}

/// Something in the world that holds items, and is opened beside the player's own.
class IExternalContainer {
public:
    virtual ~IExternalContainer() = default;
    virtual const std::shared_ptr<InventorySystem::ItemContainer>& ItemContainer() const = 0;
};

}  // namespace Trekmont
