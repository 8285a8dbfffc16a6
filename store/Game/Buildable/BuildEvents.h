#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

class IMovedFurniture;

/// BuildableController inherits these events, so that listeners need only this header.
struct BuildEvents {
    inline static Engine::StaticEvent<IMovedFurniture&> OnPlaceableObjectMoveStart;
    inline static Engine::StaticEvent<> OnPlaced;
    inline static Engine::StaticEvent<> OnPlaceableCancel;
};

}  // namespace Velmora::Game
