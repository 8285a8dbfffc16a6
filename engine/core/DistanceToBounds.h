#pragma once

#include <limits>

#include "engine/core/Bounds.h"

namespace Engine {

/// From a point to where the ray `way` enters the box, in lengths of `way`; infinite if it passes by.
inline float DistanceToBounds(Vec3 from, Vec3 way, const Bounds& box) {
    constexpr float Infinity = std::numeric_limits<float>::infinity();
    float entered = 0, left = Infinity;
    for (int axis = 0; axis < 3; ++axis) {
        const float low = box.min[axis] - from[axis], high = box.max[axis] - from[axis];
        if (way[axis] == 0) {
            if (low > 0 || high < 0) return Infinity;
            continue;
        }
        const auto [near, far] = std::minmax({low / way[axis], high / way[axis]});
        entered = std::max(entered, near);
        left = std::min(left, far);
    }
    return entered <= left ? entered : Infinity;
}

}  // namespace Engine
