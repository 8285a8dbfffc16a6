#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Event.h"

namespace Velmora::Game {

struct ProductStock {
    std::string productSpedicialId;
    int count = 0;
};

/// How many of each product are in the shop. Every product counts itself, so this isn't saved.
class ProductsStockCountListHolder {
public:
    inline static Engine::StaticEvent<> OnProductStockUpdated;

    const std::vector<ProductStock>& ProductStocks() const { return productStocks; }
    const ProductStock* GetProductStock(std::string_view productSpecialId) const;
    int GetStockCount(std::string_view productSpecialId) const;
    void AddStockCount(std::string_view productSpecialId, int addCount);
    void RemoveStockCount(std::string_view productSpecialId);

private:
    std::vector<ProductStock> productStocks;
};

}  // namespace Velmora::Game
