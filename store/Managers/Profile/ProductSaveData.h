#pragma once

#include "engine/storage/Record.h"

namespace Velmora::Game {

/// A product's prices in this shop, and whether it can be ordered.
class ProductSaveData : public Engine::Record {
public:
    ProductSaveData() = default;
    ProductSaveData(std::string specialId, float marketPrice, float avarageSellPrice, float playerEnteredPrice,
                    bool isUnlocked);

    std::string specialId;
    float marketPrice = 0;         // the supplier's price
    float avarageSellPrice = 0;    // what customers think it is worth
    float playerEnteredPrice = 0;  // the price on the tag
    bool isUnlocked = false;

    bool IsUnlocked() const { return isUnlocked; }
    /// Whether a customer finds it too expensive. The limit is random each time.
    bool IsExpensivePrice() const;
    bool IsCheapPrice() const;

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game
