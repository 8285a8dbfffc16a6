/*
 * Each frame compares the dirtyPlaces of the entered house with the bits last drawn, and only a
 * change touches the panel. No house counts as 0, just like a clean one, so both hide it.
 */
#include "legacy/Game/CleaningHand/LevelManagerUIController.h"

#include <string>

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/House/HouseEnterExitOpenUI_Trigger.h"
#include "legacy/Game/House/HouseInfo.h"

namespace Hollwick {

void LevelManagerUIController::OnFrame() {
    const auto& house = HouseEnterExitOpenUI_Trigger::entered;
    const int places = house ? house->Info().dirtyPlaces : 0;
    if (places == shown) return;
    shown = places;
    panel->SetActive(places != 0);
    // Bits other than 0 mean that there is a house to read.
    if (places) UpdateDrirtyText(house->Info());
}

void LevelManagerUIController::UpdateDrirtyText(const HouseInfo& house) {
    dirtyValueText->SetText(Engine::FormatPercent(house.totalDirtyValue()));
    dirtyFloatImage->fillAmount = house.Dirt();
    const std::array left{house.haveStain(), house.haveBug(), house.haveTrash()};
    for (std::size_t i = 0; i < left.size(); ++i) {
        // Hides the picture along with a count of 0.
        leftTexts[i]->Owner().Parent()->SetActive(left[i] > 0);
        leftTexts[i]->SetText(std::to_string(left[i]));
    }
}

}  // namespace Hollwick
