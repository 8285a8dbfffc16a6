/*
 * Keeps a count for each product id, found by a linear search. Both changing methods raise
 * OnProductStockUpdated once the list is up to date.
 */
#include "store/Game/Office/ProductsStockCountListHolder.h"

#include <algorithm>

namespace Velmora::Game {

const ProductStock* ProductsStockCountListHolder::GetProductStock(std::string_view productSpecialId) const {
    const auto found = std::ranges::find(productStocks, productSpecialId, &ProductStock::productSpedicialId);
    // The pointer leads into the vector, so the next add or remove may invalidate it.
    return found == productStocks.end() ? nullptr : &*found;
}

int ProductsStockCountListHolder::GetStockCount(std::string_view productSpecialId) const {
    const auto* stock = GetProductStock(productSpecialId);
    return stock ? stock->count : 0;
}

void ProductsStockCountListHolder::AddStockCount(std::string_view productSpecialId, int addCount) {
    const auto found = std::ranges::find(productStocks, productSpecialId, &ProductStock::productSpedicialId);
    if (found == productStocks.end()) productStocks.push_back({std::string(productSpecialId), addCount});
    else found->count += addCount;
    OnProductStockUpdated();
}

void ProductsStockCountListHolder::RemoveStockCount(std::string_view productSpecialId) {
    const auto found = std::ranges::find(productStocks, productSpecialId, &ProductStock::productSpedicialId);
    // A count of 1 falls to 0 and the entry goes; an unknown id is ignored, though the event below
    // is still raised.
    if (found != productStocks.end() && --found->count <= 0) productStocks.erase(found);
    OnProductStockUpdated();
}

}  // namespace Velmora::Game
