/*
 * Set turns a gradient into a strip of 256 pixels, one pixel thick, which Paint stretches over the
 * box and tints.
 */
#include "engine/ui/GradientBox.h"

#include "engine/core/Gradient.h"
#include "engine/render/Texture.h"
#include "engine/ui/Painter.h"

namespace Engine {

void GradientBox::Set(const Gradient& colours, Runs direction) {
    constexpr int Length = 256;
    const bool up = direction == Runs::Up;
    auto texture = std::make_shared<Texture>(up ? 1 : Length, up ? Length : 1);
    for (int i = 0; i < Length; ++i) {
        const float along = static_cast<float>(i) / (Length - 1);
        // Upwards, pixel 0 takes the colour at 1 and pixel 255 the one at 0.
        const auto bits = colours.At(up ? 1 - along : along).ToRgba8();
        for (int channel = 0; channel < 4; ++channel) {
            // The lowest byte comes first.
            texture->Pixels()[i * 4 + channel] = static_cast<std::uint8_t>(bits >> channel * 8);
        }
    }
    strip = texture;
}

void GradientBox::Paint(Painter& painter, const Area& area) const {
    painter.DrawTexture(area, strip, {Vec2(0), Vec2(1)}, colour, cornerRadius);
}

}  // namespace Engine
