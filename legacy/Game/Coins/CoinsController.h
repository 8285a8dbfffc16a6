#pragma once

#include <map>

#include "engine/scene/Component.h"
#include "engine/scene/Tween.h"
#include "store/Managers/Profile/Coin.h"

namespace Hollwick {

/// The coin market: every three hours each coin gets a new target price, and drifts towards it.
class CoinsController : public Engine::Component {
public:
    std::vector<Velmora::Game::Coin> firstCoins;  // for a profile that has none yet

    void OnEnable() override;
    void OnFrame() override;

private:
    void OpenMarket();
    /// Ten times the initial price, or a coin would soon be worth more than the town.
    float HighestPrice(const Velmora::Game::Coin& coin) const;
    void Reprice(int index);
    static float CalculateCurrentValue(float avaregeValue, int index);
    /// The mean of all prices that are kept.
    static void AvaregeCalculate(int indexCoin);
    void UpgradeValuesCoins(int index);

    bool saveCoinValue = false;  // the hour between two pricings has passed
    std::map<int, Engine::Tween> glides;
};

}  // namespace Hollwick
