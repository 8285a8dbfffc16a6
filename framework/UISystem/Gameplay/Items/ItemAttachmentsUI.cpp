/*
 * Keeps a one-slot container for each attachment place and mirrors it with an item property that
 * holds the attached part's id. Show goes from property to container when another item is
 * inspected; OnSlotChanged goes from container to property when the player moves a part. Attach
 * writes the property straight away, so it also works for an item that isn't inspected. The ids
 * are compared before a container is filled, so the two directions don't chase each other.
 */
#include "framework/UISystem/Gameplay/Items/ItemAttachmentsUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/GiveOrDrop.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Inventory/Items/ItemProperty.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

using InventorySystem::Item;
using InventorySystem::ItemContainer;
using InventorySystem::ItemContainerFlags;

namespace {

int IdIn(const ItemContainer& place) {
    return place[0].HasItem() ? place[0].Item()->Id() : ItemDatabase::NullItem.m_Id;
}

Engine::Wording NamesOf(const std::string& tag) {
    Engine::Wording names;
    for (const auto& item : ItemDatabase::GetAllItemsWithTag(tag))
        names = names.IsEmpty() ? item.DisplayName() : names + ", " + item.DisplayName();
    return names;
}

}  // namespace

void ItemAttachmentsUI::OnAttachment() {
    constexpr int AnyWeight = 1000;
    for (auto& slot : m_AttachmentSlots) {
        slot.Place = std::make_shared<ItemContainer>("Attachment", AnyWeight, 1, ItemContainerFlags::External,
                                                     std::vector<std::string>(), std::vector<int>(), slot.Tag);
        slot.SlotUI->LinkToSlot(slot.Place->Slots()[0], slot.Place);
        slot.SlotUI->m_Hint = {"General1", "Fits here", {NamesOf(slot.Tag)}};
        // The callback holds a reference into m_AttachmentSlots, so that vector must not grow or
        // shrink afterwards.
        slot.Place->onContainerChanged.Add(this, [this, &slot](auto&&...) { OnSlotChanged(slot); });
        Show(slot);
    }
}

InventorySystem::ItemProperty* ItemAttachmentsUI::PropertyOf(const PropertySlot& slot) const {
    return m_InspectedItem ? m_InspectedItem->GetProperty(slot.Property) : nullptr;
}

void ItemAttachmentsUI::UpdatePropertySlots(ItemSlotUI* slot) {
    m_InspectedItem = slot ? slot->ShownItem() : nullptr;
    for (const auto& place : m_AttachmentSlots) Show(place);
}

bool ItemAttachmentsUI::Attach(const Item& holder, Item& part) const {
    const auto free = std::ranges::find_if(m_AttachmentSlots, [&](const PropertySlot& slot) {
        const auto* property = holder.GetProperty(slot.Property);
        return property && property->ItemId() == ItemDatabase::NullItem.m_Id && slot.Place->AllowsItem(part);
    });
    if (free == m_AttachmentSlots.end()) return false;
    // Only one part is used up: of a stack of 3, 2 are left in `part`, and a single one ends at 0.
    // Placing the rest is up to the caller.
    holder.GetProperty(free->Property)->SetItemId(part.Id());
    part.SetCurrentStackSize(part.CurrentStackSize() - 1);
    if (&holder == m_InspectedItem.get()) Show(*free);
    return true;
}

void ItemAttachmentsUI::Show(const PropertySlot& slot) const {
    const auto* property = PropertyOf(slot);
    slot.SlotUI->Owner().SetActive(property != nullptr);
    const int attached = property ? property->ItemId() : ItemDatabase::NullItem.m_Id;
    // Place is null until OnAttachment has run.
    if (!slot.Place || attached == IdIn(*slot.Place)) return;
    const bool none = attached == ItemDatabase::NullItem.m_Id;
    (*slot.Place)[0].SetItem(none ? nullptr : std::make_shared<Item>(*ItemDatabase::GetItemById(attached), 1));
}

void ItemAttachmentsUI::OnSlotChanged(const PropertySlot& slot) const {
    auto& place = (*slot.Place)[0];
    const auto item = place.Item();
    auto* property = PropertyOf(slot);
    // With an empty place this notes the null item, which marks it as free for Attach.
    if (property) property->SetItemId(IdIn(*slot.Place));
    if (!item) return;
    if (!property) {  // it was being dragged when its rifle was laid away
        place.SetItem(nullptr);
        GiveOrDrop(*Player(), item);
        return;
    }
    // One part stays and the rest goes back to the player: of 5, 4 are removed. If the removal
    // reports a change again, the nested call finds a rest of 0 and stops.
    const int rest = item->CurrentStackSize() - 1;
    if (rest <= 0) return;
    place.RemoveFromStack(rest);
    GiveOrDrop(*Player(), item->Id(), rest);
}

}  // namespace Trekmont::UISystem
