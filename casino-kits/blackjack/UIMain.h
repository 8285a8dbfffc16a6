#pragma once

#include "legacy/Game/Casino/BlackJackView.h"

namespace Engine {
class Label;
class Template;
}  // namespace Engine

namespace Casino::Kit {

class CardsSlot;
class ChipBlackJack;

/// Blackjack on a screen of its own, without a table.
class UIMain : public BlackJackView {
public:
    Engine::Ref<CardsSlot> playerSlot, bankerSlot;
    Engine::Ref<ChipBlackJack> chip;
    const Engine::Template* cardPrefab = nullptr;  // with a CardBlackJack and a Card
    Engine::Ref<Engine::SceneObject> winPanel;
    Engine::Ref<Engine::SceneObject> winBJ;  // 21 pays more than the stake
    Engine::Ref<Engine::Label> winMoneyBlackJack;

    void LayCard(Side side, int place, const Casino::Card& card, bool faceUp) override;
    void TurnHiddenCard() override;
    void ClearCards() override;
    void LayChips(int sum) override;
    void ClearChips() override;
    Engine::Sequence PayChips(int sum, bool blackjack) override;
    Engine::Sequence CollectChips(bool playerWin) override;

private:
    void ShowWinChips(int sum, bool blackjack) const;

    int chips = 0;
};

}  // namespace Casino::Kit
