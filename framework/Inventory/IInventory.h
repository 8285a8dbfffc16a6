#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "framework/Inventory/Containers/ItemContainerFlags.h"
#include "framework/Inventory/Crafting/CraftRequirement.h"
#include "framework/_Core/ICharacterModule.h"

namespace Trekmont {

namespace InventorySystem {
class Item;
class ItemContainer;
class ItemSlot;
enum class ItemSlotChangeType : int;
}  // namespace InventorySystem

/// What the character carries, in containers of several kinds. The flags say which kinds are meant.
class IInventory : public virtual ICharacterModule {
public:
    using Item = InventorySystem::Item;
    using ItemContainer = InventorySystem::ItemContainer;
    using ItemContainerFlags = InventorySystem::ItemContainerFlags;
    using ItemSlot = InventorySystem::ItemSlot;

    /// Every change of every slot.
    Engine::Event<ItemSlot&, InventorySystem::ItemSlotChangeType> onInventoryChanged;

    virtual const std::vector<std::shared_ptr<ItemContainer>>& Containers() = 0;
    /// Adds the container, or takes it away.
    virtual void AddContainer(const std::shared_ptr<ItemContainer>& itemContainer, bool add) = 0;
    virtual std::shared_ptr<ItemContainer> GetContainerWithName(const std::string& name) = 0;
    virtual std::shared_ptr<ItemContainer> GetContainerWithFlags(ItemContainerFlags flags) = 0;
    bool HasContainerWithFlags(ItemContainerFlags flags) { return GetContainerWithFlags(flags) != nullptr; }

    /// Spreads a stack over all containers that take some of it; returns how many found room.
    virtual int AddItem(const std::shared_ptr<Item>& item, ItemContainerFlags flags) = 0;
    /// The first container takes them all, or none is added.
    virtual int AddItems(int itemId, int amountToAdd, ItemContainerFlags flags) = 0;
    virtual bool AddOrSwap(const ItemContainer& slotParent, ItemSlot& slot, ItemContainerFlags flags) = 0;

    virtual bool RemoveItem(const Item& item, ItemContainerFlags flags) = 0;
    /// From the first container only.
    virtual int RemoveItems(int itemId, int amountToRemove, ItemContainerFlags flags) = 0;
    virtual bool HasMaterials(const InventorySystem::CraftRequirementList& materials) = 0;
    /// Takes everything on the list out of all storage, or nothing when something is missing.
    virtual bool TakeMaterials(const InventorySystem::CraftRequirementList& materials) = 0;
    virtual bool RemoveOnePetFoodItem() = 0;

    virtual int GetItemCount(int itemId, ItemContainerFlags flags) = 0;
    virtual bool ContainsItem(const Item& item, ItemContainerFlags flags) = 0;

    // The same by name.
    int AddItems(const std::string& itemName, int amountToAdd, ItemContainerFlags flags);
    int RemoveItems(const std::string& itemName, int amountToRemove, ItemContainerFlags flags);
    int GetItemCount(const std::string& itemName, ItemContainerFlags flags);
};

}  // namespace Trekmont
