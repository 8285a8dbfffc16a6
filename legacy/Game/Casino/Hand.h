#pragma once

#include <string>

namespace Casino {

/// "sA", "h10": how a card is printed, and what it counts. An ace counts 11 or 1.
struct Card {
    std::string print;
    int value;
    static constexpr int Ace = 1;
};

/// The cards that one side holds, counted as they are dealt.
struct Hand {
    static constexpr int Best = 21;

    int cards = 0;
    int total = 0;
    bool hasAce = false;

    void Add(const Card& card);
    bool IsBust() const { return total > Best; }
    bool IsBest() const { return total == Best; }
    /// With the first two cards alone.
    bool IsBlackjack() const { return IsBest() && cards == 2; }
    /// The bank draws while it is behind.
    bool DrawsAgainst(const Hand& player) const { return total < Best && total < player.total; }

private:
    int highAces = 0;  // still counted as 11
};

}  // namespace Casino
