/*
 * Declares a place for one item and the event that reports its changes. Containers subscribe to
 * onChanged; the slot itself subscribes to its item, and the two private handlers pass the item's
 * events on with the matching change type.
 */
#pragma once

#include <memory>

#include "engine/core/Event.h"
#include "engine/storage/Record.h"

namespace Trekmont::InventorySystem {

class Item;

enum class ItemSlotChangeType : int { ItemChanged, StackChanged, PropertyChanged };

class ItemSlot;
using ItemSlotChangedCallback = Engine::Event<ItemSlot&, ItemSlotChangeType>;

/// Room for one item, or for one stack.
class ItemSlot : public Engine::Object, public Engine::Record {
public:
    ItemSlotChangedCallback onChanged;

    bool HasItem() const { return m_Item != nullptr; }
    // Refers to the member itself, so copy the pointer if it must outlast a SetItem.
    const std::shared_ptr<InventorySystem::Item>& Item() const { return m_Item; }
    /// None empties the slot.
    void SetItem(std::shared_ptr<InventorySystem::Item> item);
    /// Both return how many it was.
    int RemoveFromStack(int amount);
    int AddToStack(int amount);

    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override;

private:
    void Listen();
    void OnPropertyChanged() { onChanged(*this, ItemSlotChangeType::PropertyChanged); }
    void OnStackChanged() { onChanged(*this, ItemSlotChangeType::StackChanged); }

    std::shared_ptr<InventorySystem::Item> m_Item;
};

}  // namespace Trekmont::InventorySystem
