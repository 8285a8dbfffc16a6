#pragma once

#include "engine/scene/Component.h"

namespace Casino {

struct Card;

/// How a game of blackjack is shown: cards and chips, on a table or on a screen. The game tells it what happens.
class BlackJackView : public Engine::Component {
public:
    enum class Side { Player, Banker };

    /// `place` is 0 for a side's first card.
    virtual void LayCard(Side side, int place, const Card& card, bool faceUp) = 0;
    virtual void TurnHiddenCard() = 0;
    virtual void ClearCards() = 0;

    /// The player's bet grows.
    virtual void LayChips(int sum) = 0;
    virtual void ClearChips() = 0;
    /// The bank adds the winnings to the bet.
    virtual Engine::Sequence PayChips(int sum, bool blackjack) = 0;
    virtual Engine::Sequence CollectChips(bool playerWin) = 0;
};

}  // namespace Casino
