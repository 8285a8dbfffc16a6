#include "framework/UISystem/Gameplay/Items/ItemSelectorUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Inventory/Containers/ItemContainer.h"
#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/IInventoryInspectManager.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

void ItemSelectorUI::OnAttachment() {
    if (auto* bags = GetModule<IInventoryInspectManager>()) {
        bags->onInspectStarted.Add(this, &ItemSelectorUI::SelectFirst);
        bags->onInspectEnded.Add(this, [this] { SelectSlot(nullptr); });
    }
    m_SelectedSlotChangedCallback(nullptr);
}

/// In the pack, which always shows: then the player sees what the buttons are about.
void ItemSelectorUI::SelectFirst() {
    for (auto* slot : Owner().GetAllInChildren<ItemSlotUI>()) {
        const auto& container = slot->Container();
        const bool inPack = container && container->Flag() == InventorySystem::ItemContainerFlags::Storage;
        if (inPack && slot->ShownItem()) return SelectSlot(slot);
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
