#include "framework/UISystem/Gameplay/Inventory/InventoryPanelsManagerUI.h"

#include "engine/scene/SceneObject.h"
#include "framework/UISystem/PanelUI.h"

namespace Trekmont::UISystem {

void InventoryPanelsManagerUI::OnAttachment() {
    auto* bags = GetModule<IInventoryInspectManager>();
    if (!bags) return;
    bags->onInspectStarted.Add(this, &InventoryPanelsManagerUI::OnInventoryInspectStart);
    bags->onInspectEnded.Add(this, &InventoryPanelsManagerUI::OnInventoryInspectEnd);
}

void InventoryPanelsManagerUI::OnInventoryInspectStart(InventoryInspectState state) {
    for (const auto& [states, panel] : m_PanelsToShowOnInspection) {
        if (Has(states, state)) panel->Show(true);
    }
}

void InventoryPanelsManagerUI::OnInventoryInspectEnd() {
    for (auto* panel : Owner().GetAllInChildren<PanelUI>(Engine::Inactive::Include)) panel->Show(false);
}

}  // namespace Trekmont::UISystem
