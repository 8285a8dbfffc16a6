/*
 * Draws a rounded box with the icon on it; both use the alpha of `colour`, so they fade together.
 */
#include "store/UI/Shop/BrandMark.h"

#include "engine/ui/Painter.h"

namespace Velmora::Game::PC {

void BrandMark::Paint(Engine::Painter& painter, const Engine::Area& area) const {
    constexpr float Rim = 0.2f;
    const auto size = area.Size();
    painter.DrawBox(area, {.fill = colour, .radius = size.y * 0.27f});
    // An area of 100 by 100 leaves 60 by 60 for the icon.
    painter.DrawIcon({area.min + size * Rim, area.max - size * Rim}, icon, Engine::Colour().WithAlpha(colour.a));
}

}  // namespace Velmora::Game::PC
