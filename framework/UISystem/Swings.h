#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::UISystem {

/// Swings like a hanger on its rod, even while the game is paused, to show that the game is still alive.
class Swings : public Engine::Component {
public:
    float degrees = 14;
    float pace = 3.5f;

    void OnFrame() override;
};

}  // namespace Trekmont::UISystem
