#include "framework/Inventory/ItemDatabase.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"

namespace Trekmont {

using InventorySystem::ItemCategory;
using InventorySystem::ItemInfo;

const ItemInfo ItemDatabase::NullItem{NullId, "Empty"};

const ItemDatabase& ItemDatabase::Get() {
    if (Instance) return *Instance;
    static const ItemDatabase none;
    Engine::Log::Error("No item database asset found in the Resources folder!");
    return none;
}

void ItemDatabase::GenerateDictionaries() {
    m_Items = {NullItem};
    for (auto& category : m_Categories) {
        for (auto& item : category.m_Items) {
            item.m_Category = category.m_Name;
            m_Items.push_back(item);
        }
    }
}

const ItemInfo* ItemDatabase::GetItemById(int id) {
    const auto* item = Find(Get().m_Items, id, &ItemInfo::m_Id);
    return item || !Instance ? item : &NullItem;
}
const ItemInfo* ItemDatabase::GetItemByName(const std::string& name) {
    const auto* item = Find(Get().m_Items, name, &ItemInfo::m_Name);
    return item || !Instance ? item : &NullItem;
}
const std::vector<ItemInfo>& ItemDatabase::GetAllItems() { return Get().m_Items; }

const ItemCategory* ItemDatabase::GetCategoryByName(const std::string& name) {
    return Find(Get().m_Categories, name, &ItemCategory::m_Name);
}
const ItemInfo* ItemDatabase::GetRandomItemFromCategory(const std::string& categoryName) {
    const auto* category = GetCategoryByName(categoryName);
    if (!category) return nullptr;
    return AtIndex(category->m_Items, Engine::Random::Range(0, static_cast<int>(category->m_Items.size())));
}
}  // namespace Trekmont
