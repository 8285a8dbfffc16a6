#pragma once

#include <string_view>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

/// One on-screen action button.
class KeyboardUI_Template : public Engine::Component {
public:
    Engine::Ref<Engine::Button> button;

    void SetText(std::string_view text);
    void SetShown(bool value);
};
