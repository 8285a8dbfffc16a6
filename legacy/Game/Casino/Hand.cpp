/*
 * Keeps a running total as cards are added, counting an ace as 11 until that would take the hand
 * over 21.
 */
#include "legacy/Game/Casino/Hand.h"

namespace Casino {

void Hand::Add(const Card& card) {
    constexpr int MoreForAnAce = 10;
    ++cards;
    total += card.value;
    if (card.value == Card::Ace) {
        hasAce = true;
        ++highAces;
        total += MoreForAnAce;
    }
    // An ace, a 5 and a 9 count 11, 16, then 25, which falls to 15.
    for (; total > Best && highAces > 0; --highAces) total -= MoreForAnAce;
}

}  // namespace Casino
