/*
 * Paints the desktop: a texture through the base class, or else a darkened ground with faint icons
 * in a checkerboard.
 */
#include "store/UI/Computer/Wallpaper.h"

#include "engine/ui/Painter.h"

namespace Velmora::Game::Computer::UI {

using Engine::Area, Engine::Vec2;

void Wallpaper::Paint(Engine::Painter& painter, const Area& area) const {
    if (texture) return Image::Paint(painter, area);
    constexpr int Rows = 5;
    constexpr float Shade = 0.55f, Print = 0.09f, Shift = 0.2f;  // dark enough for white text
    const Engine::Colour cloth(colour.r * Shade, colour.g * Shade, colour.b * Shade);
    painter.DrawBox(area, {.fill = cloth, .radius = cornerRadius});

    const float height = area.Size().y / Rows;
    // Rounding keeps the cells nearly square while they fill the width exactly: 1600 by 900 gives
    // rows of 180, and 8.89 becomes 9 columns of about 178. A narrow area still gets one column.
    const int columns = std::max(1, Engine::RoundToInt(area.Size().x / height));
    const Vec2 cell{area.Size().x / static_cast<float>(columns), height};
    for (int row = 0; row < Rows; ++row) {
        // Odd rows start one column later, which makes the checkerboard.
        for (int column = row % 2; column < columns; column += 2) {
            // Rows 0, 1 and 4 move their icons a tenth of a cell to one side, rows 2 and 3 to the
            // other.
            const float aside = row / 2 % 2 == 0 ? Shift : -Shift;
            const Vec2 middle = area.min + cell * Vec2(static_cast<float>(column) + 0.5f + aside * 0.5f,
                                                       static_cast<float>(row) + 0.5f);
            const Vec2 half(height * 0.36f);
            painter.DrawIcon({middle - half, middle + half}, icon, Engine::Colour(1, 1, 1, Print));
        }
    }
}

}  // namespace Velmora::Game::Computer::UI
