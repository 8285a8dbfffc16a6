#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Math.h"

namespace Engine {

/// Flat areas with holes, such as letters.
class Polygon {
public:
    /// Runs counter-clockwise around an area, and clockwise around a hole in one.
    using Ring = std::vector<Vec2>;

    /// Three corners per triangle, counter-clockwise, as indices across all rings.
    static std::vector<std::uint32_t> Triangulate(const std::vector<Ring>& rings);
    /// Twice the area; negative for a hole.
    static float Area(const Ring& ring);
    static bool Contains(const Ring& ring, Vec2 point);
};

}  // namespace Engine
