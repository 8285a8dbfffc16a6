#pragma once

#include <memory>

#include "framework/Inventory/ItemReferences.h"

namespace Trekmont::InventorySystem {

class Item;

enum class ItemGenerationMethod : int { Specific = 0, Random = 1, RandomFromCategory = 2 };

/// Makes items as an author wants them: a certain one, or a surprise.
struct ItemGenerator {
    ItemGenerationMethod Method = ItemGenerationMethod::Specific;
    ItemReference SpecificItem;
    int MinCount = 1;
    int MaxCount = 1;
    ItemCategoryReference Category;

    /// None from an empty category.
    const ItemInfo* GetItemInfo() const;
    /// None when the count comes out as 0.
    std::shared_ptr<Item> GenerateItem() const;

private:
    std::shared_ptr<Item> CreateItem(const ItemInfo& itemInfo) const;
};

}  // namespace Trekmont::InventorySystem
