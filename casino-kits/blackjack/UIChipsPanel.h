#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Casino::Kit {

/// Chips worth 1, 10, 100 and so on. Only the four most valuable ones that the player can afford are offered.
class UIChipsPanel : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::Button>> chips;

    void RefreshChips();

    void OnEnable() override { RefreshChips(); }
};

}  // namespace Casino::Kit
