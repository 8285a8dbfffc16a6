#include "framework/UISystem/GameDifficultyToggle.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/GameDifficultyDisplayScreen.h"
#include "framework/UISystem/ToggleGroup.h"

namespace Trekmont::UISystem {

void GameDifficultyToggle::OnWake() {
    auto& group = Owner().Require<ToggleGroup>();
    group.SetToggles({easyToggle, normalToggle, hardToggle});
    group.OnChosen.Add(this, [](int chosen) { GameDifficultyDisplayScreen::selectedGameDifficultyID = chosen; });
}

}  // namespace Trekmont::UISystem
