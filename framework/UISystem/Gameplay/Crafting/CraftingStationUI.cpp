/*
 * Opens the crafting panel with the levels of the inspected station, and goes back to the first
 * level when the inspection ends.
 */
#include "framework/UISystem/Gameplay/Crafting/CraftingStationUI.h"

#include "framework/Building/Placeables/CraftStation.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingUI.h"
#include "framework/UISystem/PanelUI.h"

namespace Trekmont::UISystem {

const std::type_info& CraftingStationUI::InspectableType() const { return typeid(CraftStation); }

void CraftingStationUI::Inspect(IInteractable& station) {
    // The cast throws for anything but a CraftStation, the type that InspectableType() names.
    // Levels are set before the panel shows.
    m_CraftingUI->SetAvailableCraftingLevels(dynamic_cast<CraftStation&>(station).m_CraftableLevels);
    m_CraftingUI->ShowPanel(true);
    if (m_Beside) m_Beside->Show(true);
}

void CraftingStationUI::EndInspection() {
    m_CraftingUI->ResetCraftingLevel();
    m_CraftingUI->ShowPanel(false);
    if (m_Beside) m_Beside->Show(false);
}

}  // namespace Trekmont::UISystem
