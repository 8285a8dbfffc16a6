#include "framework/UISystem/DayCycleToggle.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/GameDifficultyDisplayScreen.h"
#include "framework/UISystem/ToggleGroup.h"

namespace Trekmont::UISystem {

void DayCycleToggle::OnWake() {
    auto& toggleGroup = Owner().Require<ToggleGroup>();
    toggleGroup.SetToggles({shortToggle, normalToggle, longToggle});
    toggleGroup.OnChosen.Add(this, [](int chosen) { GameDifficultyDisplayScreen::selectedDayCycleID = chosen; });
}

}  // namespace Trekmont::UISystem
