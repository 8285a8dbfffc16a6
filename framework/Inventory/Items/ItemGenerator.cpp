/*
 * Picks a kind of item by the chosen method, then draws a count and builds the item; either step
 * can end in null.
 */
#include "framework/Inventory/Items/ItemGenerator.h"

#include "engine/core/Random.h"
#include "framework/Inventory/Items/Item.h"

namespace Trekmont::InventorySystem {

const ItemInfo* ItemGenerator::GetItemInfo() const {
    switch (Method) {
        case ItemGenerationMethod::Specific: return SpecificItem.GetItem();
        case ItemGenerationMethod::Random: {
            const auto* category = ItemDatabase::GetRandomCategory();
            // The category is drawn first, then an item within it.
            return category ? ItemDatabase::GetRandomItemFromCategory(category->m_Name) : nullptr;
        }
        case ItemGenerationMethod::RandomFromCategory: return ItemDatabase::GetRandomItemFromCategory(Category.m_Value);
    }
    // Reached only when Method holds a number outside the enum.
    return nullptr;
}

std::shared_ptr<Item> ItemGenerator::GenerateItem() const {
    const auto* info = GetItemInfo();
    return info ? CreateItem(*info) : nullptr;
}

std::shared_ptr<Item> ItemGenerator::CreateItem(const ItemInfo& itemInfo) const {
    // Both ends can come up: 1 and 3 give 1, 2 or 3.
    const int count = Engine::Random::RangeInclusive(MinCount, MaxCount);
    // Checked here because Item would raise a count of 0 to 1.
    return count != 0 ? std::make_shared<Item>(itemInfo, count) : nullptr;
}

}  // namespace Trekmont::InventorySystem
