#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Velmora::Game::Tutorial {

/// The sign over a thing that the current step is about.
class TuturialHudTemplate : public Engine::Component {
public:
    Engine::Ref<Engine::Label> stepText;
};

}  // namespace Velmora::Game::Tutorial
