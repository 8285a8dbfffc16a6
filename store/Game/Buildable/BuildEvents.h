#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

class Placeable;

/// BuildableController inherits them; listeners need no more than this header.
struct BuildEvents {
    inline static Engine::StaticEvent<Placeable&> OnPlaceableObjectMoveStart;
    inline static Engine::StaticEvent<> OnPlaced;
    inline static Engine::StaticEvent<> OnPlaceableCancel;
};

}  // namespace Velmora::Game
