#pragma once

#include "engine/core/Math.h"

namespace Engine {

/// An axis-aligned box.
struct Bounds {
    Vec3 min{0};
    Vec3 max{0};

    Vec3 Centre() const { return (min + max) * 0.5f; }
    Vec3 Size() const { return max - min; }
    bool Overlaps(const Bounds& other) const;
    void Include(Vec3 point);
    void Include(const Bounds& other);
    /// The box around this box after the transformation.
    Bounds Transformed(const Mat4& matrix) const;
};

}  // namespace Engine
