#pragma once

namespace Trekmont::InventorySystem {

/// What a container is for. As a filter: the kinds that are wanted.
enum class ItemContainerFlags : int {
    Nothing = 0,
    Storage = 1,
    Equipment = 2,
    Holster = 4,
    External = 8,
    Everything = 15
};

constexpr ItemContainerFlags operator|(ItemContainerFlags a, ItemContainerFlags b) {
    return static_cast<ItemContainerFlags>(static_cast<int>(a) | static_cast<int>(b));
}

/// Whether a container of kind `flag` passes the filter. One for nothing in particular passes each.
constexpr bool Has(ItemContainerFlags filter, ItemContainerFlags flag) {
    return flag == ItemContainerFlags::Everything || (static_cast<int>(flag) & ~static_cast<int>(filter)) == 0;
}

}  // namespace Trekmont::InventorySystem
