#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Velmora::Game::Tutorial {

/// The sign over a thing that the current step is about. It looks as large from everywhere: it can be read from across
/// the shop and hides nothing close by. While the thing is out of sight, it points there from the edge of the screen.
class TuturialHudTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Label> stepText;
    Engine::Ref<Engine::SceneObject> leftArrow, rightArrow;

    void OnLateFrame() override;

private:
    std::optional<Engine::Vec3> home;  // within its parent
};

}  // namespace Velmora::Game::Tutorial
