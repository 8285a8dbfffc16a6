#pragma once

#include "engine/core/Event.h"

namespace Velmora::Game {

class ProductsInfo;

/// InteractProductsHandler inherits these events, so that listeners need only this header.
struct ProductsInHandEvents {
    inline static Engine::StaticEvent<> InteractProductHandlerStart;
    inline static Engine::StaticEvent<> InteractProductHandlerEnd;
    /// The top product, none when the hands are empty, and how many there are.
    inline static Engine::StaticEvent<ProductsInfo*, int> lastCarryProductChanged;
};

}  // namespace Velmora::Game
