/*
 * Keeps the player's chips in the preferences and decides when the bank draws, who wins and what a
 * bet returns. Chips leave the count when they are laid, and settling a round pays back into it
 * and frees the dealt cards.
 */
#include "casino-kits/blackjack/Game.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/storage/Preferences.h"
#include "legacy/SDK/GAZumo.h"

namespace Casino::Kit {

using Engine::Preferences;

namespace {

constexpr const char* Counter = "Money";

}  // namespace

int Game::Money() const { return Preferences::GetInt(Counter, DEFAULT_MONEY); }

void Game::SetMoney(int value) {
    Preferences::SetInt(Counter, std::max(value, 0));
    Preferences::Save();
}

bool Game::BankDraws(const Hand& banker, const Hand& player) const {
    if (player.IsBust() || banker.total >= Hand::Best || banker.total > player.total) return false;
    // The bank surely draws below 17, in 7 of 10 cases at 17, rarely at 18 or 19, and not at 20.
    const float chance = banker.total < 17 ? 1 : banker.total == 17 ? 0.7f : banker.total < 20 ? 0.05f : 0;
    return Engine::Random::Range(0.0f, 1.0f) < chance;
}

Game::RESULT Game::CheckResult(const Hand& player, const Hand& banker) {
    // Comes first, so a player who is bust loses even if the bank is bust too.
    if (player.IsBust()) return RESULT::BANKER_WIN;
    if (banker.IsBust() || player.total > banker.total) return RESULT::PLAYER_WIN;
    return player.total == banker.total ? RESULT::NONE : RESULT::BANKER_WIN;
}

int Game::Payout(int bet, const Hand& player, const Hand& banker) const {
    switch (CheckResult(player, banker)) {
        case RESULT::NONE: return bet;
        case RESULT::BANKER_WIN: return 0;
        case RESULT::PLAYER_WIN: break;
    }
    // Includes the stake: a bet of 50 returns 100, or 150 with the best hand. Halves are dropped,
    // so 5 returns 14.
    return 2 * (player.IsBest() ? bet * 3 / 2 : bet);
}

int Game::OnSettled(int bet, int returned) {
    constexpr int Reward = 500;
    if (returned != bet) Velmora::GAZumo::SendEvent(returned > bet ? "BlackJackWin" : "BlackJackLose");
    dealer.Recycle();
    if (returned > 0) SetMoney(Money() + returned + (returned > bet ? bet : 0));
    // Worked out before the reward, so a player who has just run out doesn't repeat his bet with
    // the house's chips.
    const int lastChips = Money() < bet ? 0 : bet;
    if (Money() == 0) {
        SetMoney(Reward);
        ShowRewards(Reward);
    }
    return lastChips;
}

}  // namespace Casino::Kit
