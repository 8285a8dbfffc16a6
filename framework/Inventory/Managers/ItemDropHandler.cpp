/*
 * Moves items from the character into the world, at once or after a delay. DropItem takes the item
 * out of the containers and either drops it or puts it on a waiting list, which OnFrame works off
 * as the times come. That list is what gets saved.
 */
#include "framework/Inventory/Managers/ItemDropHandler.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/IInventory.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"

namespace Trekmont::InventorySystem {

void ItemDropHandler::DropItem(const std::shared_ptr<Item>& itemToDrop, float dropDelay) {
    if (!itemToDrop || !TemplateFor(*itemToDrop)) return;  // it would be lost
    if (auto* inventory = Character()->Inventory()) inventory->RemoveItem(*itemToDrop, ItemContainerFlags::Everything);
    if (dropDelay > 0.01f) leaving.push_back({itemToDrop, Engine::Time::Now() + dropDelay});
    else Drop(itemToDrop);
}

void ItemDropHandler::DropItem(ItemSlot& itemSlot, float dropDelay) {
    const auto item = itemSlot.Item();
    // Checked before the slot is emptied: the other DropItem would turn the item away, and by then
    // the slot would no longer hold it.
    if (!item || !TemplateFor(*item)) return;
    itemSlot.SetItem(nullptr);
    DropItem(item, dropDelay);
}

const Engine::Template* ItemDropHandler::TemplateFor(const Item& item) const {
    const auto& own = item.Info().m_Pickup;
    // An item's own pickup stands for a single piece; a stack of 5 takes the sack.
    return own && item.CurrentStackSize() == 1 ? own.Get() : m_SackTemplate.Get();
}

void ItemDropHandler::OnFrame() {
    // Items still waiting move to the front, the due ones behind them, both in their old order.
    const auto due = std::ranges::stable_partition(
        leaving, [now = Engine::Time::Now()](const Leaving& next) { return next.time > now; });
    // Copied out and erased first, so that a drop that adds to the list can't upset the loop.
    const std::vector<Leaving> falling(due.begin(), due.end());
    leaving.erase(due.begin(), due.end());
    for (const auto& next : falling) Drop(next.item);
}

Engine::ValueList ItemDropHandler::SaveMembers() {
    Engine::ValueList items;
    for (const auto& next : leaving) items.push_back(std::static_pointer_cast<Engine::Record>(next.item));
    return {items};
}

void ItemDropHandler::LoadMembers(const Engine::ValueList& members) {
    for (const auto& saved : members.at(0).As<Engine::ValueList>()) {
        // Time 0 is already past, so the item falls on the next frame.
        if (auto item = saved.AsRecord<Item>()) leaving.push_back({std::move(item), 0});
    }
}

void ItemDropHandler::Drop(const std::shared_ptr<Item>& item) const {
    auto* object = DropObject(m_ItemDropSettings, TemplateFor(*item), DropHeightMod());
    if (auto* pickup = object ? object->Get<ItemPickup>() : nullptr) pickup->LinkWithItem(item);
}

}  // namespace Trekmont::InventorySystem
