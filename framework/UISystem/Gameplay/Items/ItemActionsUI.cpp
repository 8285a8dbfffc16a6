/*
 * Gathers the actions below it once on waking and wires each button to start its action on
 * whatever slot is chosen at that moment. Which actions are shown is settled when a slot is
 * chosen. Which of their buttons can be pressed is settled again each frame while there is an
 * item.
 */
#include "framework/UISystem/Gameplay/Items/ItemActionsUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"

namespace Trekmont::UISystem {

void ItemActionsUI::OnWake() {
    for (auto* action : Owner().GetAllInChildren<ItemActionUI>(Engine::Inactive::Include)) {
        m_Actions.emplace_back(action);
        action->Owner().Get<Engine::Button>()->OnClick.Add(this, [this, action] {
            if (m_ItemSlot) action->StartAction(*m_ItemSlot);
        });
    }
    UpdateEnabledActions(nullptr);
}

/// The player may get hungry while he looks.
void ItemActionsUI::OnFrame() {
    if (m_ItemSlot && m_ItemSlot->ShownItem()) DisableUnneededActions();
}

void ItemActionsUI::DisableUnneededActions() {
    bool allNeeded = true;
    for (const auto& action : m_Actions) {
        // With no usable slot every action is inactive, so this skip also keeps a null m_ItemSlot
        // from being dereferenced, and the note stays hidden.
        if (!action->Owner().ActiveSelf()) continue;
        const bool isNeeded = action->IsNeeded(*m_ItemSlot);
        action->Owner().Get<Engine::Button>()->SetInteractable(isNeeded);
        allNeeded = allNeeded && isNeeded;
    }
    if (m_NotNeeded) m_NotNeeded->SetActive(!allNeeded);
}

void ItemActionsUI::UpdateEnabledActions(ItemSlotUI* slot) {
    m_ItemSlot = slot;
    const bool canUse = slot && slot->ShownItem() && slot->CanBeTakenFrom();
    for (const auto& action : m_Actions) action->Owner().SetActive(canUse && action->IsViableForItem(*slot));
    DisableUnneededActions();
}

}  // namespace Trekmont::UISystem
