/*
 * Swaps the key hints between a general and an inventory set as the inspection of the inventory
 * starts and ends. Without an inspect manager the general set simply stays.
 */
#include "framework/UISystem/TMQControlsUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "framework/Inventory/IInventoryInspectManager.h"

namespace Trekmont::UISystem {

void TMQControlsUI::ControlsBundleUI::Show(bool value) const {
    for (const auto& control : CorrespondingControls) control->SetActive(value);
}

void TMQControlsUI::OnAttachment() {
    inspection = GetModule<IInventoryInspectManager>();
    if (inspection) {
        inspection->onInspectStarted.Add(this, &TMQControlsUI::EnableInventoryControls);
        inspection->onInspectEnded.Add(this, &TMQControlsUI::DisableInventoryControls);
    }
    // SetActiveControls hides only the set that was active, and at first there is none, so the
    // inventory's hints are hidden here.
    m_InventoryControls.DisableControlsUI();
    SetActiveControls(m_GeneralControls);
}

void TMQControlsUI::OnDetachment() {
    if (!inspection) return;
    inspection->onInspectStarted.Remove(this, &TMQControlsUI::EnableInventoryControls);
    inspection->onInspectEnded.Remove(this, &TMQControlsUI::DisableInventoryControls);
}

void TMQControlsUI::SetActiveControls(const ControlsBundleUI& controls) {
    if (m_ActiveControlsBundle == &controls) return;
    // Hides before it shows, so a control that belongs to both sets ends up visible.
    if (m_ActiveControlsBundle) m_ActiveControlsBundle->DisableControlsUI();
    m_ActiveControlsBundle = &controls;
    controls.EnableControlsUI();
    if (m_ControlsNameText) m_ControlsNameText->SetText(controls.ControlsBundleName);
}

}  // namespace Trekmont::UISystem
