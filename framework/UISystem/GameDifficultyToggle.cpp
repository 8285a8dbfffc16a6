#include "framework/UISystem/GameDifficultyToggle.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/GameDifficultyDisplayScreen.h"
#include "framework/UISystem/ToggleGroup.h"

namespace Trekmont::UISystem {

void GameDifficultyToggle::OnWake() {
    auto& toggleGroup = Owner().Require<ToggleGroup>();
    toggleGroup.SetToggles({easyToggle, normalToggle, hardToggle});
    toggleGroup.OnChosen.Add(this, [](int chosen) { GameDifficultyDisplayScreen::selectedGameDifficultyID = chosen; });
}

}  // namespace Trekmont::UISystem
