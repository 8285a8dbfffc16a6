#pragma once

#include <string>

#include "engine/core/Math.h"
#include "framework/Inventory/Items/ItemPropertyType.h"

namespace Trekmont::InventorySystem {

/// A property that all items of a kind have, and the value that a new one starts with.
struct ItemPropertyInfo {
    std::string m_Name;
    int m_Id = 0;  // of the property's definition
    ItemPropertyType m_Type = ItemPropertyType::Float;
    float m_FixedValue = 0;
    bool m_UseRandomValue = false;
    Engine::Vec2 m_RandomValueRange{0};

    /// Draws anew each time.
    float GetAsFloat() const;
    int GetAsInteger() const { return static_cast<int>(GetAsFloat()); }
    bool GetAsBoolean() const { return GetAsInteger() > 0; }
};

}  // namespace Trekmont::InventorySystem
