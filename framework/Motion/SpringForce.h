#pragma once

#include "engine/core/Math.h"

namespace Trekmont {

/// A push, spread over that many physics steps.
struct SpringForce {
    Engine::Vec3 Force{0};
    int Distribution = 1;

    SpringForce operator*(float factor) const { return {Force * factor, Distribution}; }
};

}  // namespace Trekmont
