#pragma once

#include <vector>

#include "legacy/Game/Casino/BlackJackView.h"

namespace Engine {
class Template;
}

namespace Casino {

class SafeBlackJack;

/// Cards and chips on a table of wood and cloth. Positions are relative to the table.
class BlackJackTable : public BlackJackView {
public:
    Engine::Ref<SafeBlackJack> safeBlackJack;
    const Engine::Template* cardPrefab = nullptr;  // with a CardBlackJack
    // Where the first card of each side lies, and the step to the next.
    Engine::Vec3 playerCardTransform{0}, bankerCardTransform{0}, nextCard{0};
    Engine::Vec3 deck{0};     // in the shoe
    float deckYaw = 0;        // the direction of the shoe's mouth
    float jumpFloat = 0.12f;  // how high they fly

    void LayCard(Side side, int place, const Card& card, bool faceUp) override;
    void TurnHiddenCard() override;
    void ClearCards() override;
    void LayChips(int sum) override;
    void ClearChips() override;
    Engine::Sequence PayChips(int sum, bool blackjack) override;
    Engine::Sequence CollectChips(bool playerWin) override;

private:
    Engine::Ref<Engine::SceneObject> hideCard;
    std::vector<Engine::Ref<Engine::SceneObject>> addCards;
};

}  // namespace Casino
