#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
class Rect;
}  // namespace Engine

namespace Casino::Kit {

/// The bet, shown as one chip with the sum on it.
class ChipBlackJack : public Engine::Component {
public:
    Engine::Ref<Engine::Rect> image;
    Engine::Ref<Engine::Label> text;

    /// A chip flies in from the player, and the new sum is shown.
    void ShowChips(int sum);
    void Clear();
    /// Out of the way of the cards.
    void FlyToSide() { FlyTo({initPos.x < 0 ? -110.0f : 110.0f, 0}); }
    void FlyToPlayer() { FlyTo({0, -420}); }
    void FlyToBanker() { FlyTo({0, 420}); }

    void OnWake() override;

private:
    void FlyTo(Engine::Vec2 place) const;

    Engine::Vec2 initPos{0};
};

}  // namespace Casino::Kit
