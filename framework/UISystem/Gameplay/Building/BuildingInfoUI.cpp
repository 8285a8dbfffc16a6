#include "framework/UISystem/Gameplay/Building/BuildingInfoUI.h"

#include "framework/Building/BuildableType.h"
#include "framework/Building/IBuildingController.h"

namespace Trekmont::UISystem {

void BuildingInfoUI::OnAttachment() {
    auto& building = *GetModule<IBuildingController>();
    building.onBuildingStart.Add(this, &BuildingInfoUI::OnBuildingModeUpdate);
    building.onBuildingEnd.Add(this, &BuildingInfoUI::OnBuildingEnd);
    building.onObjectChanged.Add(this, &BuildingInfoUI::OnObjectChanged);
    building.onObjectPlaced.Add(this, &BuildingInfoUI::OnObjectPlace);
}

void BuildingInfoUI::OnBuildingModeUpdate() {
    const bool joins = GetModule<IBuildingController>()->BuildingMode() == BuildingSystem::BuildableType::SocketBased;
    (joins ? m_OnCustomBuildingStarted : m_OnPremadeBuildingStarted)();
}

}  // namespace Trekmont::UISystem
