#include "legacy/Game/Casino/Hand.h"

#include "engine/core/Random.h"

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
    for (; total > Best && highAces > 0; --highAces) total -= MoreForAnAce;
}

bool TableRules::BankDraws(const Hand& bank, const Hand& player) const {
    if (!bankGambles) return bank.DrawsAgainst(player);
    if (player.IsBust() || bank.total >= Hand::Best || bank.total > player.total) return false;
    const float chance = bank.total < 17 ? 1 : bank.total == 17 ? 0.7f : bank.total < 20 ? 0.05f : 0;
    return Engine::Random::Range(0.0f, 1.0f) < chance;
}

int TableRules::Payout(const Hand& player, const Hand& bank) const {
    if (player.IsBust()) return 0;
    if (bank.IsBust() || player.total > bank.total) return player.IsBest() ? bestReturns : 2;
    return player.total == bank.total ? 1 : 0;
}

}  // namespace Casino
