#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/storage/Record.h"
#include "framework/Inventory/Containers/ItemContainerFlags.h"
#include "framework/Inventory/Containers/ItemSlot.h"

namespace Trekmont::InventorySystem {

class ItemProperty;
struct ItemInfo;

/// A row of slots that takes certain items up to a certain weight: a backpack, a belt, a crate. Whether an item fits is
/// decided by AllowItem alone.
class ItemContainer : public Engine::Object, public Engine::Record {
public:
    /// Not for property changes; the slots report those.
    ItemSlotChangedCallback onContainerChanged;
    bool CanAddItems = true;
    bool CanRemoveItems = true;  // for the screens

    ItemContainer() = default;
    ItemContainer(std::string name, int maxWeight, int size, ItemContainerFlags flag,
                  std::vector<std::string> validCategories = {}, std::vector<int> requiredProperties = {},
                  const std::string& requiredTag = "");

    const std::string& Name() const { return m_Name; }
    int MaxWeight() const { return m_MaxWeight; }
    float Weight() const;
    ItemContainerFlags Flag() const { return m_Flag; }
    const std::vector<std::shared_ptr<ItemSlot>>& Slots() const { return m_Slots; }
    int Count() const { return static_cast<int>(m_Slots.size()); }
    ItemSlot& operator[](int index) const { return *m_Slots.at(static_cast<std::size_t>(index)); }
    /// -1 for a slot of another container.
    int GetSlotIndex(const ItemSlot& slot) const;

    bool AllowsItem(const Item& item, bool ignoreWeight = false) const;

    /// Takes what fits and returns how many that was. A stack keeps the rest; a single thing is moved as it is.
    int AddItem(const std::shared_ptr<Item>& item);
    /// All of them or none. Without `customProperties` they are as new.
    int AddItem(int id, int amount, const std::vector<std::shared_ptr<ItemProperty>>& customProperties = {});
    int AddItem(const std::string& name, int amount,
                const std::vector<std::shared_ptr<ItemProperty>>& customProperties = {});
    /// Takes the item out of a slot of `slotParent`. When no slot is free, the first one swaps its own for it.
    bool AddOrSwap(const ItemContainer& slotParent, ItemSlot& slot);

    /// Returns how many were removed.
    int RemoveItem(int id, int amount);
    int RemoveItem(const std::string& name, int amount);
    bool RemoveItem(const Item& item);
    bool RemovePetFood(int amount);

    /// Empties it.
    std::vector<std::shared_ptr<Item>> TakeOut();
    /// Takes over the contents of the other one, each thing in the same place. Things without a place here stay there.
    void Refill(ItemContainer& other);

    bool ContainsItem(const Item& item) const { return SlotOf(item) != nullptr; }
    int GetItemCount(int id) const;
    int GetItemCount(const std::string& name) const;

    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override;

private:
    /// How many of `count` such items may come in.
    int AllowItem(const ItemInfo& itemInfo, int count, bool ignoreWeight) const;
    bool Admits(const ItemInfo& itemInfo) const;
    /// Whether the item may come in exchange for the other one.
    bool AllowsFor(const Item& item, const Item& leaving) const;
    int Fill(const ItemInfo& itemInfo, int amount, const std::vector<std::shared_ptr<ItemProperty>>& properties);
    ItemSlot* SlotOf(const Item& item) const;
    ItemSlot* FreeSlot() const;
    void ListenToSlots();

    std::string m_Name;
    int m_MaxWeight = 0;
    ItemContainerFlags m_Flag = ItemContainerFlags::Nothing;
    std::vector<std::shared_ptr<ItemSlot>> m_Slots;
    std::vector<std::string> m_ValidCategories;  // none: all
    std::vector<int> m_RequiredProperties;
    std::string m_RequiredTag;
};

}  // namespace Trekmont::InventorySystem
