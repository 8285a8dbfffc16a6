#include "legacy/Game/Casino/Hand.h"

namespace Casino {

void Hand::Add(const Card& card) {
    constexpr int MoreForAnAce = 10;
    ++cards;
    if (card.value == Card::Ace) {
        hasAce = true;
        isAceReduced = total > MoreForAnAce;
        total += isAceReduced ? 1 : 1 + MoreForAnAce;
        return;
    }
    if (total + card.value > Best && hasAce && !isAceReduced) {
        total -= MoreForAnAce;
        isAceReduced = true;
    }
    total += card.value;
}

int Payout(const Hand& player, const Hand& bank) {
    if (player.IsBust()) return 0;
    if (bank.IsBust() || player.total > bank.total) return 2;
    return player.total == bank.total ? 1 : 0;
}

}  // namespace Casino
