/*
 * Stores the choice among three day length toggles in a static of the difficulty screen, so it
 * does not depend on this component living on.
 */
#include "framework/UISystem/DayCycleToggle.h"

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/GameDifficultyDisplayScreen.h"
#include "framework/UISystem/ToggleGroup.h"

namespace Trekmont::UISystem {

void DayCycleToggle::OnWake() {
    auto& toggleGroup = Owner().Require<ToggleGroup>();
    toggleGroup.SetToggles({shortToggle, normalToggle, longToggle});
    toggleGroup.OnChosen.Add(this, [](int chosen) {
        GameDifficultyDisplayScreen::selectedDayCycleID = chosen;
        // The text is Turkish for "selected day cycle id".
        Engine::Log::Debug("seçilen gün döngüsü id : " + std::to_string(chosen));
    });
}

}  // namespace Trekmont::UISystem
