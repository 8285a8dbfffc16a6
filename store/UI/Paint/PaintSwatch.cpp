/*
 * Draws a piece of a paint's texture at the scale it has on the wall, or only a border while no
 * texture is set.
 */
#include "store/UI/Paint/PaintSwatch.h"

#include "engine/ui/Painter.h"
#include "engine/ui/Theme.h"
#include "store/ScriptableObjects/Paint/PaintData.h"

namespace Velmora::UI {

void PaintSwatch::Show(const Data::Paint::PaintData& paint) {
    texture = paint.paintIcon.texture;
    colour = paint.paintIcon.colour;
}

void PaintSwatch::Paint(Engine::Painter& painter, const Engine::Area& area) const {
    if (!texture) {
        return painter.DrawBox(area, {.fill = {0, 0, 0, 0},
                                      .radius = cornerRadius,
                                      .border = Engine::Theme::GetColour("textOnDarkMuted"),
                                      .borderWidth = 2});
    }
    constexpr float PictureSize = 2;  // metres of wall in one picture
    // Dividing both sides by the height keeps the picture undistorted. An area of 200 by 100
    // showing 1 metre gives 1 by 0.5: the picture's full width and half its height.
    const Engine::Vec2 size = area.Size() * (metres / PictureSize / area.Size().y);
    painter.DrawTexture(area, texture, {Engine::Vec2(0), size}, colour, cornerRadius);
}

}  // namespace Velmora::UI
