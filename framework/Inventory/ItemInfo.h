#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/core/Ref.h"
#include "engine/text/Wording.h"
#include "framework/Inventory/Crafting/CraftingSettings.h"
#include "framework/Inventory/Items/ItemPropertyInfo.h"

namespace Engine {
class Template;
}

namespace Trekmont::InventorySystem {

/// What all items of one kind have in common.
struct ItemInfo {
    int m_Id = 0;
    std::string m_Name;
    std::string m_Category;
    std::string m_Tag;
    int m_StackSize = 1;
    float m_Weight = 1;  // of one
    std::string m_Icon;
    std::string m_WornOutIcon;                // may be empty: it looks the same then
    Engine::Colour m_IconColour{1, 1, 1, 1};  // of cloth, whose icons are grey
    std::string m_Description;
    std::string m_LocalizeTableName = "General1";
    ItemPropertyInfoList m_Properties;
    CraftingSettings m_Crafting;
    Engine::Ref<const Engine::Template> m_Pickup;  // lies on the ground; items without one are dropped in a sack
    int m_Rounds = 0;  // the item that a weapon is loaded with; its property "ammo" counts them
    int itemSellPrice = 0;
    int automatID = 0;  // which child of its pickup is shown
    bool petCanEat = false;
    bool cannotBeThrownGround = false;

    ItemInfo() = default;
    ItemInfo(int id, std::string name, std::string category = "", std::string tag = "")
        : m_Id(id), m_Name(std::move(name)), m_Category(std::move(category)), m_Tag(std::move(tag)) {}

    /// How many fit in one slot.
    int StackSize() const { return std::max(1, m_StackSize); }
    /// In the player's language.
    Engine::Wording DisplayName() const { return Text(m_Name); }
    Engine::Wording DisplayDescription() const { return Text(m_Description); }
    bool HasProperty(int id) const {
        return std::ranges::any_of(m_Properties, [id](const auto& property) { return property.m_Id == id; });
    }
    bool CompareTag(const std::string& tag) const { return m_Tag == tag; }

private:
    Engine::Wording Text(const std::string& entry) const {
        return m_LocalizeTableName.empty() || entry.empty() ? Engine::Wording(entry)
                                                            : Engine::Wording(m_LocalizeTableName, entry);
    }
};

struct ItemCategory {
    std::string m_Name;
    std::vector<ItemInfo> m_Items;
};

}  // namespace Trekmont::InventorySystem
