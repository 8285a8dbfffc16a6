/*
 * Keeps a row for each coin and draws the chart of the chosen one from its kept prices. OpenUI
 * adds missing rows, ShowCoins refills them, and Choose marks the chosen row and redraws;
 * OnRepriced runs ShowCoins again. Rows are not removed when a profile has fewer coins, so
 * ShowCoins stops at the shorter count.
 */
#include "legacy/Game/Coins/CoinMarket.h"

#include <algorithm>
#include <numeric>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/LineGraph.h"
#include "engine/ui/Rect.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "legacy/Game/Coins/CoinUIParent.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::Game::PlayerDatabase;

void CoinMarket::OnEnable() { WhileEnabled(OnRepriced, this, &CoinMarket::ShowCoins); }

void CoinMarket::OpenUI() {
    ComputerWindowTab::OpenUI();
    while (coinsList.size() < PlayerDatabase::Instance()->coins.size()) {
        auto& row = *Trekmont::UISystem::RightToLeftMirror::Make(*coinPrefab, *parentCoins).Get<CoinUIParent>();
        row.coinMarket = *this;
        coinsList.emplace_back(row);
    }
    ShowCoins();
}

void CoinMarket::ShowCoins() {
    const auto count = std::min(coinsList.size(), PlayerDatabase::Instance()->coins.size());
    for (std::size_t i = 0; i < count; ++i) coinsList[i]->Setup(static_cast<int>(i));
    Choose(chosen);
}

void CoinMarket::Choose(int coin) {
    chosen = coin;
    for (const auto& row : coinsList) row->SetChosen(row->CoinID() == coin);
    ShowPriceChart();
}

std::optional<float> CoinMarket::DayAverage(const Velmora::Game::Coin& coin, int day) {
    const auto& prices = coin.coinDayDatas;
    if (std::ssize(prices) <= PricesADay * day) return {};
    // A later day begins with the last price of the day before: day 0 spans the indices 0 to 7,
    // day 1 has 7 to 15, day 2 has 15 to 23. With 9 prices, day 1 is the mean of indices 7 and 8.
    const auto begin = prices.begin() + DayBreak(day);
    const auto end = prices.begin() + std::min<std::ptrdiff_t>(DayBreak(day + 1) + 1, std::ssize(prices));
    return std::accumulate(begin, end, 0.0f) / static_cast<float>(end - begin);
}

void CoinMarket::ShowPriceChart() const {
    const auto& coins = PlayerDatabase::Instance()->coins;
    // The choice may stem from a profile with more coins.
    if (static_cast<std::size_t>(chosen) >= coins.size()) return;
    const auto& coin = coins[static_cast<std::size_t>(chosen)];
    chartTitle->SetText({"Coins", coin.coinName});
    priceChart->points.clear();
    const auto& prices = coin.coinDayDatas;
    if (prices.empty()) return;
    // A price that hardly moves is drawn in the middle.
    const auto [lowest, highest] = std::ranges::minmax(prices);
    // Prices from 50 to 100 fill the whole height. From 100 to 102 the range is 10.2, a tenth of
    // the highest, so they stay between about 0.4 and 0.6. The 0.01 prevents a division by 0.
    const float middle = (lowest + highest) / 2, range = std::max({highest - lowest, highest / 10, 0.01f});
    const auto height = [&](float price) { return 0.5f + (price - middle) / range; };
    // The width is for 24 prices, so 12 of them end at 11/23, just before the middle.
    for (std::size_t i = 0; i < prices.size(); ++i)
        priceChart->points.emplace_back(static_cast<float>(i) / (Prices - 1), height(prices[i]));
    for (int day = 0; day < Days; ++day) {
        const auto average = DayAverage(coin, day);
        auto& line = *averages[static_cast<std::size_t>(day)];
        line.Owner().SetActive(average.has_value());
        line.anchorMin.y = line.anchorMax.y = height(average.value_or(middle));
    }
}

}  // namespace Hollwick
