#pragma once

#include "engine/core/Static.h"
#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// What the player chose for a new game.
class GameDifficultyDisplayScreen : public Engine::Component {
public:
    inline static Engine::Static<int> selectedGameDifficultyID{0};
    inline static Engine::Static<int> selectedDayCycleID{0};

    void OnWake() override {
        selectedGameDifficultyID = 1;
        selectedDayCycleID = 1;
    }
};

}  // namespace Trekmont::UISystem
