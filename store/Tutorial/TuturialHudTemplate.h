#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Velmora::Game::Tutorial {

/// The sign over a thing that the current step is about. It looks as large from everywhere: it can be read from across
/// the shop and hides nothing close by.
class TuturialHudTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Label> stepText;

    void OnLateFrame() override;

private:
    /// Lower than it hangs when the bar along the top of the screen would cover it.
    void StayBelowTheBar();
    std::optional<Engine::Vec3> home;  // within its parent
};

}  // namespace Velmora::Game::Tutorial
