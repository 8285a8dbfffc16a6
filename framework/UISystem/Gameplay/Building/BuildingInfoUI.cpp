/*
 * Passes the building controller's events on as events of its own while attached. Only the start
 * is split: the socket-based mode raises m_OnCustomBuildingStarted, every other mode
 * m_OnPremadeBuildingStarted.
 */
#include "framework/UISystem/Gameplay/Building/BuildingInfoUI.h"

#include "framework/Building/BuildableType.h"
#include "framework/Building/IBuildingController.h"

namespace Trekmont::UISystem {

void BuildingInfoUI::OnAttachment() {
    auto& building = Module<IBuildingController>();
    WhileAttached(building.onBuildingStart, this, &BuildingInfoUI::OnBuildingModeUpdate);
    WhileAttached(building.onBuildingEnd, this, &BuildingInfoUI::OnBuildingEnd);
    WhileAttached(building.onObjectChanged, this, &BuildingInfoUI::OnObjectChanged);
    WhileAttached(building.onObjectPlaced, this, &BuildingInfoUI::OnObjectPlace);
}

void BuildingInfoUI::OnBuildingModeUpdate() {
    // Read when the start event arrives, so the controller must have set its mode by then.
    const bool joins = Module<IBuildingController>().BuildingMode() == BuildingSystem::BuildableType::SocketBased;
    (joins ? m_OnCustomBuildingStarted : m_OnPremadeBuildingStarted)();
}

}  // namespace Trekmont::UISystem
