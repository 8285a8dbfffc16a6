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

/// Whether a container of kind `flag` passes these as a filter. One for nothing in particular passes every filter.
constexpr bool Has(ItemContainerFlags thisFlags, ItemContainerFlags flag) {
    return flag == ItemContainerFlags::Everything || (static_cast<int>(flag) & ~static_cast<int>(thisFlags)) == 0;
}

}  // namespace Trekmont::InventorySystem
