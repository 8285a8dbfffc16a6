#pragma once

#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

/// One line of a shopping list.
struct CustomerBuyItemList {
    Data::Products::ProductData productData;
    int buyCount = 0;  // still to be bought
};

}  // namespace Velmora::Game
