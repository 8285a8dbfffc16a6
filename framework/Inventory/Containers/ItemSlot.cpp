/*
 * Holds one item and turns that item's events into onChanged events of the slot. SetItem moves the
 * subscriptions from the old item to the new one, while the stack methods change the count within
 * the limits of the stack. Loading fills m_Item without SetItem, so OnLoaded has to subscribe
 * afterwards.
 */
#include "framework/Inventory/Containers/ItemSlot.h"

#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"

namespace Trekmont::InventorySystem {
namespace {
const bool registered = (Engine::RecordType::Register<ItemSlot>("Trekmont.InventorySystem.ItemSlot"), true);
}  // namespace

// Setting the same item again does nothing and raises no event. Otherwise the old item is
// unsubscribed first, or its later changes would still be reported as this slot's. The event comes
// last, so listeners find the new item in place.
void ItemSlot::SetItem(std::shared_ptr<InventorySystem::Item> item) {
    if (m_Item == item) return;
    if (m_Item) {
        m_Item->onPropertyChanged.Remove(this, &ItemSlot::OnPropertyChanged);
        m_Item->onStackChanged.Remove(this, &ItemSlot::OnStackChanged);
    }
    m_Item = std::move(item);
    Listen();
    onChanged(*this, ItemSlotChangeType::ItemChanged);
}

// Asking for the whole stack or more empties the slot: 8 from a stack of 5 returns 5.
int ItemSlot::RemoveFromStack(int amount) {
    if (!m_Item || amount <= 0) return 0;
    const int stack = m_Item->CurrentStackSize();
    if (amount >= stack) {
        SetItem(nullptr);
        return stack;
    }
    m_Item->SetCurrentStackSize(stack - amount);
    OnStackChanged();  // the item has already reported its new count; this reports the removal
    return amount;
}

// Doesn't check what is being added; the caller must have matched the item to the stack.
int ItemSlot::AddToStack(int amount) {
    if (!m_Item || amount <= 0) return 0;
    const int before = m_Item->CurrentStackSize();
    const int added = std::min(amount, m_Item->Info().StackSize() - before);
    if (added <= 0) return 0;
    m_Item->SetCurrentStackSize(before + added);  // a listener may take them out again at once
    return added;
}

void ItemSlot::Visit(Engine::Fields& fields) { fields("m_Item", m_Item); }
void ItemSlot::OnLoaded() { Listen(); }

void ItemSlot::Listen() {
    if (!m_Item) return;
    m_Item->onPropertyChanged.Add(this, &ItemSlot::OnPropertyChanged);
    m_Item->onStackChanged.Add(this, &ItemSlot::OnStackChanged);
}

}  // namespace Trekmont::InventorySystem
