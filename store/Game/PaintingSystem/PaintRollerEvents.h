#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

/// PaintRollerCarryable inherits these events, so that listeners need only this header.
struct PaintRollerEvents {
    inline static Engine::StaticEvent<> OnPaintRollerCarryStarted;
    inline static Engine::StaticEvent<> OnPaintRollerCarryStop;
};

}  // namespace Velmora::Game
