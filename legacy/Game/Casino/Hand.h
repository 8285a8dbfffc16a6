#pragma once

#include <string>

namespace Casino {

/// "sA", "h10": how it is printed, and what it counts. An ace counts 11 or 1.
struct Card {
    std::string print;
    int value;
    static constexpr int Ace = 1;
};

/// The cards that one side holds, counted as they come.
struct Hand {
    static constexpr int Best = 21;

    int cards = 0;
    int total = 0;
    bool hasAce = false;

    void Add(const Card& card);
    bool IsBust() const { return total > Best; }
    bool IsBest() const { return total == Best; }
    /// The bank draws while it is behind.
    bool DrawsAgainst(const Hand& player) const { return total < Best && total < player.total; }

private:
    int highAces = 0;  // still counted as 11
};

/// What differs from table to table.
struct TableRules {
    bool hasOneDeck = false;    // no card comes twice in a hand; else nobody gets a second ace
    bool bankGambles = false;   // it may stop before it is ahead, and go on when it is even
    bool laysBetAgain = false;  // after each hand, if the player can afford it
    int bestReturns = 2;        // for a bet of 1, with a 21

    bool BankDraws(const Hand& bank, const Hand& player) const;
    /// What comes back for a bet of 1, once nobody draws any more: 2 or more for a win, 1 for a tie.
    int Payout(const Hand& player, const Hand& bank) const;
};

}  // namespace Casino
