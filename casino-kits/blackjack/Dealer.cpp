/*
 * Picks at random until a card turns up that isn't dealt yet. Cards are compared by address, so
 * the deck must stay in place and still hold an undealt card.
 */
#include "casino-kits/blackjack/Dealer.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "legacy/Game/Casino/Hand.h"

namespace Casino::Kit {

const Casino::Card& Dealer::GetRandomCard(std::span<const Casino::Card> deck) {
    const auto* card = &Engine::Random::Pick(deck);
    while (std::ranges::count(dealt, card)) card = &Engine::Random::Pick(deck);
    dealt.push_back(card);
    return *card;
}

}  // namespace Casino::Kit
