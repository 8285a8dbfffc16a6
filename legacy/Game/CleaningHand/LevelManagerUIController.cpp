#include "legacy/Game/CleaningHand/LevelManagerUIController.h"

#include <string>

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/House/HouseEnterExitOpenUI_Trigger.h"

namespace Hollwick {

void LevelManagerUIController::OnFrame() {
    const auto& house = HouseEnterExitOpenUI_Trigger::entered;
    const float dirt = house ? house->DirtyValue() : 0;
    if (dirt != shown) UpdateDrirtyText(dirt);
}

void LevelManagerUIController::UpdateDrirtyText(float dirt) {
    shown = dirt;
    panel->SetActive(dirt > 0);
    dirtyValueText->SetText(std::to_string(Engine::RoundToInt(dirt * 100)) + "%");
    dirtyFloatImage->fillAmount = dirt;
}

}  // namespace Hollwick
