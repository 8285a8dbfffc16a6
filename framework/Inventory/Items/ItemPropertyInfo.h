#pragma once

#include <string>

#include "framework/Inventory/Items/ItemPropertyType.h"

namespace Trekmont::InventorySystem {

/// A property that all items of a kind have, and the value that a new one starts with.
struct ItemPropertyInfo {
    std::string m_Name;
    int m_Id = 0;  // of the property, whichever kind of item has it
    ItemPropertyType m_Type = ItemPropertyType::Float;
    float m_Value = 0;
};

}  // namespace Trekmont::InventorySystem
