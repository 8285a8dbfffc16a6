/*
 * Converts between red, green, blue and hue, saturation, brightness; alpha is dropped on the way
 * in and comes back as 1.
 */
#include "engine/core/Hsv.h"

#include <algorithm>
#include <cmath>

namespace Engine {

Hsv Hsv::From(const Colour& colour) {
    const float most = std::max({colour.r, colour.g, colour.b});
    const float range = most - std::min({colour.r, colour.g, colour.b});
    // Greys leave here, before anything is divided by their zero range.
    if (range <= 0) return {0, 0, most};
    // Hue counts in sixths from red. The 6 keeps it positive: (1, 0, 0.5) gives -0.5 + 6 = 5.5, a
    // hue of 0.917.
    const float sixth = most == colour.r   ? (colour.g - colour.b) / range + (colour.g < colour.b ? 6.0f : 0.0f)
                        : most == colour.g ? (colour.b - colour.r) / range + 2
                                           : (colour.r - colour.g) / range + 4;
    return {sixth / 6, range / most, most};
}

Colour Hsv::ToColour() const {
    const auto channel = [this](float offset) {
        const float sixth = std::fmod(offset + hue * 6, 6.0f);
        // For pure red, offset 5 yields 1 while offsets 3 and 1 yield 0.
        return brightness * (1 - saturation * Clamp01(std::min(sixth, 4 - sixth)));
    };
    return {channel(5), channel(3), channel(1), 1};
}

}  // namespace Engine
