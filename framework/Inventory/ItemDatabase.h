#pragma once

#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/ItemPropertyDefinition.h"
#include "framework/Utilities/AssetDatabase.h"

namespace Trekmont {

/// All kinds of items. For an unknown one there is the null item, which is named "Empty".
class ItemDatabase : public AssetDatabase<ItemDatabase> {
public:
    using ItemInfo = InventorySystem::ItemInfo;
    using ItemCategory = InventorySystem::ItemCategory;
    using ItemPropertyDefinition = InventorySystem::ItemPropertyDefinition;

    static constexpr const char* Untagged = "Untagged";
    static constexpr int NullId = -100;  // of the null item; valid even before that is built
    static const ItemInfo NullItem;

    std::vector<ItemCategory> m_Categories;
    std::vector<ItemPropertyDefinition> m_ItemProperties;
    std::vector<std::string> m_ItemTags;

    static const ItemInfo* GetItemById(int id);
    static const ItemInfo* GetItemByName(const std::string& name);
    /// The same, and whether there is an answer: the null item is one.
    static bool TryGetItemById(int id, const ItemInfo*& item) { return (item = GetItemById(id)) != nullptr; }
    static bool TryGetItemByName(const std::string& name, const ItemInfo*& item) {
        return (item = GetItemByName(name)) != nullptr;
    }
    /// Counts the null item as the first one, and again behind the last.
    static const ItemInfo* GetItemAtIndex(int index);
    static int GetIndexOfItem(int itemId);
    /// Without the null item.
    static int GetItemCount();
    /// The null item first.
    static const std::vector<ItemInfo>& GetAllItems();
    static std::vector<ItemInfo> GetAllItemsWithTag(const std::string& tag);
    static std::vector<std::string> GetItemNames();
    /// "Food/Apple".
    static std::vector<std::string> GetItemNamesFullPath();

    static const std::vector<ItemCategory>& GetAllCategories();
    static const ItemCategory* GetCategoryByName(const std::string& name);
    static const ItemCategory* GetRandomCategory();
    static const ItemInfo* GetRandomItemFromCategory(const std::string& categoryName);
    static std::vector<std::string> GetCategoryNames();

    static const std::vector<ItemPropertyDefinition>& GetAllProperties();
    static const ItemPropertyDefinition* GetPropertyById(int id);
    static const ItemPropertyDefinition* GetPropertyByName(const std::string& name);
    static const ItemPropertyDefinition* GetPropertyAtIndex(int index);
    static int GetIndexOfProperty(int propertyId);
    static std::vector<std::string> GetPropertyNames();

    static std::vector<std::string> GetAllTags();

    /// Each item knows the name of its category.
    void RefreshItemCategories();

private:
    void GenerateDictionaries() override;
    /// An empty one, with an error in the log, when none is initialised.
    static const ItemDatabase& Get();

    std::vector<ItemInfo> m_Items;
    Dictionary<int, ItemInfo> m_ItemsById;
    Dictionary<int, ItemPropertyDefinition> m_PropertiesById;
};

}  // namespace Trekmont
