/*
 * Draws blackjack cards and settles a hand. Drawing doesn't remove a card from the deck, so the
 * same one can come again.
 */
#include "legacy/Game/Casino/TableRules.h"

#include <algorithm>

#include "engine/core/Random.h"

namespace Casino {

const Card& TableRules::GetCard(std::span<const Card> deck, const Hand& hand) {
    const auto& drawn = Engine::Random::Pick(deck);
    if (drawn.value != Card::Ace || !hand.hasAce) return drawn;
    // The deck must hold at least one card that isn't an ace.
    return *std::ranges::find_if(deck, [](const Card& card) { return card.value != Card::Ace; });
}

int TableRules::Payout(int bet, const Hand& player, const Hand& bank) const {
    // Checked first, so a bust player gets nothing even if the bank is bust too.
    if (player.IsBust()) return 0;
    // A player dealt 21 has won before the bank's second card counts.
    if (player.IsBlackjack() || bank.IsBust() || player.total > bank.total) return 2 * bet;
    return player.total == bank.total ? bet : 0;
}

}  // namespace Casino
