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

/// Each coin with its prices, and the course of the chosen one.
class CoinMarket : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    inline static Engine::StaticEvent<> OnRepriced;

    Engine::Ref<const Engine::Template> coinPrefab;
    Engine::Ref<Engine::SceneObject> parentCoins;
    Engine::Ref<Engine::Label> courseName;
    Engine::Ref<Engine::LineGraph> course;
    std::array<Engine::Ref<Engine::Rect>, 3> averages;  // of its days, across the same ground

    /// A coin keeps that many, the oldest first: one every three hours, for three days.
    static constexpr int Prices = 24;
    /// The price at which one of the days 0 to 3 begins, and the one before it ends.
    static constexpr int DayBreak(int day) { return day == 0 ? 0 : day * 8 - 1; }
    /// None before that day has begun.
    static std::optional<float> DayAverage(const Velmora::Game::Coin& coin, int day);

    void OpenUI() override;
    void OnEnable() override;
    void Choose(int coin);

private:
    void ShowCoins();
    void ShowCourse() const;

    std::vector<Engine::Ref<CoinUIParent>> coinsList;
    int chosen = 0;
};

}  // namespace Hollwick
