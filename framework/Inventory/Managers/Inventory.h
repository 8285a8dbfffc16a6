/*
 * Holds a character's items, spread over containers that are picked by flag or name, and saves
 * them. Containers are shared by pointer, and a listener on their slots turns a change into the
 * inventory's own event.
 */
#pragma once

#include "framework/Inventory/Containers/ContainerGenerator.h"
#include "framework/Inventory/IInventory.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont::InventorySystem {

class Inventory : public CharacterBehaviour, public IInventory, public ISaveableComponent {
public:
    using ItemContainer = InventorySystem::ItemContainer;

    // Recipes for the containers the character begins with; their names also decide on loading
    // which saved contents go where.
    std::vector<ContainerGenerator> m_StartupContainers;

    // Not const, because the first call generates the start-up containers.
    const std::vector<std::shared_ptr<ItemContainer>>& Containers() override;
    void AddContainer(const std::shared_ptr<ItemContainer>& itemContainer, bool add) override;
    std::shared_ptr<ItemContainer> GetContainerWithName(const std::string& name) override;
    std::shared_ptr<ItemContainer> GetContainerWithFlags(ItemContainerFlags flags) override;

    int AddItem(const std::shared_ptr<Item>& item, ItemContainerFlags flags) override;
    int AddItems(int itemId, int amountToAdd, ItemContainerFlags flags) override;
    bool AddOrSwap(const ItemContainer& slotParent, ItemSlot& slot, ItemContainerFlags flags) override;

    bool RemoveItem(const Item& item, ItemContainerFlags flags) override;
    int RemoveItems(int itemId, int amountToRemove, ItemContainerFlags flags) override;
    bool HasMaterials(const CraftRequirementList& materials) override;
    bool TakeMaterials(const CraftRequirementList& materials) override;
    bool RemoveOnePetFoodItem() override;

    int GetItemCount(int itemId, ItemContainerFlags flags) override;
    bool ContainsItem(const Item& item, ItemContainerFlags flags) override;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    std::vector<std::shared_ptr<ItemContainer>> With(ItemContainerFlags flags);
    void Listen(const ItemContainer& container, bool listen);
    void OnSlotChanged(ItemSlot& slot, ItemSlotChangeType change) { onInventoryChanged(slot, change); }

    // Read it through Containers, as it is empty until that has run once.
    std::vector<std::shared_ptr<ItemContainer>> m_Containers;
    // True as soon as the start-up containers begin to be generated; while it is false, saving
    // writes just an empty value.
    bool made = false;
};

}  // namespace Trekmont::InventorySystem
