#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

/// InteractProductsHandler inherits them; listeners need no more than this header.
struct ProductsInHandEvents {
    inline static Engine::StaticEvent<> InteractProductHandlerStart;
    inline static Engine::StaticEvent<> InteractProductHandlerEnd;
};

}  // namespace Velmora::Game
