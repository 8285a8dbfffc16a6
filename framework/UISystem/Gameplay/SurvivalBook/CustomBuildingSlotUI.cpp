/*
 * Gives the slot the first piece of the custom building category to start, leaving its labels and
 * icon as they are.
 */
#include "framework/UISystem/Gameplay/SurvivalBook/CustomBuildingSlotUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/PlaceableDatabase.h"

namespace Trekmont::UISystem {

void CustomBuildingSlotUI::OnStart() {
    const auto* pieces = PlaceableDatabase::GetCategory(PlaceableDatabase::k_CustomBuildingCategoryName);
    const auto* first = pieces && !pieces->Placeables.empty() ? pieces->Placeables.front() : nullptr;
    // Without a suitable piece it stays null, and Choose then does nothing.
    m_Buildable = first && first->Prototype().Get<BuildingSystem::Buildable>() ? first : nullptr;
}

}  // namespace Trekmont::UISystem
