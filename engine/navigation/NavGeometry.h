#pragma once

#include <vector>

#include "engine/core/Bounds.h"

namespace Engine {

/// What people stand on and bump into while the navigation mesh is baked.
struct NavGeometry {
    struct Triangle {
        Vec3 corners[3];
        bool walkable;
    };
    /// An upright prism that nobody can enter, or that people merely prefer to avoid.
    struct Block {
        std::vector<Vec3> outline;
        float bottom;
        float top;
        bool isPassable = false;
        bool operator==(const Block&) const = default;
    };

    std::vector<Triangle> triangles;
    std::vector<Block> blocks;

    /// From the colliders of the Ground and Wall layers that stand there now; people walk on Ground only.
    static NavGeometry Collect(const Bounds& region);
    /// The outline of a box from above, made wider on all sides, with bevelled corners.
    static std::vector<Vec3> Outline(const Mat4& toWorld, Vec3 centre, Vec3 halfExtents, float wider);
};

}  // namespace Engine
