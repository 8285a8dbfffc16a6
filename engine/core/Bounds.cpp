/*
 * Tests, grows and transforms boxes axis by axis, from their two corners.
 */
#include "engine/core/Bounds.h"

namespace Engine {

// Boxes that merely touch count as overlapping.
bool Bounds::Overlaps(const Bounds& other) const {
    return glm::all(glm::lessThanEqual(min, other.max)) && glm::all(glm::greaterThanEqual(max, other.min));
}

void Bounds::Include(Vec3 point) {
    min = glm::min(min, point);
    max = glm::max(max, point);
}

void Bounds::Include(const Bounds& other) {
    min = glm::min(min, other.min);
    max = glm::max(max, other.max);
}

Bounds Bounds::Transformed(const Mat4& matrix) const {
    const Vec3 centre = Vec3(matrix * Vec4(Centre(), 1));
    const Vec3 half = Size() * 0.5f;
    // Each half edge follows its matrix column, and the absolute values add up to the furthest
    // corner: a cube with edges of 2, turned 45 degrees about y, reaches 1.41 along x and z.
    const Vec3 reach =
        glm::abs(Vec3(matrix[0])) * half.x + glm::abs(Vec3(matrix[1])) * half.y + glm::abs(Vec3(matrix[2])) * half.z;
    return {centre - reach, centre + reach};
}

}  // namespace Engine
