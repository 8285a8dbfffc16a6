/*
 * Builds the matrices of an eye from its place and rotation, takes six planes from the combined
 * matrix, and tests boxes against them.
 */
#include "engine/render/View.h"

#include <glm/gtc/matrix_access.hpp>

namespace Engine {

View::View(Vec3 eye, const Quat& rotation, const Mat4& projection) : position(eye), viewToClip(projection) {
    const Mat4 turn = glm::mat4_cast(glm::conjugate(rotation));
    worldToView = turn;
    worldToView[3] = turn * Vec4(-eye, 1);
    worldToClip = viewToClip * worldToView;
    const Vec4 w = glm::row(worldToClip, 3);
    for (int axis = 0; axis < 3; ++axis) {
        const Vec4 row = glm::row(worldToClip, axis);
        // A point is in view while x, y and z lie between -w and w, so w + row and w - row are at
        // least 0 there. The normals point inwards and are not of unit length.
        planes[axis * 2] = w + row;
        planes[axis * 2 + 1] = w - row;
    }
}

bool View::Sees(const Bounds& bounds) const {
    const Vec3 centre = bounds.Centre();
    const Vec3 half = bounds.Size() * 0.5f;
    for (const Vec4& plane : planes) {
        const Vec3 normal(plane);
        // Adding the half size along the normal gives the corner farthest inside. If even that is
        // behind one plane, the box is out of view.
        if (glm::dot(normal, centre) + glm::dot(glm::abs(normal), half) + plane.w < 0) return false;
    }
    return true;
}

}  // namespace Engine
