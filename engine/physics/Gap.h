#pragma once

#include <optional>

#include "engine/core/Math.h"

class btConvexShape;
class btTransform;

namespace Engine {

/// How far apart two convex shapes are; negative when they overlap.
struct Gap {
    float distance;
    Vec3 normal;  // from the other shape towards the first
    Vec3 point;   // on the other shape

    static Gap Between(const btConvexShape& first, const btTransform& firstPose, const btConvexShape& other,
                       const btTransform& otherPose);
};

/// Where a moving shape meets a standing one.
struct Impact {
    float distance;  // travelled until then
    Gap gap;

    /// Nothing for shapes that overlap from the start, unless `fromInside`: then they meet at 0 if the movement leads
    /// further in.
    static std::optional<Impact> Of(const btConvexShape& moving, const btTransform& from, Vec3 direction,
                                    float distance, const btConvexShape& other, const btTransform& otherPose,
                                    bool fromInside = false);
};

}  // namespace Engine
