#include "legacy/Game/Coins/CoinsController.h"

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
}

void CoinsController::OnFrame() {
    const auto& profile = *Velmora::Game::PlayerDatabase::Instance();
    constexpr int Hours = 3;
    const int hour = static_cast<int>(profile.hourValue) % Hours;
    if (hour == 1 && profile.munitesValue > 5) saveCoinValue = true;
    if (hour != 0 || !saveCoinValue) return;
    saveCoinValue = false;
    for (int i = 0; i < static_cast<int>(Coins().size()); ++i) Reprice(i);
    CoinMarket::OnRepriced();
}

void CoinsController::Reprice(int index) {
    constexpr float Lowest = 0.5f;
    auto& coin = Coins()[static_cast<std::size_t>(index)];
    coin.targetValue += CalculateCurrentValue(coin.nowValue, index);
    if (coin.targetValue <= 0) coin.targetValue = Lowest;
    auto& samples = coin.coinDayDatas;
    if (std::ssize(samples) >= CoinMarket::Prices) samples.erase(samples.begin());
    samples.push_back(coin.nowValue);
    AvaregeCalculate(index);
    UpgradeValuesCoins(index);
}

/// How far the goal moves: by no more than the coin is worth, and never below nothing.
float CoinsController::CalculateCurrentValue(float avaregeValue, int index) {
    const float step = Engine::Random::Range(-avaregeValue, avaregeValue);
    return step + Coins()[static_cast<std::size_t>(index)].targetValue < 0 ? std::abs(step) : step;
}

void CoinsController::AvaregeCalculate(int indexCoin) {
    auto& coin = Coins()[static_cast<std::size_t>(indexCoin)];
    const auto& samples = coin.coinDayDatas;
    coin.beforeOneDayValue = std::accumulate(samples.begin(), samples.end(), 0.0f) / static_cast<float>(samples.size());
}

void CoinsController::UpgradeValuesCoins(int index) {
    constexpr float Seconds = 4000;
    const auto at = static_cast<std::size_t>(index);
    // The profile may be another one by then.
    const auto get = [at] { return at < Coins().size() ? Coins()[at].nowValue : 0; };
    const auto set = [at](float value) {
        if (at < Coins().size()) Coins()[at].nowValue = value;
    };
    if (const auto running = glides.find(index); running != glides.end()) running->second.Kill();
    glides.insert_or_assign(index, Engine::Tween::Value(*this, get, set, Coins()[at].targetValue, Seconds));
}

}  // namespace Hollwick
