#pragma once

#include "framework/Inventory/ItemInfo.h"
#include "framework/Utilities/AssetDatabase.h"

namespace Trekmont {

/// All kinds of items. Who asks for an unknown one gets the null item, which is named "Empty".
class ItemDatabase : public AssetDatabase<ItemDatabase> {
public:
    using ItemInfo = InventorySystem::ItemInfo;
    using ItemCategory = InventorySystem::ItemCategory;

    static constexpr const char* Untagged = "Untagged";
    static constexpr int NullId = -100;  // the null item's, also before that is built
    static const ItemInfo NullItem;

    std::vector<ItemCategory> m_Categories;

    static const ItemInfo* GetItemById(int id);
    static const ItemInfo* GetItemByName(const std::string& name);
    /// The null item first.
    static const std::vector<ItemInfo>& GetAllItems();

    static const ItemCategory* GetCategoryByName(const std::string& name);
    static const ItemInfo* GetRandomItemFromCategory(const std::string& categoryName);

private:
    void GenerateDictionaries() override;
    /// An empty one, after a complaint, when none is initialised.
    static const ItemDatabase& Get();

    std::vector<ItemInfo> m_Items;
};

}  // namespace Trekmont
