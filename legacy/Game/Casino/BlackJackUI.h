#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Casino {

class BlackJackNew;

/// The blackjack table's screen: chips while one bets, then two equal buttons.
class BlackJackUI : public Engine::Component {
public:
    struct Chip {
        Engine::Ref<Engine::Button> button;
        int value;
    };
    Engine::Ref<BlackJackNew> table;
    std::vector<Chip> chips;
    Engine::Ref<Engine::SceneObject> gameButtons, bedButtons;  // for betting, and for playing
    Engine::Ref<Engine::Button> dealButton, cancelButton, hitButton, standButton;
    Engine::Ref<Engine::Label> totalBidText, playerBedTotalText, bankerBedTotalText;  // the last two stand in a badge

    void OnWake() override;
    void OnEnable() override { Refresh(); }

private:
    void Refresh();
};

}  // namespace Casino
