/*
 * Finds and changes price records by product id. The updates and IsUnlocked go through
 * GetProductBySpecialId, which scans the list from the front; for an unknown id the updates do
 * nothing and IsUnlocked says no. UnlockedIds instead gathers its answer in one pass.
 */
#include "store/Managers/Profile/ProductsSaveDataHolder.h"

#include <algorithm>

namespace Velmora::Game {

ProductSaveData* ProductsSaveDataHolder::GetProductBySpecialId(const std::string& specialId) {
    const auto found = std::ranges::find(productsList, specialId, &ProductSaveData::specialId);
    return found == productsList.end() ? nullptr : &*found;
}

bool ProductsSaveDataHolder::IsUnlocked(const std::string& specialId) {
    const auto* product = GetProductBySpecialId(specialId);
    return product && product->isUnlocked;
}

std::unordered_set<std::string_view> ProductsSaveDataHolder::UnlockedIds() const {
    // The views point into the records' own strings, so changing a specialId or removing a record
    // also invalidates them.
    std::unordered_set<std::string_view> ids;
    for (const auto& product : productsList) {
        if (product.isUnlocked) ids.insert(product.specialId);
    }
    return ids;
}

void ProductsSaveDataHolder::AddNewSaveData(const std::string& specialId, float marketPrice, bool isUnlocked) {
    // This is 2.35 times the market price, so 10 gives about 23.5. The id isn't checked: a
    // repeated one gets a second record, which GetProductBySpecialId doesn't reach.
    const float expected = AverageSellPriceOf(marketPrice);
    productsList.emplace_back(specialId, marketPrice, expected, expected, isUnlocked);
}

void ProductsSaveDataHolder::UpdateMarketPrice(const std::string& specialId, float newMarketPrice,
                                               float avarageSellPrice) {
    auto* product = GetProductBySpecialId(specialId);
    if (!product) return;
    product->marketPrice = newMarketPrice;
    product->avarageSellPrice = avarageSellPrice;
    // Zero or less counts as no price entered.
    if (product->playerEnteredPrice <= 0) product->playerEnteredPrice = avarageSellPrice;
}

void ProductsSaveDataHolder::UpdateProductMarketPrice(const std::string& specialId, int newShopPrice) {
    if (auto* product = GetProductBySpecialId(specialId)) product->marketPrice = static_cast<float>(newShopPrice);
}

void ProductsSaveDataHolder::UpdateProductAvaragePrice(const std::string& specialId, int newAvaragePrice) {
    if (auto* product = GetProductBySpecialId(specialId))
        product->avarageSellPrice = static_cast<float>(newAvaragePrice);
}

}  // namespace Velmora::Game
