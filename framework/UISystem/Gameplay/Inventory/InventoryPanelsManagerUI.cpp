/*
 * Shows the panels that belong to the state in which the inventory is opened, and hides them when
 * the inspection ends. Apart from that, the two sell station calls unfold the left group and push
 * the middle one aside, then reverse it. isOpen and isSelling keep an end without a start from
 * taking effect.
 */
#include "framework/UISystem/Gameplay/Inventory/InventoryPanelsManagerUI.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Rect.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont::UISystem {

void InventoryPanelsManagerUI::OnAttachment() {
    // Hidden panels are included, so that one that opens later is also closed at the end.
    for (auto* panel : Owner().GetAllInChildren<PanelUI>(Engine::Inactive::Include)) m_Panels.emplace_back(panel);
    if (leftGroup) leftGroup->SetLocalScale(0);
    m_InventoryInspector = GetModule<IInventoryInspectManager>();
    if (!m_InventoryInspector) return;
    m_InventoryInspector->onInspectStarted.Add(this, &InventoryPanelsManagerUI::OnInventoryInspectStart);
    m_InventoryInspector->onInspectEnded.Add(this, &InventoryPanelsManagerUI::OnInventoryInspectEnd);
}

void InventoryPanelsManagerUI::OnInventoryInspectStart(InventoryInspectState state) {
    if (disableInventoryUI) {  // else play would stop for a page that nobody sees
        // Since isOpen isn't set here, the end of this inspection hides nothing and sends no
        // m_OnInventoryClose.
        m_InventoryInspector->TryStopInspecting(true);
        return;
    }
    for (const auto& [states, panel] : m_PanelsToShowOnInspection) {
        if (Has(states, state)) panel->Show(true);
    }
    isOpen = true;
    m_OnInventoryOpen();
}

void InventoryPanelsManagerUI::OnInventoryInspectEnd() {
    if (!std::exchange(isOpen, false)) return;
    for (const auto& panel : m_Panels) panel->Show(false);
    m_OnInventoryClose();
}

void InventoryPanelsManagerUI::SellStationUiOnOpen() {
    // The shift is relative: without this check, a second opening would move the middle group by
    // 560 instead of 280.
    if (std::exchange(isSelling, true)) return;
    if (leftGroup) Engine::Tween::Scale(*leftGroup, Engine::Vec3(1), 0.2f).SetEase(Engine::Ease::BackOut).Unscaled();
    ShiftMiddle(m_MiddleGroupShift);
}

void InventoryPanelsManagerUI::SellStationUiOnClose() {
    if (!std::exchange(isSelling, false)) return;
    if (leftGroup) {
        // An unfolding still under way would otherwise go on scaling the group after it was set to
        // 0.
        Engine::Tween::KillAll(*leftGroup);
        leftGroup->SetLocalScale(0);
    }
    ShiftMiddle(-m_MiddleGroupShift);
}

void InventoryPanelsManagerUI::ShiftMiddle(float way) const {
    if (middleGroup) middleGroup->Get<Engine::Rect>()->anchoredPosition.x += way;
}

}  // namespace Trekmont::UISystem
