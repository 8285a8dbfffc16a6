#pragma once

#include "engine/core/Ref.h"

namespace Engine {
class Button;
}

namespace Hollwick {

/// One of the things that can be done with an entry.
struct ScrollViewContentButtons {
    int buttonID = 0;
    Engine::Ref<Engine::Button> button;
};

}  // namespace Hollwick
