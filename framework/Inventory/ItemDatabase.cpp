/*
 * Answers lookups of items, categories and properties from one shared database, by id, name or
 * index. GenerateDictionaries prepares it: items are copied from their categories into one list
 * behind NullItem, then indexed by id. The static getters go through Get, which falls back to an
 * empty database when there is no instance. Item lookups by id or name turn a miss into NullItem,
 * but only while an instance exists.
 */
#include "framework/Inventory/ItemDatabase.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"

namespace Trekmont {

using InventorySystem::ItemCategory;
using InventorySystem::ItemInfo;
using InventorySystem::ItemPropertyDefinition;

const ItemInfo ItemDatabase::NullItem{NullId, "Empty"};

// Without an instance, each call logs the error and returns the same empty database, so callers
// can go on without a check of their own.
const ItemDatabase& ItemDatabase::Get() {
    if (Instance) return *Instance;
    static const ItemDatabase none;
    Engine::Log::Error("No item database asset found in the Resources folder!");
    return none;
}

// The order matters: items must know their category before they are copied, and the list must be
// complete before it is indexed. Later changes to a category's items don't reach the copies until
// this runs again.
void ItemDatabase::GenerateDictionaries() {
    RefreshItemCategories();
    m_Items = {NullItem};
    for (const auto& category : m_Categories) {
        m_Items.insert(m_Items.end(), category.m_Items.begin(), category.m_Items.end());
    }
    Fill(m_ItemsById, m_Items, &ItemInfo::m_Id);
    Fill(m_PropertiesById, m_ItemProperties, &ItemPropertyDefinition::Id);
}

void ItemDatabase::RefreshItemCategories() {
    for (auto& category : m_Categories) {
        for (auto& item : category.m_Items) item.m_Category = category.m_Name;
    }
}

// A miss gives NullItem, or null when there is no database, so callers have to handle both.
const ItemInfo* ItemDatabase::GetItemById(int id) {
    const auto* item = LookUp(Get().m_ItemsById, id);
    return item || !Instance ? item : &NullItem;
}
const ItemInfo* ItemDatabase::GetItemByName(const std::string& name) {
    const auto* item = Find(Get().m_Items, name, &ItemInfo::m_Name);
    return item || !Instance ? item : &NullItem;
}
// The index just past the end also gives NullItem: with 6 entries that is index 6. An empty list
// is left to AtIndex.
const ItemInfo* ItemDatabase::GetItemAtIndex(int index) {
    const auto& items = Get().m_Items;
    return !items.empty() && index == static_cast<int>(items.size()) ? &NullItem : AtIndex(items, index);
}
int ItemDatabase::GetIndexOfItem(int itemId) { return IndexOf(Get().m_Items, itemId, &ItemInfo::m_Id); }
// Leaves out the NullItem entry, so 6 entries count as 5; the max keeps an empty database at 0.
// Valid indices therefore run up to and including this count.
int ItemDatabase::GetItemCount() { return std::max(0, static_cast<int>(Get().m_Items.size()) - 1); }
const std::vector<ItemInfo>& ItemDatabase::GetAllItems() { return Get().m_Items; }

// Filters a copy; the shared list stays whole.
std::vector<ItemInfo> ItemDatabase::GetAllItemsWithTag(const std::string& tag) {
    auto items = Get().m_Items;
    std::erase_if(items, [&](const auto& item) { return !item.CompareTag(tag); });
    return items;
}
std::vector<std::string> ItemDatabase::GetItemNames() { return NamesOf(Get().m_Items, &ItemInfo::m_Name); }
// An item "Apple" in "Food" becomes "Food/Apple"; one without a category keeps its bare name.
std::vector<std::string> ItemDatabase::GetItemNamesFullPath() {
    return NamesOf(Get().m_Items, [](const ItemInfo& item) {
        return item.m_Category.empty() ? item.m_Name : item.m_Category + "/" + item.m_Name;
    });
}

const std::vector<ItemCategory>& ItemDatabase::GetAllCategories() { return Get().m_Categories; }
const ItemCategory* ItemDatabase::GetCategoryByName(const std::string& name) {
    return Find(Get().m_Categories, name, &ItemCategory::m_Name);
}
const ItemCategory* ItemDatabase::GetRandomCategory() {
    const auto& all = Get().m_Categories;
    return AtIndex(all, Engine::Random::Range(0, static_cast<int>(all.size())));
}
// Draws from the category's own list, not from the combined one, so the NullItem put in front
// there takes no part. An unknown category gives null.
const ItemInfo* ItemDatabase::GetRandomItemFromCategory(const std::string& categoryName) {
    const auto* category = GetCategoryByName(categoryName);
    if (!category) return nullptr;
    return AtIndex(category->m_Items, Engine::Random::Range(0, static_cast<int>(category->m_Items.size())));
}
std::vector<std::string> ItemDatabase::GetCategoryNames() { return NamesOf(Get().m_Categories, &ItemCategory::m_Name); }

const std::vector<ItemPropertyDefinition>& ItemDatabase::GetAllProperties() { return Get().m_ItemProperties; }
// Properties have no counterpart to NullItem; the result of the lookup is returned as it is.
const ItemPropertyDefinition* ItemDatabase::GetPropertyById(int id) { return LookUp(Get().m_PropertiesById, id); }
const ItemPropertyDefinition* ItemDatabase::GetPropertyByName(const std::string& name) {
    return Find(Get().m_ItemProperties, name, &ItemPropertyDefinition::Name);
}
const ItemPropertyDefinition* ItemDatabase::GetPropertyAtIndex(int index) {
    return AtIndex(Get().m_ItemProperties, index);
}
int ItemDatabase::GetIndexOfProperty(int propertyId) {
    return IndexOf(Get().m_ItemProperties, propertyId, &ItemPropertyDefinition::Id);
}
std::vector<std::string> ItemDatabase::GetPropertyNames() {
    return NamesOf(Get().m_ItemProperties, &ItemPropertyDefinition::Name);
}

// Untagged is put in front of a copy, so the stored tags don't gain an entry with each call.
std::vector<std::string> ItemDatabase::GetAllTags() {
    auto tags = Get().m_ItemTags;
    tags.insert(tags.begin(), Untagged);
    return tags;
}

}  // namespace Trekmont
