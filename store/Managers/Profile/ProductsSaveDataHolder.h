#pragma once

#include <string_view>
#include <unordered_set>

#include "store/Managers/Profile/ProductSaveData.h"

namespace Velmora::Game {

/// One record for each product, in the order in which they came into the catalogue. Should an id be there twice, the
/// first one counts.
class ProductsSaveDataHolder : public Engine::Record {
public:
    std::vector<ProductSaveData> productsList;

    /// None for an unknown product. Valid until a record is added.
    ProductSaveData* GetProductBySpecialId(const std::string& specialId);
    bool HasProduct(const std::string& specialId) { return GetProductBySpecialId(specialId) != nullptr; }
    bool IsUnlocked(const std::string& specialId);
    /// For lists, which ask for every product. Valid until a record is added.
    std::unordered_set<std::string_view> UnlockedIds() const;
    /// The price tag begins with what customers expect.
    void AddNewSaveData(const std::string& specialId, float marketPrice, bool isUnlocked);
    /// A price that the player entered stays.
    void UpdateMarketPrice(const std::string& specialId, float newMarketPrice, float avarageSellPrice);
    void UpdateProductMarketPrice(const std::string& specialId, int newShopPrice);
    /// What customers expect to pay.
    void UpdateProductAvaragePrice(const std::string& specialId, int newAvaragePrice);

    static float AverageSellPriceOf(float marketPrice) { return marketPrice + marketPrice * 1.35f; }

    void Visit(Engine::Fields& fields) override { fields("productsList", productsList); }
};

}  // namespace Velmora::Game
