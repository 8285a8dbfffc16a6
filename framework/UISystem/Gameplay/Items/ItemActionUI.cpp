/*
 * Runs an item action in steps: StartAction notes slot and item, waits through the custom action
 * manager if the action takes time, and then PerformAction does the work. A cancelled wait ends in
 * CancelAction instead. begunWith is set during the wait and lets the progress bar fill.
 */
#include "framework/UISystem/Gameplay/Items/ItemActionUI.h"

#include <utility>

#include "engine/ui/Graphic.h"
#include "framework/UISystem/Gameplay/Items/ItemSlotUI.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont::UISystem {

void ItemActionUI::StartAction(ItemSlotUI& slot) {
    if (!slot.ShownItem()) return;
    m_CurrentSlot = slot;
    begunWith = slot.ShownItem();
    m_ActionStartSound.Play2D();
    const float duration = GetDuration(slot);
    auto* actions = GetModule<ICustomActionManager>();
    // Without a manager, or at 0.01 and less, it happens at once.
    if (duration <= 0.01f || !actions) return StartPerformingAction();
    actions->StartAction({m_ActionName, m_ActionVerb.Read() + "...", duration, true, true,
                          [this] { StartPerformingAction(); }, [this] { CancelPerformingAction(); }});
    begunWith = slot.ShownItem();  // again, because StartAction called off what went on before, maybe this very action
}

void ItemActionUI::OnInterfaceUpdate() {
    if (m_Progress) m_Progress->fillAmount = begunWith ? Module<ICustomActionManager>().Progress() : 0;
}

void ItemActionUI::StartPerformingAction() {
    const auto item = std::exchange(begunWith, nullptr);
    // During the wait the item may have been moved or used up; acting then would hit whatever the
    // slot shows now.
    if (!m_CurrentSlot || m_CurrentSlot->ShownItem() != item) return CancelPerformingAction();
    m_ActionEndSound.Play2D();
    PerformAction(*m_CurrentSlot);
}

void ItemActionUI::CancelPerformingAction() {
    begunWith = nullptr;
    m_ActionCanceledSound.Play2D();
    if (m_CurrentSlot) CancelAction(*m_CurrentSlot);
}

}  // namespace Trekmont::UISystem
