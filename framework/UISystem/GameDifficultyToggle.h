#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Toggle;
}

namespace Trekmont::UISystem {

/// How hard a new game is.
class GameDifficultyToggle : public Engine::Component {
public:
    Engine::Ref<Engine::Toggle> easyToggle, normalToggle, hardToggle;

    void OnWake() override;
};

}  // namespace Trekmont::UISystem
