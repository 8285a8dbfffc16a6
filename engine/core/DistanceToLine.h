#pragma once

#include "engine/core/Math.h"

namespace Engine {

/// From a point to the nearest point on the line between two others.
inline float DistanceToLine(Vec3 point, Vec3 from, Vec3 to) {
    const Vec3 way = to - from;
    const float squared = glm::dot(way, way);
    const float share = squared > 0 ? Clamp01(glm::dot(point - from, way) / squared) : 0;
    return glm::distance(point, from + way * share);
}

}  // namespace Engine
