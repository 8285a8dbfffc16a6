/*
 * Draws one side of a card from a shared image, and turns the card by squeezing its width to
 * nothing and widening it again.
 */
#include "casino-kits/blackjack/Card.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Painter.h"

namespace Casino::Kit {

using Engine::Tween;

void Card::Flip() {
    constexpr float Seconds = 0.08f;
    if (fliped) return;
    Tween::Scale(Owner(), {0, 1, 1}, Seconds).OnComplete([this] {
        // The side changes at zero width, where the swap can't be seen.
        fliped = true;
        Tween::Scale(Owner(), Engine::Vec3(1), Seconds);
    });
}

void Card::Paint(Engine::Painter& painter, const Engine::Area& area) const {
    constexpr float Corner = 0.08f;
    painter.DrawTexture(area, image, fliped ? face : back, colour, area.Size().x * Corner);
}

}  // namespace Casino::Kit
