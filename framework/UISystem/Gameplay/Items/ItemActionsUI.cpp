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

void ItemActionsUI::UpdateEnabledActions(ItemSlotUI* slot) {
    m_ItemSlot = slot;
    const bool canUse = slot && slot->ShownItem() && slot->CanBeTakenFrom();
    for (const auto& action : m_Actions) action->Owner().SetActive(canUse && action->IsViableForItem(*slot));
}

}  // namespace Trekmont::UISystem
