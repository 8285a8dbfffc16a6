#pragma once

#include <vector>

#include "engine/core/Ref.h"

namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game {

class ProductsInfo;

/// All the items of one product in a customer's cart.
struct CustomerCart {
    const Data::Products::ProductData* productData = nullptr;
    int itemCount = 0;
    double price = 0;  // of each: the newest one holds for all
    std::vector<Engine::Ref<ProductsInfo>> productInfoList;  // in the order they were taken
};

}  // namespace Velmora::Game
