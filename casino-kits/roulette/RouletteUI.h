#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
class Template;
}  // namespace Engine

namespace Casino {

class BetSpace;
class SceneRoulette;

/// The roulette table's screen: which chip is laid next, what can be done, and the last fifteen numbers.
class RouletteUI : public Engine::Component {
public:
    struct Chip {
        Engine::Ref<Engine::Button> button;
        int value;
    };
    Engine::Ref<SceneRoulette> table;
    std::vector<Chip> chips;
    Engine::Ref<Engine::Label> textBet, textBalance;
    Engine::Ref<Engine::Button> clearButton, undoButton, rebetButton, rollButton;
    Engine::Ref<Engine::SceneObject> historyContent;
    const Engine::Template* historyPrefab = nullptr;
    Engine::Ref<Engine::SceneObject> winPanel;  // shown with what was won, and with the stake
    Engine::Ref<Engine::Label> winText;

    void OnWake() override;
    void OnEnable() override { Refresh(); }

private:
    void Select(std::size_t chip);
    void Refresh();
    void ShowResult(int number, int win);

    std::size_t selected = 0;
};

}  // namespace Casino
