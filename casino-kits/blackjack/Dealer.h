#pragma once

#include <span>
#include <vector>

namespace Casino {
struct Card;
}

namespace Casino::Kit {

/// Deals from one deck: cards that lie on the table aren't dealt again.
class Dealer {
public:
    const Casino::Card& GetRandomCard(std::span<const Casino::Card> deck);
    /// All cards go back.
    void Recycle() { dealt.clear(); }

private:
    std::vector<const Casino::Card*> dealt;
};

}  // namespace Casino::Kit
