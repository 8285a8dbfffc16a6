#pragma once

#include "engine/core/Event.h"

namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game::PC {

/// ProductsSettingsUI_LeftPanel inherits these events, so that listeners need only this header.
struct PriceEvents {
    /// The player has entered a new price.
    inline static Engine::StaticEvent<const Data::Products::ProductData&> OnModelPriceChanged;
};

}  // namespace Velmora::Game::PC
