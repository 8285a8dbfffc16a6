#include "legacy/Game/Casino/BlackJackNew.h"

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
    if (state != State::Betting || total > currentOrder || PlayerDatabase::Instance()->money <= total) return;
    currentBed = total;
    view->LayChips(value);
    Rules().OnChipsLaid(value);
    OnChanged();
}

void BlackJackNew::BedCancel() {
    if (state != State::Betting) return;
    Rules().OnChipsLaid(-currentBed);
    currentBed = 0;
    view->ClearChips();
    OnChanged();
}

void BlackJackNew::BedDeal() {
    auto& profile = *PlayerDatabase::Instance();
    if (state != State::Betting || currentBed <= 0 || !profile.CanBuy(currentBed)) return;
    profile.Change(-currentBed, MoneyPurpose::Stakes);
    isPaid = false;
    running = StartSequence(StartGame());
}

// --- cards --------------------------------------------------------------------------------------------------------

void BlackJackNew::Deal(Side side, bool faceUp) {
    auto& hand = side == Side::Player ? playerCards : bankerCards;
    const auto& drawn = Rules().GetCard(deckList, hand);
    view->LayCard(side, hand.cards, drawn, faceUp);
    hand.Add(drawn);
    if (side == Side::Banker && faceUp) bankerOpen = bankerCards.total;
    OnCardDealt();
}

void BlackJackNew::TurnHiddenCard() {
    if (!std::exchange(allOpen, true)) view->TurnHiddenCard();
}

// --- a game -------------------------------------------------------------------------------------------------------

Engine::Sequence BlackJackNew::StartGame() {
    Enter(State::Dealing);
    for (int i = 0; i < 4; ++i) {
        if (i % 2) GiveCardBanker(i < 3);
        else GiveCardPlayer();
        OnChanged();
        co_await Engine::Seconds(chipFlipWaitDuration);
    }
    if (CheckBlackJack()) co_await FinishedStatus();
    else Enter(State::Playing);
}

void BlackJackNew::CardHit() {
    if (state != State::Playing) return;
    GiveCardPlayer();
    OnChanged();
    PlayerCheckStatus();
}

void BlackJackNew::PlayerCheckStatus() {
    if (playerCards.IsBust()) running = StartSequence(FinishedStatus());
    else if (playerCards.IsBest() && Rules().EndsAtBest()) running = StartSequence(EndTour());
}

void BlackJackNew::CardStand() {
    if (state == State::Playing) running = StartSequence(EndTour());
}

Engine::Sequence BlackJackNew::EndTour() {
    Enter(State::BankerPlays);
    TurnHiddenCard();
    co_await Engine::Seconds(chipFlipWaitDuration);
    while (Rules().BankDraws(bankerCards, playerCards)) {
        GiveCardBanker();
        OnChanged();
        co_await Engine::Seconds(chipFlipWaitDuration);
    }
    co_await FinishedStatus();
}

void BlackJackNew::Pay() {
    if (std::exchange(isPaid, true)) return;
    const int returned = Rules().Returned(currentBed, playerCards, bankerCards);
    if (returned > 0) PlayerDatabase::Instance()->Change(returned, MoneyPurpose::Stakes);
    if (returned > currentBed) Hollwick::SkillTree::AddNewSkillPoint(Hollwick::SkillPointType::BlackjackWin);
    OnSettled(returned > 0 ? returned : -currentBed);
}

Engine::Sequence BlackJackNew::FinishedStatus() {
    constexpr float ForALook = 2.4f;
    Enter(State::Settling);
    TurnHiddenCard();
    const int returned = Rules().Returned(currentBed, playerCards, bankerCards);
    Pay();
    if (returned > currentBed) co_await view->PayChips(returned - currentBed);
    co_await Engine::Seconds(ForALook);
    co_await view->CollectChips(returned > 0);
    AgainGameBedMenu(returned);
}

void BlackJackNew::AgainGameBedMenu(int returned) {
    const int next = Rules().OnSettled(currentBed, returned);
    view->ClearCards();
    ClearBed();
    if (next > 0) PlaceChip(next);  // unless he has too little left
}

void BlackJackNew::ClearBed() {
    playerCards = bankerCards = {};
    bankerOpen = 0;
    allOpen = false;
    currentBed = 0;
    view->ClearChips();
    Enter(State::Betting);
}

void BlackJackNew::Leave() {
    if (state == State::Betting) return BedCancel();
    if (!isPaid) Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"Casino", "Cards wait"}, false);
}

}  // namespace Casino
