#pragma once

#include <string>

#include "framework/Inventory/Items/ItemPropertyType.h"

namespace Trekmont::InventorySystem {

/// A value that single items can have, such as their wear.
struct ItemPropertyDefinition {
    int Id = 0;
    std::string Name;
    ItemPropertyType Type = ItemPropertyType::Float;
};

}  // namespace Trekmont::InventorySystem
