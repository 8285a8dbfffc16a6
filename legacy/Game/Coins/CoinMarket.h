#pragma once

#include <array>
#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Label;
class Rect;
class Template;
}  // namespace Engine

namespace Hollwick {

class CoinUIParent;

/// Each coin with its prices, and the course of the chosen one.
class CoinMarket : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    inline static Engine::StaticEvent<> OnRepriced;

    Engine::Ref<const Engine::Template> coinPrefab;
    Engine::Ref<Engine::SceneObject> parentCoins;
    Engine::Ref<Engine::Label> courseName;
    std::array<Engine::Ref<Engine::SceneObject>, 24> course;  // a column for each price, the latest last
    Engine::Ref<Engine::Rect> courseArea;                     // as high as the dearest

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
