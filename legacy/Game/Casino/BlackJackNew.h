#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "legacy/Game/Casino/BlackJackView.h"
#include "legacy/Game/Casino/OpenStakes.h"
#include "legacy/Game/Casino/TableRules.h"

namespace Casino {

/// A game of blackjack, wherever its cards are shown. A bet is paid for when the cards are dealt, and each hand is
/// settled exactly once. A player who gets up finds his cards as he left them. In names, a "bed" is a bet.
class BlackJackNew : public Engine::Component, public OpenStakes {
public:
    enum class State { Betting, Dealing, Playing, BankerPlays, Settling };

    Engine::Ref<BlackJackView> view;
    int currentOrder = 30000;            // the table's limit
    float chipFlipWaitDuration = 0.55f;  // seconds from card to card

    Engine::Event<> OnChanged;
    Engine::Event<> OnCardDealt;
    /// With what the hand brought or took.
    Engine::Event<int> OnSettled;

    BlackJackNew();

    State Now() const { return state; }
    int CurrentBed() const { return currentBed; }
    const Hand& Player() const { return playerCards; }
    /// Nothing before all its cards are turned.
    int BankerShown() const { return allOpen ? bankerCards.total : 0; }

    void PlaceChip(int value);
    void BedCancel();
    void BedDeal();
    void CardHit();
    void CardStand();
    void SitDown() { StopSequence(telling); }
    /// Whoever has chips at stake is told what becomes of them.
    void GetUp();

    void OnWake() override;
    void OnStart() override;

protected:
    int Owed() const override { return isPaid ? 0 : currentBed; }

private:
    using Side = BlackJackView::Side;
    Engine::Sequence StartGame();
    Engine::Sequence EndTour();
    Engine::Sequence FinishedStatus();
    void GiveCardPlayer() { Deal(Side::Player, true); }
    void GiveCardBanker(bool faceUp = true) { Deal(Side::Banker, faceUp); }
    void Deal(Side side, bool faceUp);
    /// Whether the first cards decide the hand.
    bool CheckBlackJack() const { return playerCards.IsBest() || bankerCards.IsBest(); }
    TableRules& Rules() { return rules ? *rules : ordinary; }
    Engine::Sequence TurnHiddenCard();
    /// Nobody counts a card that is still in the air.
    Engine::Sequence CardsLie();
    Engine::Sequence Hit();
    /// Whether the card that he has just drawn ends his turn.
    bool PlayerCheckStatus();
    bool CanPlay() const { return state == State::Playing && !cardFlowing; }
    /// As soon as it is certain whether the cards wait for the player or have decided without him.
    Engine::Sequence TellWhoLeft();
    /// Money changes here and nowhere else after the deal.
    void Pay();
    /// For the next game. Regulars find their bet laid again.
    void AgainGameBedMenu(int returned);
    void ClearBed();
    void Enter(State next);

    std::vector<Card> deckList;
    TableRules ordinary;
    Engine::Ref<TableRules> rules;  // other ones
    State state = State::Betting;
    int currentBed = 0;  // what the player has laid
    Hand playerCards, bankerCards;
    bool allOpen = false;
    bool isPaid = true;
    bool cardFlowing = false;
    Engine::SequenceHandle running, telling;
};

}  // namespace Casino
