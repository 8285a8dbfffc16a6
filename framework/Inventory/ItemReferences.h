#pragma once

#include <string>

#include "framework/Inventory/ItemDatabase.h"
#include "framework/Utilities/AssetReference.h"

namespace Trekmont {

struct ItemReference : AssetReference<int> {
    using AssetReference::AssetReference;
    const InventorySystem::ItemInfo* GetItem() const { return ItemDatabase::GetItemById(m_Value); }
};

struct ItemPropertyReference : AssetReference<int> {
    using AssetReference::AssetReference;
};

struct ItemCategoryReference : AssetReference<std::string> {
    using AssetReference::AssetReference;
};

}  // namespace Trekmont
