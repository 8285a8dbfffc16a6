/*
 * Small values that point at things in ItemDatabase by key instead of by pointer. Items and
 * properties are held by id, categories and tags by name. Each lookup asks the database anew, so
 * its result can be null and has to be checked.
 */
#pragma once

#include <string>

#include "framework/Inventory/ItemDatabase.h"
#include "framework/Utilities/AssetReference.h"

namespace Trekmont {

struct ItemReference : AssetReference<int> {
    using AssetReference::AssetReference;
    // The name is looked up once, here, and only the id is kept.
    explicit ItemReference(const std::string& name) : ItemReference(IdOf(ItemDatabase::GetItemByName(name))) {}
    const InventorySystem::ItemInfo* GetItem() const { return ItemDatabase::GetItemById(m_Value); }
    std::string ToString() const {
        const auto* item = GetItem();
        return item ? item->m_Name : "";
    }

private:
    // An unanswered name becomes the null item's id, not 0.
    static int IdOf(const InventorySystem::ItemInfo* item) { return item ? item->m_Id : ItemDatabase::NullItem.m_Id; }
};

struct ItemPropertyReference : AssetReference<int> {
    using AssetReference::AssetReference;
    explicit ItemPropertyReference(const std::string& name) : ItemPropertyReference(IdOf(name)) {}
    const InventorySystem::ItemPropertyDefinition* GetProperty() const {
        return ItemDatabase::GetPropertyById(m_Value);
    }
    std::string ToString() const {
        const auto* property = GetProperty();
        return property ? property->Name : "";
    }

private:
    static int IdOf(const std::string& name) {
        const auto* property = ItemDatabase::GetPropertyByName(name);
        // For properties, 0 stands for a name that was not found.
        return property ? property->Id : 0;
    }
};

struct ItemCategoryReference : AssetReference<std::string> {
    using AssetReference::AssetReference;
    const InventorySystem::ItemCategory* GetItemCategory() const { return ItemDatabase::GetCategoryByName(m_Value); }
    const std::string& ToString() const { return m_Value; }
};

// Tags are plain strings, so there is nothing to look up.
struct ItemTagReference : AssetReference<std::string> {
    using AssetReference::AssetReference;
    const std::string& ToString() const { return m_Value; }
};

}  // namespace Trekmont
