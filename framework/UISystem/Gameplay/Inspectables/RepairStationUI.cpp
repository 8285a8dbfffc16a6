/*
 * Shows the item in a repair station, the materials that mending it needs and a button that starts
 * the repair as a timed action. UpdateUI redraws all this from the station's state when the
 * inventory or the item changes and after a repair. The action ends in OnRepairDone, while
 * cancelling it only resets the button and the progress.
 */
#include "framework/UISystem/Gameplay/Inspectables/RepairStationUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Ui.h"
#include "framework/Building/Placeables/RepairStation.h"
#include "framework/Inventory/Containers/ItemSlot.h"
#include "framework/Inventory/IInventory.h"
#include "framework/UISystem/Gameplay/Crafting/RequirementUI.h"
#include "framework/UISystem/Gameplay/Items/ItemContainerUI.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/_Core/ICustomActionManager.h"

namespace Trekmont::UISystem {

const std::type_info& RepairStationUI::InspectableType() const { return typeid(RepairStation); }

void RepairStationUI::OnAttachment() {
    m_RepairButton->OnClick.Add(this, &RepairStationUI::OnRepairBtnClicked);
    PlayerInventory()->onInventoryChanged.Add(this, &RepairStationUI::UpdateUI);
}

void RepairStationUI::Inspect(IInteractable& station) {
    m_RepairStation = dynamic_cast<RepairStation&>(station);
    m_Panel->Show(true);
    m_ContainerUI->AttachToContainer(m_RepairStation->ItemContainer());
    m_RepairStation->onItemToRepairChanged.Add(this, &RepairStationUI::UpdateUI);
    m_StationNameText->SetText(m_RepairStation->InteractionText());
    UpdateUI();
}

void RepairStationUI::EndInspection() {
    if (isRepairing) MessageDisplayerUI::PushMessageByStringMessage({"General1", "Not made"}, false);
    m_ContainerUI->DetachFromContainer();
    if (m_RepairStation) m_RepairStation->onItemToRepairChanged.Remove(this, &RepairStationUI::UpdateUI);
    m_RepairStation = nullptr;
    m_Panel->Show(false);
}

void RepairStationUI::UpdateUI() {
    // The inventory is followed from attachment on, so this is also called while no station is
    // open.
    if (!m_RepairStation) return;
    const bool can = m_RepairStation->LooksWorn();  // nobody pays for what he can't see
    m_PlaceItemMsg->Owner().SetActive(!can);
    // The message is seen when there is nothing to repair, either because the item doesn't look
    // worn or because none is there.
    m_PlaceItemMsg->SetText(m_RepairStation->ItemToRepair() ? m_CanNotRepairItemText : m_PlaceItemText);
    m_RequiredItemsRoot->SetActive(can);
    const auto& needed = m_RepairStation->RepairRequirementsForCurrentItem();
    // The rows are reused for each item. With four rows and two requirements, the first two are
    // filled and the others hidden.
    for (std::size_t i = 0; i < m_RequiredItemUIs.size(); ++i) {
        m_RequiredItemUIs[i]->Owner().SetActive(i < needed.size());
        if (i < needed.size()) m_RequiredItemUIs[i]->Display(needed[i], *PlayerInventory());
    }
    m_RepairButton->Owner().SetActive(can && PlayerInventory()->HasMaterials(needed));
}

void RepairStationUI::ShowBusy(bool busy) {
    isRepairing = busy;
    m_RepairButton->SetInteractable(!busy);
    m_Progress->Owner().Parent()->SetActive(busy);
}

void RepairStationUI::OnInterfaceUpdate() {
    if (isRepairing) m_Progress->fillAmount = Module<ICustomActionManager>().Progress();
}

void RepairStationUI::OnRepairBtnClicked() {
    const float duration = m_RepairStation->m_RepairDuration;
    auto* actions = GetModule<ICustomActionManager>();
    // A duration of 0.01 or less, or a player without an action manager, repairs at once and shows
    // no progress.
    if (duration <= 0.01f || !actions) return OnRepairDone();
    actions->StartAction({"Item Repair", "Repairing Item...", duration, true, true, [this] { OnRepairDone(); },
                          [this] { ShowBusy(false); }});
    ShowBusy(true);
}

void RepairStationUI::OnRepairDone() {
    // Comes before the check, so that the button works again even if the screen was closed in the
    // meantime.
    ShowBusy(false);
    // EndInspection may have let go of the station while the action was running.
    if (!m_RepairStation) return;
    m_RepairStation->RepairItem(*Player());
    UpdateUI();
}

}  // namespace Trekmont::UISystem
