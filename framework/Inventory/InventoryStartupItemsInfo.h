#pragma once

#include <string>
#include <vector>

#include "framework/Inventory/Items/ItemGenerator.h"

namespace Trekmont {
class IInventory;
}

namespace Trekmont::InventorySystem {

/// What somebody has with him from the start.
struct InventoryStartupItemsInfo {
    struct ItemContainerStartupItems {
        std::string Name;  // the container's
        std::vector<ItemGenerator> StartupItems;
    };
    std::vector<ItemContainerStartupItems> m_ItemContainersStartupItems;

    /// Leaves out what doesn't fit, and containers that aren't there.
    void AddItemsToInventory(IInventory& inventory) const;
};

}  // namespace Trekmont::InventorySystem
