#include "framework/UISystem/Gameplay/Building/BuildingInfoUI.h"

#include "framework/Building/BuildableType.h"
#include "framework/Building/IBuildingController.h"

namespace Trekmont::UISystem {

void BuildingInfoUI::OnAttachment() {
    auto& building = *GetModule<IBuildingController>();
    building.onBuildingStart.Add(this, [this, &building] {
        const bool joins = building.BuildingMode() == BuildingSystem::BuildableType::SocketBased;
        (joins ? m_OnCustomBuildingStarted : m_OnPremadeBuildingStarted)();
    });
    building.onBuildingEnd.Add(this, [this] { m_OnBuildingEnded(); });
    building.onObjectChanged.Add(this, [this](auto* piece) { m_OnPlaceableChanged(piece); });
    building.onObjectPlaced.Add(this, [this] { m_OnObjectPlace(); });
}

}  // namespace Trekmont::UISystem
