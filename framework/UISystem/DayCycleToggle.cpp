#include "framework/UISystem/DayCycleToggle.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widgets.h"
#include "framework/UISystem/GameDifficultyDisplayScreen.h"
#include "framework/UISystem/ToggleGroup.h"

namespace Trekmont::UISystem {

void DayCycleToggle::OnWake() {
    auto& group = Owner().Require<ToggleGroup>();
    group.SetToggles({shortToggle, normalToggle, longToggle});
    group.OnChosen.Add(this, [](int chosen) { GameDifficultyDisplayScreen::selectedDayCycleID = chosen; });
}

}  // namespace Trekmont::UISystem
