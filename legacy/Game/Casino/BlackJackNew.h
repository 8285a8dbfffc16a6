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
    float chipFlipWaitDuration = 0.55f;  // seconds between cards

    Engine::Event<> OnChanged;
    Engine::Event<> OnCardDealt;
    /// What the hand won or lost.
    Engine::Event<int> OnSettled;

    BlackJackNew();

    State Now() const { return state; }
    int CurrentBed() const { return currentBed; }
    const Hand& Player() const { return playerCards; }
    /// 0 until all the bank's cards are turned.
    int BankerShown() const { return allOpen ? bankerCards.total : 0; }

    void PlaceChip(int value);
    void BedCancel();
    void BedDeal();
    void CardHit();
    void CardStand();
    void SitDown() { StopSequence(telling); }
    /// Tells a player with chips at stake what becomes of them.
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
    /// Waits until no card is in the air.
    Engine::Sequence WaitForCards();
    Engine::Sequence Hit();
    /// Whether the card just drawn ends the player's turn.
    bool PlayerCheckStatus();
    bool CanPlay() const { return state == State::Playing && !cardFlowing; }
    /// Tells a player who has left how the game stands, as soon as it is certain whether it waits for him or has ended
    /// without him.
    Engine::Sequence NotifyAbsentPlayer();
    /// The only place after the deal where money changes hands.
    void Pay();
    /// Prepares the next game. Regulars find their bet already laid.
    void AgainGameBedMenu(int returned);
    void ClearBed();
    void Enter(State next);

    std::vector<Card> deckList;
    TableRules ordinary;
    Engine::Ref<TableRules> rules;  // none for the ordinary ones
    State state = State::Betting;
    int currentBed = 0;  // what the player has bet
    Hand playerCards, bankerCards;
    bool allOpen = false;
    bool isPaid = true;
    bool cardFlowing = false;
    Engine::SequenceHandle running, telling;
};

}  // namespace Casino
