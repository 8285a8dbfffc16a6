#pragma once

#include <string>
#include <vector>

namespace Trekmont::InventorySystem {

/// What all items of one kind have in common.
struct ItemInfo {
    int m_Id = 0;
    std::string m_Name;
    std::string m_Category;
    std::string m_Tag;

    bool CompareTag(const std::string& tag) const { return m_Tag == tag; }
};

struct ItemCategory {
    std::string m_Name;
    std::vector<ItemInfo> m_Items;
};

/// A value that single items can have, such as their wear.
struct ItemPropertyDefinition {
    int Id = 0;
    std::string Name;
};

}  // namespace Trekmont::InventorySystem
