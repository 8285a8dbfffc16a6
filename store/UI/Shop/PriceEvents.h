#pragma once

#include "engine/core/Event.h"

namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game::PC {

/// ProductsSettingsUI_LeftPanel inherits them; listeners need no more than this header.
struct PriceEvents {
    /// The player has entered a new price.
    inline static Engine::StaticEvent<const Data::Products::ProductData&> OnModelPriceChanged;
};

}  // namespace Velmora::Game::PC
