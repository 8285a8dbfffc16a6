#pragma once

#include "engine/core/Colour.h"

namespace Engine {

/// A colour as people choose it, all 0..1. Greys have no hue and black has no saturation either; both are 0 then.
struct Hsv {
    float hue = 0, saturation = 0, brightness = 1;

    static Hsv From(const Colour& colour);
    Colour ToColour() const;
};

}  // namespace Engine
