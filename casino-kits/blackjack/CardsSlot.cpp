/*
 * Lays cards out as a fan, flies them in and out, and turns them on request. A card's place
 * follows from how many the slot already holds.
 */
#include "casino-kits/blackjack/CardsSlot.h"

#include <utility>

#include "casino-kits/blackjack/Card.h"
#include "casino-kits/blackjack/Slide.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Rect.h"

namespace Casino::Kit {

using Engine::Tween;
using Engine::Vec2;

namespace {

constexpr float Flight = 0.5f;

}  // namespace

void CardsSlot::AddCard(Card& card, Vec2 from, bool flip) {
    constexpr float Lean = -3, Sinks = 4;
    constexpr float Middle = 2;  // leaves room for the total on either side: in Arabic it is on the right
    const auto place = static_cast<float>(cards.size());
    cards.emplace_back(card);
    auto& rect = *card.Owner().Get<Engine::Rect>();
    rect.anchoredPosition = from;
    // With a spacing of 62, the first card lands at (-124, 0) and the fourth at (62, -12).
    Slide(rect, {spacing * (place - Middle), -Sinks * place}, Flight);
    Tween::RotateLocal(card.Owner(), Engine::FromEuler({0, 0, Lean * place}), Flight);
    if (flip) Tween::After(card, Flight / 2, [&card] { card.Flip(); });
}

void CardsSlot::FlipAll() const {
    for (const auto& card : cards) card->Flip();
}

void CardsSlot::RemoveAll() {
    constexpr Vec2 Away{700, 500};
    // The list is emptied at once, so new cards start at the first place while the old ones still
    // fly off.
    for (const auto& card : std::exchange(cards, {})) {
        auto& object = card->Owner();
        Slide(*object.Get<Engine::Rect>(), Away, Flight).OnComplete([&object] { object.Destroy(); });
    }
}

}  // namespace Casino::Kit
