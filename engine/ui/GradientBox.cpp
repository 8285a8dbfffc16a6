#include "engine/ui/GradientBox.h"

#include "engine/core/Gradient.h"
#include "engine/render/Texture.h"
#include "engine/ui/Painter.h"

namespace Engine {
namespace {

/// The ends go on a little beyond what is shown, because pictures repeat and blur into their other end.
constexpr int Length = 256, Spare = 8;

}  // namespace

void GradientBox::Set(const Gradient& colours, Runs direction) {
    runs = direction;
    const bool up = runs == Runs::Up;
    auto texture = std::make_shared<Texture>(up ? 1 : Length, up ? Length : 1);
    for (int i = 0; i < Length; ++i) {
        const float along = Clamp01((static_cast<float>(i - Spare) + 0.5f) / (Length - 2 * Spare));
        const auto bits = colours.At(up ? 1 - along : along).ToRgba8();
        for (int channel = 0; channel < 4; ++channel) {
            texture->Pixels()[i * 4 + channel] = static_cast<std::uint8_t>(bits >> channel * 8);
        }
    }
    strip = texture;
}

void GradientBox::Paint(Painter& painter, const Area& area) const {
    constexpr float Inset = static_cast<float>(Spare) / Length;
    Area shown{Vec2(0), Vec2(1)};
    const int axis = runs == Runs::Up ? 1 : 0;
    shown.min[axis] = Inset;
    shown.max[axis] = 1 - Inset;
    painter.DrawTexture(area, strip, shown, colour, cornerRadius);
}

}  // namespace Engine
