#include "legacy/Game/Casino/BlackJackNew.h"

#include <utility>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "legacy/Game/Casino/CardFace.h"
#include "legacy/Game/Casino/ChipStack.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "store/Managers/PlayerDatabase.h"

namespace Casino {

using Engine::Tween;
using Engine::Vec3;
using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

namespace {

constexpr Vec3 FaceUp{0}, FaceDown{0, 0, 180};
constexpr Vec3 BanksSide{0, 0.82f, -0.5f}, PlayersSide{0, 0.82f, 0.75f};  // where chips come from, and go

}  // namespace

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
    stake->Receive(value, Owner().PointToWorld(PlayersSide));
    Rules().OnChipsLaid(value);
    OnChanged();
}

void BlackJackNew::BedCancel() {
    if (state != State::Betting) return;
    Rules().OnChipsLaid(-currentBed);
    currentBed = 0;
    stake->SetValue(0);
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
    constexpr float Flight = 0.5f, Arc = 0.12f, Thickness = 0.002f;
    auto& hand = side == Side::Player ? player : banker;
    const auto& drawn = Rules().GetCard(deckList, hand);
    const auto place = static_cast<float>(hand.cards);
    hand.Add(drawn);
    if (side == Side::Banker && faceUp) bankerOpen = banker.total;

    auto& object = card->Make(&Owner());
    addCards.emplace_back(object);
    object.Get<CardFace>()->show(drawn.print);
    object.SetLocalPosition(deck);
    object.SetLocalEuler(FaceDown);
    const Vec3 first = side == Side::Player ? playerCards : bankerCards;
    Tween::JumpLocal(object, first + nextCard * place + Vec3(0, Thickness * place, 0), Arc, 1, Flight);
    if (faceUp) Tween::RotateLocal(object, Engine::FromEuler(FaceUp), Flight);
    else hideCard = object;
    OnCardDealt();
}

void BlackJackNew::TurnHiddenCard() {
    constexpr float Seconds = 0.4f, Arc = 0.09f;
    if (std::exchange(allOpen, true) || !hideCard) return;
    Tween::JumpLocal(*hideCard, hideCard->LocalPosition(), Arc, 1, Seconds);
    Tween::RotateLocal(*hideCard, Engine::FromEuler(FaceUp), Seconds);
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
    if (player.IsBust()) running = StartSequence(FinishedStatus());
    else if (player.IsBest() && Rules().EndsAtBest()) running = StartSequence(EndTour());
}

void BlackJackNew::CardStand() {
    if (state == State::Playing) running = StartSequence(EndTour());
}

Engine::Sequence BlackJackNew::EndTour() {
    Enter(State::BankerPlays);
    TurnHiddenCard();
    co_await Engine::Seconds(chipFlipWaitDuration);
    while (Rules().BankDraws(banker, player)) {
        GiveCardBanker();
        OnChanged();
        co_await Engine::Seconds(chipFlipWaitDuration);
    }
    co_await FinishedStatus();
}

void BlackJackNew::Pay() {
    if (std::exchange(isPaid, true)) return;
    const int returned = Rules().Returned(currentBed, player, banker);
    if (returned > 0) PlayerDatabase::Instance()->Change(returned, MoneyPurpose::Stakes);
    if (returned > currentBed) Hollwick::SkillTree::AddNewSkillPoint(Hollwick::SkillPointType::BlackjackWin);
    OnSettled(returned > 0 ? returned : -currentBed);
}

Engine::Sequence BlackJackNew::FinishedStatus() {
    constexpr float ForALook = 1.6f, Collected = 0.9f;
    Enter(State::Settling);
    TurnHiddenCard();
    const int returned = Rules().Returned(currentBed, player, banker);
    if (returned > currentBed) stake->Receive(returned - currentBed, Owner().PointToWorld(BanksSide));
    Pay();
    co_await Engine::Seconds(ForALook);
    stake->Leave(Owner().PointToWorld(returned > 0 ? PlayersSide : BanksSide));
    co_await Engine::Seconds(Collected);
    const int next = Rules().OnSettled(currentBed, returned);
    ClearBed();
    if (next > 0) PlaceChip(next);  // unless he has too little left
}

void BlackJackNew::ClearBed() {
    for (const auto& laid : addCards)
        if (laid) laid->Destroy();
    addCards.clear();
    hideCard = nullptr;
    player = banker = {};
    bankerOpen = 0;
    allOpen = false;
    currentBed = 0;
    stake->SetValue(0);
    Enter(State::Betting);
}

void BlackJackNew::Leave() {
    if (state == State::Betting) BedCancel();
}

Engine::ValueList BlackJackNew::SaveMembers() { return {isPaid ? 0 : currentBed}; }

void BlackJackNew::LoadMembers(const Engine::ValueList& members) {
    if (const int owed = members.at(0).As<int>(); owed > 0)
        PlayerDatabase::Instance()->Change(owed, MoneyPurpose::Stakes, false);
}

}  // namespace Casino
