#pragma once

#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "framework/Inventory/Items/ItemPropertyType.h"

namespace Trekmont::InventorySystem {

/// A property that all items of a kind have, and the value that a new one starts with.
struct ItemPropertyInfo {
    std::string m_Name;
    int m_Id = 0;  // of the property, whichever kind of item has it
    ItemPropertyType m_Type = ItemPropertyType::Float;
    float m_FixedValue = 0;
    bool m_UseRandomValue = false;       // only for numbers
    Engine::Vec2 m_RandomValueRange{0};  // integers stay below the second

    // Each call draws a new value when it is left to chance.
    float GetAsFloat() const { return GetInternalValue(); }
    int GetAsInteger() const { return static_cast<int>(GetInternalValue()); }
    bool GetAsBoolean() const { return GetAsInteger() > 0; }

private:
    float GetInternalValue() const;
};
using ItemPropertyInfoList = std::vector<ItemPropertyInfo>;

}  // namespace Trekmont::InventorySystem
