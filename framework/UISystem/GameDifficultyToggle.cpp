/*
 * Connects three difficulty toggles to the ToggleGroup on the same object, and stores the number
 * that the group reports in GameDifficultyDisplayScreen.
 */
#include "framework/UISystem/GameDifficultyToggle.h"

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/GameDifficultyDisplayScreen.h"
#include "framework/UISystem/ToggleGroup.h"

namespace Trekmont::UISystem {

void GameDifficultyToggle::OnWake() {
    auto& toggleGroup = Owner().Require<ToggleGroup>();
    toggleGroup.SetToggles({easyToggle, normalToggle, hardToggle});
    // The handler captures nothing of this component, as the choice goes into a static.
    toggleGroup.OnChosen.Add(this, [](int chosen) {
        GameDifficultyDisplayScreen::selectedGameDifficultyID = chosen;
        Engine::Log::Debug("seçilen oyun zorlugu : " + std::to_string(chosen));
    });
}

}  // namespace Trekmont::UISystem
