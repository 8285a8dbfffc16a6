/*
 * Shows the game with card objects and chips on a table. LayCard makes an object for each card and
 * keeps it in addCards, and the one laid face down in hideCard too, so that TurnHiddenCard can
 * find it and ClearCards can remove them all. Everything about chips is passed on to
 * safeBlackJack.
 */
#include "legacy/Game/Casino/BlackJackTable.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/text/Localisation.h"
#include "legacy/Game/Casino/CardBlackJack.h"
#include "legacy/Game/Casino/Hand.h"
#include "legacy/Game/Casino/SafeBlackJack.h"

namespace Casino {

using Engine::Tween;
using Engine::Vec3;

namespace {

constexpr Vec3 FaceUp{0}, FaceDown{0, 0, 180};

}  // namespace

void BlackJackTable::LayCard(Side side, int place, const Card& card, bool faceUp) {
    constexpr float Drawn = 0.15f, Flight = 0.35f, Thickness = 0.002f, Out = 0.19f;
    auto& object = cardPrefab->Make(&Owner());
    addCards.emplace_back(object);
    object.Get<CardBlackJack>()->show(card.print);
    object.SetLocalPosition(deck);
    // Every card leaves the shoe face down; one meant to be seen turns over in flight.
    object.SetLocalEuler(FaceDown + Vec3(0, deckYaw, 0));
    const Vec3 first = side == Side::Player ? playerCardTransform : bankerCardTransform;
    // Place 2 lies two steps from the first card, and the thickness lifts it by 0.004, so that
    // overlapping cards do not share a plane.
    Vec3 to = first + (nextCard + Vec3(0, Thickness, 0)) * static_cast<float>(place);
    if (Engine::Localisation::Selected().rightToLeft) to.x = -to.x;  // the totals are on the other side
    const Vec3 outside = deck + Engine::FromEuler({0, deckYaw, 0}) * Engine::Forward * Out;
    // The card slides out first, then jumps and turns at once. Together that takes 0.15 + 0.35 =
    // 0.5 seconds, just under the 0.55 that BlackJackNew waits by default, so a card lands before
    // the next is dealt.
    Tween::MoveLocal(object, outside, Drawn).OnComplete([&object, to, faceUp, height = jumpFloat] {
        Tween::JumpLocal(object, to, height, 1, Flight);
        Tween::RotateLocal(object, Engine::FromEuler(faceUp ? FaceUp : FaceDown), Flight);
    });
    if (!faceUp) hideCard = object;
}

void BlackJackTable::TurnHiddenCard() {
    constexpr float Seconds = 0.4f;
    if (!hideCard) return;
    Tween::JumpLocal(*hideCard, hideCard->LocalPosition(), jumpFloat, 1, Seconds);
    Tween::RotateLocal(*hideCard, Engine::FromEuler(FaceUp), Seconds);
}

void BlackJackTable::ClearCards() {
    for (const auto& laid : std::exchange(addCards, {}))
        if (laid) laid->Destroy();
    hideCard = nullptr;
}

void BlackJackTable::LayChips(int sum) { safeBlackJack->Receive(sum); }

void BlackJackTable::ClearChips() { safeBlackJack->Clear(); }

Engine::Sequence BlackJackTable::PayChips(int sum, bool /*blackjack*/) {
    return safeBlackJack->PlayerAddBankerBed(sum);
}

Engine::Sequence BlackJackTable::CollectChips(bool playerWin) { return safeBlackJack->FinishedStatus(playerWin); }

}  // namespace Casino
