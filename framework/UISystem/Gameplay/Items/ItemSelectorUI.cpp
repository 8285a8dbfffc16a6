/*
 * Keeps one slot selected and tells listeners about it. A tap leads either to SelectSlot or, as
 * the second of a pair, to the event for moving the item. SelectSlot also listens to the contents
 * of the chosen slot, so that a change there comes back through OnSlotChanged. The start of an
 * inspection chooses again.
 */
#include "framework/UISystem/Gameplay/Items/ItemSelectorUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/UISystem/PanelUI.h"

namespace Trekmont::UISystem {
namespace {

bool CanBeSeen(const ItemSlotUI& slot) {
    const auto* panel = slot.Owner().GetInParents<PanelUI>();  // what he wears is hidden while he looks into a crate
    return slot.Container() && slot.ShownItem() && (!panel || panel->IsVisible());
}

}  // namespace

void ItemSelectorUI::OnAttachment() {
    auto* bags = GetModule<IInventoryInspectManager>();
    if (bags) bags->onInspectStarted.Add(this, &ItemSelectorUI::SelectAgain);
    m_SelectedSlotChangedCallback(nullptr);
}

/// The last choice, or else the first item, so that the player sees what the buttons are about.
void ItemSelectorUI::SelectAgain() {
    auto* slot = m_SelectedSlot.Get();
    if (!slot || !CanBeSeen(*slot)) {
        const auto slots = Owner().GetAllInChildren<ItemSlotUI>();
        const auto first = std::ranges::find_if(slots, [](const auto* other) { return CanBeSeen(*other); });
        slot = first == slots.end() ? nullptr : *first;
    }
    // Runs even if the choice stays the same, so that the listener moves to whatever ItemSlot the
    // slot is linked to by now.
    SelectSlot(slot);
}

void ItemSelectorUI::OnPointerClick(Engine::PointerEvent& event) {
    constexpr float Twice = 0.4f;
    auto* slot = event.pressed ? event.pressed->GetInParents<ItemSlotUI>() : nullptr;
    if (!slot) return;
    const float now = Engine::Time::UnscaledNow();
    const bool again = slot == tapped && now < tappedAt + Twice;
    tapped = slot;
    // After a double tap the time is set to -1, so that a third tap starts anew: taps at 10.0 and
    // 10.3 make a pair, and one at 10.5 selects again.
    tappedAt = again ? -1 : now;
    if (again) m_AutoMoveItemCallback(*slot);
    else SelectSlot(slot);
}

void ItemSelectorUI::SelectSlot(ItemSlotUI* slot) {
    if (slot && slot->Owner().Get<DisableSlotSelection>()) return;
    // Tapping an empty slot thus clears the choice, while a slot with DisableSlotSelection leaves
    // it alone.
    if (slot && !slot->ShownItem()) slot = nullptr;
    if (m_SelectedSlot) m_SelectedSlot->SetSelected(false);
    // Must come before watched is replaced, or the former slot would go on reporting its changes
    // here.
    if (watched) watched->onChanged.Remove(this, &ItemSelectorUI::OnSlotChanged);
    m_SelectedSlot = slot;
    watched = slot ? slot->Slot() : nullptr;
    if (slot) slot->SetSelected(true);
    if (watched) watched->onChanged.Add(this, &ItemSelectorUI::OnSlotChanged);
    m_SelectedSlotChangedCallback(slot);
}

void ItemSelectorUI::OnSlotChanged() {
    if (m_SelectedSlot && m_SelectedSlot->ShownItem()) m_SelectedSlotChangedCallback(m_SelectedSlot.Get());
    else SelectSlot(nullptr);
}

}  // namespace Trekmont::UISystem
