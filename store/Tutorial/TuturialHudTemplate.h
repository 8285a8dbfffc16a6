#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Velmora::Game::Tutorial {

/// The sign over the object of the current step. It has the same size on the screen from everywhere, so it can be read
/// from across the shop but hides nothing close by. While the object is out of view, the sign points to it from the
/// edge of the screen.
class TuturialHudTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Label> stepText;
    Engine::Ref<Engine::SceneObject> leftArrow, rightArrow;  // may be none

    void OnLateFrame() override;

private:
    std::optional<Engine::Vec3> home;  // relative to its parent
};

}  // namespace Velmora::Game::Tutorial
