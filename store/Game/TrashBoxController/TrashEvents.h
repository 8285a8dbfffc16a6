#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

/// TrashBoxController inherits these events, so that listeners need only this header.
struct TrashEvents {
    inline static Engine::StaticEvent<> OnHoverTrashStart;
    inline static Engine::StaticEvent<> OnHoverTrashEnd;
};

}  // namespace Velmora::Game
