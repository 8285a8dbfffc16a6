#pragma once

#include "engine/core/Colour.h"

namespace Engine {

struct PaintBrush {
    Colour colour;
    float radius = 0.02f;    // metres on the model
    float softness = 0.25f;  // share of the radius over which the edge fades
    bool erases = false;
};

}  // namespace Engine
