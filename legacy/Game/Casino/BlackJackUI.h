#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Casino::Kit {
class UIButtonsPanel;
}

namespace Casino {

class BlackJackNew;

/// The blackjack table's screen: chips while betting, then two equal buttons.
class BlackJackUI : public Engine::Component {
public:
    struct ChipCasino {
        Engine::Ref<Engine::Button> button;
        int chipValue;
    };
    Engine::Ref<BlackJackNew> blackJackManager;
    std::vector<ChipCasino> chipButtons;
    Engine::Ref<Engine::SceneObject> gameButtons;  // for betting
    Engine::Ref<Engine::Button> btnDeal, btnCancel;
    Engine::Ref<Kit::UIButtonsPanel> bedButtons;  // for playing
    Engine::Ref<Engine::Label> totalBidText, playerBedTotalText, bankerBedTotalText;
    Engine::Ref<Engine::SceneObject> playerBedInfo, bankerBedInfo;  // around the last two, once there are cards
    Engine::Ref<Engine::Label> outcomeText;
    Engine::Ref<Engine::SceneObject> outcomeInfo;  // around the outcome, until the cards are taken away

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void Refresh();
    void TellOutcome(int change);
    void WritePlayerBedText(int playerTotalBedValue) const;
    void WriteBankerBedText(int bankerTotalBedValue) const;
};

}  // namespace Casino
