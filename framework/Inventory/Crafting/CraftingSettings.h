#pragma once

#include <vector>

#include "framework/Inventory/Crafting/CraftRequirement.h"

namespace Trekmont::InventorySystem {

/// What an item is made of, and what comes back when it is taken apart.
struct CraftingSettings {
    bool m_HasBlueprint = false;
    bool m_IsCraftable = false;
    float m_CraftDuration = 0.3f;
    int m_CraftLevel = 0;  // of the stations that can make it
    std::vector<CraftRequirement> m_Blueprint;
    bool m_AllowDismantle = false;
    float m_DismantleEfficiency = 0.75f;  // the share of the blueprint that comes back

    bool IsCraftable() const { return m_HasBlueprint && m_IsCraftable; }
    bool AllowDismantle() const { return m_HasBlueprint && m_AllowDismantle; }
};

}  // namespace Trekmont::InventorySystem
