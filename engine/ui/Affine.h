#pragma once

#include "engine/core/Math.h"

namespace Engine {

/// Moves, turns and scales points of a plane.
struct Affine {
    Vec2 x{1, 0};
    Vec2 y{0, 1};
    Vec2 origin{0};

    Vec2 Vector(Vec2 v) const { return x * v.x + y * v.y; }
    Vec2 Point(Vec2 p) const { return Vector(p) + origin; }
    Affine operator*(const Affine& inner) const { return {Vector(inner.x), Vector(inner.y), Point(inner.origin)}; }
    /// False when it squeezes everything into a line or a point.
    bool HasInverse() const { return x.x * y.y - x.y * y.x != 0; }
    Affine Inverse() const {
        const float d = x.x * y.y - x.y * y.x;
        Affine inverse{{y.y / d, -x.y / d}, {-y.x / d, x.x / d}, {}};
        inverse.origin = -inverse.Vector(origin);
        return inverse;
    }
    /// Neither turned nor mirrored.
    bool IsUpright() const { return x.y == 0 && y.x == 0 && x.x > 0 && y.y > 0; }
};

}  // namespace Engine
