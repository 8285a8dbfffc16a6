#include "framework/UISystem/Gameplay/SurvivalBook/CustomBuildingSlotUI.h"

#include "framework/Building/PlaceableDatabase.h"

namespace Trekmont::UISystem {

void CustomBuildingSlotUI::OnStart() {
    const auto* pieces = PlaceableDatabase::GetCategory(PlaceableDatabase::k_CustomBuildingCategoryName);
    if (pieces && !pieces->Placeables.empty()) m_Buildable = pieces->Placeables.front();
}

}  // namespace Trekmont::UISystem
