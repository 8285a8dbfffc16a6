#pragma once

namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game {

/// One line of a shopping list.
struct CustomerBuyItemList {
    const Data::Products::ProductData* productData = nullptr;
    int buyCount = 0;  // still wanted
};

}  // namespace Velmora::Game
