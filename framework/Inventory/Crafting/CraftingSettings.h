#pragma once

#include "framework/Inventory/Crafting/CraftRequirement.h"

namespace Trekmont::InventorySystem {

/// What an item is made of, and what comes back when it is taken apart. Authors fill the fields; crafting uses the
/// getters below, for which nothing is craftable without a blueprint.
struct CraftingSettings {
    bool m_HasBlueprint = false;
    bool m_IsCraftable = false;
    float m_CraftDuration = 0.3f;
    int m_CraftLevel = 0;  // of the stations that can make it
    CraftRequirementList m_Blueprint;
    bool m_AllowDismantle = false;
    float m_DismantleEfficiency = 0.75f;  // the share of the blueprint that comes back

    const CraftRequirementList& Blueprint() const { return m_Blueprint; }
    bool IsCraftable() const { return m_HasBlueprint && m_IsCraftable; }
    float CraftDuration() const { return m_CraftDuration; }
    int CraftLevel() const { return m_CraftLevel; }
    bool AllowDismantle() const { return m_HasBlueprint && m_AllowDismantle; }
    float DismantleEfficiency() const { return m_DismantleEfficiency; }
};

}  // namespace Trekmont::InventorySystem
