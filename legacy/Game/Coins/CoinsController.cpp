/*
 * Moves the coin prices. About every three hours of the profile's clock, Reprice records the
 * current price of each coin, chooses a new target and starts a slow glide of nowValue towards it;
 * then OnRepriced tells the market. OpenMarket, run on enabling and after a load of the database,
 * fills an empty list and caps the prices it finds.
 */
#include "legacy/Game/Coins/CoinsController.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "engine/core/Random.h"
#include "legacy/Game/Coins/CoinMarket.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

namespace {

auto& Coins() { return Velmora::Game::PlayerDatabase::Instance()->coins; }

}  // namespace

void CoinsController::OnEnable() {
    WhileEnabled(Velmora::EventManager::OnPlayerDatabaseLoad, this, &CoinsController::OpenMarket);
    OpenMarket();
}

void CoinsController::OpenMarket() {
    if (Coins().empty()) Coins() = firstCoins;
    for (auto& coin : Coins()) {
        const float highest = HighestPrice(coin);
        for (float* price : {&coin.nowValue, &coin.targetValue}) *price = std::min(highest, *price);
        for (float& price : coin.coinDayDatas) price = std::min(highest, price);
    }
}

float CoinsController::HighestPrice(const Velmora::Game::Coin& coin) const {
    constexpr float Times = 10;
    const auto first = std::ranges::find(firstCoins, coin.coinName, &Velmora::Game::Coin::coinName);
    // A coin first worth 5 can reach 50. One that is not in firstCoins is capped at ten times its
    // current price, so its cap moves along.
    return Times * (first == firstCoins.end() ? coin.nowValue : first->nowValue);
}

void CoinsController::OnFrame() {
    const auto& profile = *Velmora::Game::PlayerDatabase::Instance();
    constexpr int Hours = 3;
    const int hour = static_cast<int>(profile.hourValue) % Hours;
    // Arms once the minutes pass 5 in the second hour of a block: armed during hour 10, it fires
    // once when hour 12 comes.
    if (hour == 1 && profile.munitesValue > 5) saveCoinValue = true;
    if (hour != 0 || !saveCoinValue) return;
    saveCoinValue = false;
    for (int i = 0; i < static_cast<int>(Coins().size()); ++i) Reprice(i);
    CoinMarket::OnRepriced();
}

void CoinsController::Reprice(int index) {
    constexpr float Lowest = 0.5f;
    auto& coin = Coins()[static_cast<std::size_t>(index)];
    const float highest = HighestPrice(coin);
    coin.targetValue += CalculateCurrentValue(coin.nowValue, index);
    // With a cap of 50, 60 becomes 40.
    if (coin.targetValue > highest) coin.targetValue = 2 * highest - coin.targetValue;  // as far below it
    if (coin.targetValue <= 0) coin.targetValue = Lowest;
    auto& samples = coin.coinDayDatas;
    if (std::ssize(samples) >= CoinMarket::Prices) samples.erase(samples.begin());
    // Comes before AvaregeCalculate, which divides by the number of samples and so needs at least
    // one.
    samples.push_back(coin.nowValue);
    AvaregeCalculate(index);
    UpgradeValuesCoins(index);
}

/// How far the target moves: by no more than the coin is worth, and never below zero.
float CoinsController::CalculateCurrentValue(float avaregeValue, int index) {
    const float step = Engine::Random::Range(-avaregeValue, avaregeValue);
    // A target of 2 with a step of -3 would fall to -1, so it rises to 5 instead.
    return step + Coins()[static_cast<std::size_t>(index)].targetValue < 0 ? std::abs(step) : step;
}

void CoinsController::AvaregeCalculate(int indexCoin) {
    auto& coin = Coins()[static_cast<std::size_t>(indexCoin)];
    const auto& samples = coin.coinDayDatas;
    coin.beforeOneDayValue = std::accumulate(samples.begin(), samples.end(), 0.0f) / static_cast<float>(samples.size());
}

void CoinsController::UpgradeValuesCoins(int index) {
    constexpr float Seconds = 4000;
    // The glide keeps the index rather than a reference, which a change of the list could leave
    // dangling.
    const auto at = static_cast<std::size_t>(index);
    // The profile may have changed by then.
    const auto get = [at] { return at < Coins().size() ? Coins()[at].nowValue : 0; };
    const auto set = [at](float value) {
        if (at < Coins().size()) Coins()[at].nowValue = value;
    };
    // Two glides on one coin would both write its price; the new one starts from where the old one
    // stopped.
    if (const auto running = glides.find(index); running != glides.end()) running->second.Kill();
    glides.insert_or_assign(index, Engine::Tween::Value(*this, get, set, Coins()[at].targetValue, Seconds));
}

}  // namespace Hollwick
