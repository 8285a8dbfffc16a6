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
    float marketPrice = 0;         // what the supplier takes
    float avarageSellPrice = 0;    // what customers think it is worth
    float playerEnteredPrice = 0;  // what the tag says
    bool isUnlocked = false;

    bool IsUnlocked() const { return isUnlocked; }
    /// Whether the customer who looks at it finds it too dear. Each has another idea of how much too much is.
    bool IsExpensivePrice() const;
    bool IsCheapPrice() const;

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Velmora::Game
