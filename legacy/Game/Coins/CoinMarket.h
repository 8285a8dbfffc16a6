#pragma once

#include <array>
#include <optional>
#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Label;
class LineGraph;
class Rect;
class Template;
}  // namespace Engine
namespace Velmora::Game {
class Coin;
}

namespace Hollwick {

class CoinUIParent;

/// Each coin with its prices, and a chart of the chosen one.
class CoinMarket : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    inline static Engine::StaticEvent<> OnRepriced;

    Engine::Ref<const Engine::Template> coinPrefab;
    Engine::Ref<Engine::SceneObject> parentCoins;
    Engine::Ref<Engine::Label> chartTitle;
    Engine::Ref<Engine::LineGraph> priceChart;

    /// A coin keeps the prices of the last days, the oldest first: one every three hours.
    static constexpr int Days = 3, PricesADay = 8, Prices = Days * PricesADay;
    std::array<Engine::Ref<Engine::Rect>, Days> averages;  // over the same area as the chart
    /// The index of a day's opening price, which is also the closing price of the day before.
    static constexpr int DayBreak(int day) { return day == 0 ? 0 : day * PricesADay - 1; }
    /// None before that day has begun.
    static std::optional<float> DayAverage(const Velmora::Game::Coin& coin, int day);

    void OpenUI() override;
    void OnEnable() override;
    void Choose(int coin);

private:
    void ShowCoins();
    void ShowPriceChart() const;

    std::vector<Engine::Ref<CoinUIParent>> coinsList;
    int chosen = 0;
};

}  // namespace Hollwick
