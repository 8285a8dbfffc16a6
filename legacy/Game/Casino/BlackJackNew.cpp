/*
 * Plays one hand of blackjack at a time, from Betting through Dealing, Playing, BankerPlays and
 * Settling back to Betting. BedDeal takes the stake and starts StartGame; CardHit and CardStand
 * carry on from Playing, and a hand decided by its first cards skips straight to FinishedStatus,
 * which pays and clears the table. Each card goes through Deal and is followed by WaitForCards,
 * whose cardFlowing flag holds back the player's next move. isPaid is false only while a bought
 * stake is open, and Pay, Owed and GetUp depend on it.
 */
#include "legacy/Game/Casino/BlackJackNew.h"

#include <string>
#include <utility>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "store/Managers/PlayerDatabase.h"

namespace Casino {

using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

BlackJackNew::BlackJackNew() {
    const std::pair<const char*, int> ranks[] = {{"A", Card::Ace}, {"2", 2},  {"3", 3}, {"4", 4}, {"5", 5},
                                                 {"6", 6},         {"7", 7},  {"8", 8}, {"9", 9}, {"10", 10},
                                                 {"J", 10},        {"Q", 10}, {"K", 10}};
    // Four suits of thirteen ranks make 52 cards. The print is the suit's letter and the rank,
    // such as "h10" or "sA".
    for (const char* suit : {"s", "h", "d", "c"}) {
        for (const auto& [rank, value] : ranks) deckList.push_back({std::string(suit) + rank, value});
    }
}

void BlackJackNew::OnWake() { rules = Owner().Get<TableRules>(); }

void BlackJackNew::OnStart() { Engine::Random::Shuffle(deckList); }

void BlackJackNew::Enter(State next) {
    state = next;
    OnChanged();
}

// --- betting ------------------------------------------------------------------------------------------------------

void BlackJackNew::PlaceChip(int value) {
    const int total = currentBed + value;
    // A chip that would pass the limit is ignored without a message: on 29000 of 30000, a chip of
    // 1000 still fits, one of 2000 does not.
    if (state != State::Betting || total > currentOrder) return;
    // The player must own more than he bets: with 500, a total of 500 is refused. Nothing is taken
    // from him until BedDeal.
    if (PlayerDatabase::Instance()->money <= total) return PlayerDatabase::RefuseForMoney();
    currentBed = total;
    view->LayChips(value);
    Rules().OnChipsLaid(value);
    OnChanged();
}

void BlackJackNew::BedCancel() {
    if (state != State::Betting) return;
    // Takes back what PlaceChip reported, so it has to come before the bet is set to 0.
    Rules().OnChipsLaid(-currentBed);
    currentBed = 0;
    view->ClearChips();
    OnChanged();
}

void BlackJackNew::BedDeal() {
    if (state != State::Betting || currentBed <= 0) return;
    // If the purchase fails, the bet stays on the table and the state stays Betting.
    if (!PlayerDatabase::Instance()->TryBuy(currentBed, true, MoneyPurpose::Stakes)) return;
    isPaid = false;
    running = StartSequence(StartGame());
}

// --- cards --------------------------------------------------------------------------------------------------------

void BlackJackNew::Deal(Side side, bool faceUp) {
    auto& hand = side == Side::Player ? playerCards : bankerCards;
    const auto& drawn = Rules().GetCard(deckList, hand);
    // The count is read before the card is added, so a side's first card lies at place 0.
    view->LayCard(side, hand.cards, drawn, faceUp);
    hand.Add(drawn);
    OnCardDealt();
}

Engine::Sequence BlackJackNew::TurnHiddenCard() {
    allOpen = true;
    view->TurnHiddenCard();
    co_await WaitForCards();
}

// --- a game -------------------------------------------------------------------------------------------------------

Engine::Sequence BlackJackNew::StartGame() {
    Enter(State::Dealing);
    for (int i = 0; i < 4; ++i) {
        // Either player, player, bank, bank, or by turns beginning with the player. Both ways the
        // bank's second card is the last of the four, i == 3, and that one lies face down.
        const bool isBankers = Rules().DealsPlayerFirst() ? i >= 2 : i % 2 == 1;
        if (isBankers) GiveCardBanker(i < 3);
        else GiveCardPlayer();
        co_await WaitForCards();
    }
    if (!CheckBlackJack()) co_return Enter(State::Playing);
    co_await TurnHiddenCard();
    co_await FinishedStatus();
}

Engine::Sequence BlackJackNew::WaitForCards() {
    cardFlowing = true;
    co_await Engine::Seconds(chipFlipWaitDuration);
    cardFlowing = false;
    // Deal does not raise OnChanged, so listeners hear of a new total only after the wait.
    OnChanged();
}

void BlackJackNew::CardHit() {
    if (CanPlay()) running = StartSequence(Hit());
}

Engine::Sequence BlackJackNew::Hit() {
    GiveCardPlayer();
    co_await WaitForCards();
    // Otherwise the sequence just ends: the state is still Playing and cardFlowing is off, so the
    // player can move again.
    if (PlayerCheckStatus()) co_await EndTour();
}

bool BlackJackNew::PlayerCheckStatus() {
    return playerCards.IsBust() || (playerCards.IsBest() && Rules().EndsAtBest());
}

void BlackJackNew::CardStand() {
    if (CanPlay()) running = StartSequence(EndTour());
}

Engine::Sequence BlackJackNew::EndTour() {
    Enter(State::BankerPlays);
    co_await TurnHiddenCard();
    // After a player's bust the bank draws nothing; it only turns its hidden card.
    while (!playerCards.IsBust() && Rules().BankDraws(bankerCards, playerCards)) {
        GiveCardBanker();
        co_await WaitForCards();
    }
    co_await FinishedStatus();
}

void BlackJackNew::Pay() {
    if (std::exchange(isPaid, true)) return;
    // The stake was taken at the deal, so this includes it. For a bet of 100, 200 is a win of 100,
    // 100 gives the stake back and 0 loses it. OnSettled passes on the full 200 or 100, or -100
    // for a loss.
    const int returned = Rules().Payout(currentBed, playerCards, bankerCards);
    if (returned > 0) PlayerDatabase::Instance()->Change(returned, MoneyPurpose::Stakes);
    if (returned > currentBed) Hollwick::SkillTree::AddNewSkillPoint(Hollwick::SkillPointType::BlackjackWin);
    OnSettled(returned > 0 ? returned : -currentBed);
}

Engine::Sequence BlackJackNew::FinishedStatus() {
    constexpr float ForALook = 2.4f;
    Enter(State::Settling);
    const int returned = Rules().Payout(currentBed, playerCards, bankerCards);
    Pay();
    // The stake still lies on the table, so only the winnings are added: 150 if 250 comes back for
    // a bet of 100.
    if (returned > currentBed) co_await view->PayChips(returned - currentBed, playerCards.IsBest());
    co_await Engine::Seconds(ForALook);
    co_await view->CollectChips(returned > 0);
    AgainGameBedMenu(returned);
}

void BlackJackNew::AgainGameBedMenu(int returned) {
    // The rules need the bet before ClearBed sets it to 0, while PlaceChip has to wait for
    // ClearBed, as it works only in Betting. Checking the money first avoids a refusal the player
    // did not ask for.
    const int next = Rules().OnSettled(currentBed, returned);
    view->ClearCards();
    ClearBed();
    if (next > 0 && PlayerDatabase::Instance()->money > next) PlaceChip(next);
}

void BlackJackNew::ClearBed() {
    playerCards = bankerCards = {};
    allOpen = false;
    currentBed = 0;
    view->ClearChips();
    Enter(State::Betting);
}

void BlackJackNew::GetUp() {
    if (!isPaid) telling = StartSequence(NotifyAbsentPlayer());
}

Engine::Sequence BlackJackNew::NotifyAbsentPlayer() {
    co_await Engine::Until([this] { return isPaid || CanPlay(); });
    Engine::Wording message{"Casino", "Cards wait"};
    // The hands can still be read here, because FinishedStatus waits at least 2.4 seconds between
    // Pay and the clearing of the table.
    if (isPaid) {
        const auto outcome = OutcomeOf(Rules().Payout(currentBed, playerCards, bankerCards));
        message = {
            "Casino", "Cards fell", {std::to_string(playerCards.total), std::to_string(bankerCards.total), outcome}};
    }
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(message, false);
}

}  // namespace Casino
