#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Casino::Kit {

class Card;

/// The cards that one side holds, as a fan.
class CardsSlot : public Engine::Component {
public:
    float spacing = 62;

    /// The card flies in from that place, relative to the slot.
    void AddCard(Card& card, Engine::Vec2 from, bool flip);
    void FlipAll() const;
    void RemoveAll();

private:
    std::vector<Engine::Ref<Card>> cards;
};

}  // namespace Casino::Kit
