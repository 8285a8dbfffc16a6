#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Trekmont::UISystem {
class KeyboardUI_Template;
}

namespace Velmora {

/// Shows the keys for walking until the player has taken a few steps.
class WalkHint : public Engine::Component {
public:
    Engine::Ref<Trekmont::UISystem::KeyboardUI_Template> hint;

    void OnFrame() override;

private:
    std::optional<Engine::Vec3> start;
};

}  // namespace Velmora
