#pragma once

#include <span>

#include "legacy/Game/Casino/Hand.h"

namespace Casino {

/// How a blackjack table plays. These are the ordinary rules; a component beside the table may have others.
class TableRules {
public:
    virtual ~TableRules() = default;

    /// Nobody gets a second ace: the next card that isn't one comes instead.
    virtual const Card& GetCard(std::span<const Card> deck, const Hand& hand);
    virtual bool BankDraws(const Hand& bank, const Hand& player) const { return bank.DrawsAgainst(player); }
    /// Whether the player gets both his first cards before the bank gets any.
    virtual bool DealsPlayerFirst() const { return false; }
    /// Whether the bank's turn comes as soon as the player has drawn 21.
    virtual bool EndsAtBest() const { return false; }
    /// More than the bet for a win, the bet for a tie, else nothing.
    virtual int Payout(int bet, const Hand& player, const Hand& bank) const;

    /// Negative when chips are taken back.
    virtual void OnChipsLaid(int) {}
    /// The cards are gone. Returns what to bet on the next hand.
    virtual int OnSettled(int /*bet*/, int /*returned*/) { return 0; }
};

}  // namespace Casino
