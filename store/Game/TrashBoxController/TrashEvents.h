#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

/// TrashBoxController inherits them; listeners need no more than this header.
struct TrashEvents {
    inline static Engine::StaticEvent<> OnHoverTrashStart;
    inline static Engine::StaticEvent<> OnHoverTrashEnd;
};

}  // namespace Velmora::Game
