#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont::UISystem {

void ItemActionUI::StartAction(ItemSlotUI& slot) {
    if (!slot.ShownItem()) return;
    m_CurrentSlot = slot;
    const float duration = GetDuration(slot);
    auto* actions = GetModule<ICustomActionManager>();
    if (duration <= 0.01f || !actions) return StartPerformingAction();
    actions->StartAction({"", "", duration, true, true, [this] { StartPerformingAction(); }, {}});
}

void ItemActionUI::StartPerformingAction() {
    if (!m_CurrentSlot || !m_CurrentSlot->ShownItem()) return;
    m_ActionEndSound.Play2D();
    PerformAction(*m_CurrentSlot);
}

}  // namespace Trekmont::UISystem
