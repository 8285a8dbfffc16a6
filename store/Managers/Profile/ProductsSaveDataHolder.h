#pragma once

#include <string_view>
#include <unordered_set>

#include "store/Managers/Profile/ProductSaveData.h"

namespace Velmora::Game {

/// One record for each product, in the order in which they were added to the catalogue. If an id is there twice, the
/// first record counts.
class ProductsSaveDataHolder : public Engine::Record {
public:
    std::vector<ProductSaveData> productsList;

    /// None for an unknown product. Valid until a record is added.
    ProductSaveData* GetProductBySpecialId(const std::string& specialId);
    bool HasProduct(const std::string& specialId) { return GetProductBySpecialId(specialId) != nullptr; }
    bool IsUnlocked(const std::string& specialId);
    /// For lists that check every product. Valid until a record is added.
    std::unordered_set<std::string_view> UnlockedIds() const;
    /// The price tag starts at the price that customers expect.
    void AddNewSaveData(const std::string& specialId, float marketPrice, bool isUnlocked);
    /// Keeps a price that the player has entered.
    void UpdateMarketPrice(const std::string& specialId, float newMarketPrice, float avarageSellPrice);
    void UpdateProductMarketPrice(const std::string& specialId, int newShopPrice);
    /// Sets the price that customers expect.
    void UpdateProductAvaragePrice(const std::string& specialId, int newAvaragePrice);

    static float AverageSellPriceOf(float marketPrice) { return marketPrice + marketPrice * 1.35f; }

    void Visit(Engine::Fields& fields) override { fields("productsList", productsList); }
};

}  // namespace Velmora::Game
