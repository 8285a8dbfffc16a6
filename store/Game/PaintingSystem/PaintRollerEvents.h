#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

/// PaintRollerCarryable inherits them; listeners need no more than this header.
struct PaintRollerEvents {
    inline static Engine::StaticEvent<> OnPaintRollerCarryStarted;
    inline static Engine::StaticEvent<> OnPaintRollerCarryStop;
};

}  // namespace Velmora::Game
