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
    /// The bank draws while it is behind.
    bool DrawsAgainst(const Hand& player) const { return total < Best && total < player.total; }

private:
    bool isAceReduced = false;
};

/// What comes back for a bet of 1, once nobody draws any more: 2 for a win, 1 for a tie.
int Payout(const Hand& player, const Hand& bank);

}  // namespace Casino
