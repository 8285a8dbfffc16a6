#pragma once

#include <vector>

#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

class ProductsInfo;

/// All the items of one product in a customer's cart.
struct CustomerCart {
    Data::Products::ProductData productData;
    int itemCount = 0;
    double price = 0;                                        // of each item: the price of the last one applies to all
    std::vector<Engine::Ref<ProductsInfo>> productInfoList;  // in the order they were taken
};

}  // namespace Velmora::Game
