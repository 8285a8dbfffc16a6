#include "framework/UISystem/Gameplay/Items/ItemSelectorUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/UISystem/PanelUI.h"

namespace Trekmont::UISystem {

void ItemSelectorUI::OnAttachment() {
    if (auto* bags = GetModule<IInventoryInspectManager>()) {
        bags->onInspectStarted.Add(this, &ItemSelectorUI::SelectFirst);
        bags->onInspectEnded.Add(this, [this] { SelectSlot(nullptr); });
    }
    m_SelectedSlotChangedCallback(nullptr);
}

/// So that the player sees what the buttons are about.
void ItemSelectorUI::SelectFirst() {
    for (auto* slot : Owner().GetAllInChildren<ItemSlotUI>()) {
        const auto* panel = slot->Owner().GetInParents<PanelUI>();
        if (panel && !panel->IsVisible()) continue;  // such as what he wears, while he looks into a crate
        if (slot->Container() && slot->ShownItem()) return SelectSlot(slot);
    }
}

void ItemSelectorUI::OnPointerClick(Engine::PointerEvent& event) {
    constexpr float Twice = 0.4f;
    auto* slot = event.pressed ? event.pressed->GetInParents<ItemSlotUI>() : nullptr;
    if (!slot) return;
    const float now = Engine::Time::UnscaledNow();
    const bool again = slot == tapped && now < tappedAt + Twice;
    tapped = slot;
    tappedAt = again ? -1 : now;
    if (again) m_AutoMoveItemCallback(*slot);
    else SelectSlot(slot);
}

void ItemSelectorUI::SelectSlot(ItemSlotUI* slot) {
    if (slot && slot->Owner().Get<DisableSlotSelection>()) return;
    if (slot && !slot->ShownItem()) slot = nullptr;
    if (m_SelectedSlot) {
        m_SelectedSlot->SetSelected(false);
        if (m_SelectedSlot->Slot()) m_SelectedSlot->Slot()->onChanged.Remove(this, &ItemSelectorUI::OnSlotChanged);
    }
    m_SelectedSlot = slot;
    if (slot) {
        slot->SetSelected(true);
        slot->Slot()->onChanged.Add(this, &ItemSelectorUI::OnSlotChanged);
    }
    m_SelectedSlotChangedCallback(slot);
}

void ItemSelectorUI::OnSlotChanged() {
    if (m_SelectedSlot && m_SelectedSlot->ShownItem()) m_SelectedSlotChangedCallback(m_SelectedSlot.Get());
    else SelectSlot(nullptr);
}

}  // namespace Trekmont::UISystem
