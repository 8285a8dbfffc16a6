#pragma once

#include "casino-kits/blackjack/Dealer.h"
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "legacy/Game/Casino/TableRules.h"

namespace Casino::Kit {

/// The regulars' game: one deck, a bank that gambles, and 21 pays more. The table keeps its own count of the player's
/// chips, and repeats his last bet while they last.
class Game : public Engine::Component, public TableRules {
public:
    static constexpr int DEFAULT_MONEY = 5000;
    enum class RESULT { NONE = 0, BANKER_WIN = 1, PLAYER_WIN = 2 };

    /// When the chips are used up, the house adds some.
    Engine::Event<int> ShowRewards;

    int Money() const;
    void SetMoney(int value);
    /// For when nobody draws any more cards.
    static RESULT CheckResult(const Hand& player, const Hand& banker);

    void OnStart() override { SetMoney(DEFAULT_MONEY); }
    const Casino::Card& GetCard(std::span<const Casino::Card> deck, const Hand&) override {
        return dealer.GetRandomCard(deck);
    }
    bool BankDraws(const Hand& banker, const Hand& player) const override;
    bool DealsPlayerFirst() const override { return true; }
    bool EndsAtBest() const override { return true; }
    int Payout(int bet, const Hand& player, const Hand& banker) const override;
    void OnChipsLaid(int chips) override { SetMoney(Money() - chips); }
    int OnSettled(int bet, int returned) override;

private:
    Dealer dealer;
};

}  // namespace Casino::Kit
