/*
 * Judges a product's tag price against the price that customers expect. The limits are drawn anew
 * on each call, so two calls with the same prices can disagree.
 */
#include "store/Managers/Profile/ProductSaveData.h"

#include "engine/core/Random.h"

namespace Velmora::Game {

ProductSaveData::ProductSaveData(std::string specialId, float marketPrice, float avarageSellPrice,
                                 float playerEnteredPrice, bool isUnlocked)
    : specialId(std::move(specialId)),
      marketPrice(marketPrice),
      avarageSellPrice(avarageSellPrice),
      playerEnteredPrice(playerEnteredPrice),
      isUnlocked(isUnlocked) {}

bool ProductSaveData::IsExpensivePrice() const {
    constexpr float Strict = 0.155f, Generous = 0.25f;  // share above the expected price
    // For an expected price of 100 the surplus lies between 15.5 and 25: 115 is never too
    // expensive, 126 always is.
    const float tolerated = Engine::Random::Range(avarageSellPrice * Strict, avarageSellPrice * Generous);
    return playerEnteredPrice >= avarageSellPrice + tolerated;
}

bool ProductSaveData::IsCheapPrice() const {
    // For an expected price of 100 the limit lies between 60 and 90: 50 is always cheap, 95 never.
    return playerEnteredPrice <= avarageSellPrice * Engine::Random::Range(0.6f, 0.9f);
}

void ProductSaveData::Visit(Engine::Fields& fields) {
    fields("specialId", specialId)("marketPrice", marketPrice)("avarageSellPrice", avarageSellPrice);
    fields("playerEnteredPrice", playerEnteredPrice)("isUnlocked", isUnlocked);
}

}  // namespace Velmora::Game
