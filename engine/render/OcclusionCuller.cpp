/*
 * Decides which bounds are wholly covered by solid boxes as seen from one eye. Find turns each
 * visible blocker into a box in world space, joins touching ones into rows, and has Behind make a
 * set of planes from each; those with the largest share stay in `shadows`. Hides only tests bounds
 * against these planes, so its answers hold for the view last given to Find.
 */
#include "engine/render/OcclusionCuller.h"

#include <algorithm>
#include <functional>
#include <optional>

#include "engine/render/Occluder.h"
#include "engine/render/View.h"
#include "engine/scene/SceneObject.h"

namespace Engine {
namespace {

constexpr std::size_t Most = 8;      // more would cost as much as they save
constexpr float LeastShare = 0.02f;  // of the picture, roughly

// Tests the corner that is furthest back along the normal: with normal (1, 0, 0), w -5, centre x 7
// and half size 1, that is 7 - 1 - 5 = 1, so all of the box is within.
bool IsBeyond(const Vec4& plane, const Bounds& bounds) {
    const Vec3 normal(plane), centre = bounds.Centre(), half = bounds.Size() * 0.5f;
    return glm::dot(normal, centre) - glm::dot(glm::abs(normal), half) + plane.w >= 0;
}

}  // namespace

bool OcclusionCuller::Box::Join(const Box& next) {
    constexpr float Joint = 0.02f;
    const Vec3 way = next.middle - middle;
    const Vec3 along = Normalized(sides[0]), deep = Normalized(sides[2]);
    const float length = glm::length(sides[0]), nextLength = std::abs(glm::dot(next.sides[0], along));
    const float bottom = middle.y - sides[1].y, nextBottom = next.middle.y - next.sides[1].y;
    // End to end: half lengths 2 and 1 need middles 3 apart, give or take 0.02.
    const bool isBeside = std::abs(std::abs(glm::dot(way, along)) - length - nextLength) < Joint;
    const bool isInLine = std::abs(glm::dot(way, deep)) < Joint && std::abs(bottom - nextBottom) < Joint &&
                          glm::distance(glm::abs(sides[2]), glm::abs(next.sides[2])) < Joint;
    if (!isBeside || !isInLine) return false;
    const float height = std::min(sides[1].y, next.sides[1].y);
    // The far end stays put: a box from -2 to 2 joined by one from 2 to 4 moves its middle by 1
    // and gets half length 3.
    middle += along * (glm::dot(way, along) > 0 ? nextLength : -nextLength);
    middle.y = bottom + height;
    sides[0] = along * (length + nextLength);
    sides[1] = {0, height, 0};
    return true;
}

OcclusionCuller::Shadow OcclusionCuller::Behind(const Box& box, Vec3 eye) {
    const auto& [middle, sides] = box;
    const Vec3 way = eye - middle;
    const float distance = glm::length(way);

    Shadow shadow;
    int faces[3];  // the side that the eye sees: 1, -1, or 0 for neither
    for (int axis = 0; axis < 3; ++axis) {
        const float length = glm::length(sides[axis]);
        const Vec3 out = sides[axis] / length;
        const float along = glm::dot(way, out);
        faces[axis] = along > length ? 1 : along < -length ? -1 : 0;
        if (!faces[axis]) continue;
        const Vec3 normal = out * -static_cast<float>(faces[axis]);
        shadow.planes[shadow.count++] = Vec4(normal, -glm::dot(normal, middle) - length);
        const Vec3& a = sides[(axis + 1) % 3];
        const Vec3& b = sides[(axis + 2) % 3];
        const float area = 4 * glm::length(a) * glm::length(b);
        // Roughly the solid angle, area times cosine over squared distance: a side of 4 by 3, with
        // the eye 10 from the middle and 9.9 from the side, gives 12 * 9.9 / 1000 = 0.12.
        shadow.share += area * (std::abs(along) - length) / (distance * distance * distance);
    }
    if (shadow.share < LeastShare) return {};
    // Edges between a side that the eye sees and one that it doesn't.
    for (int axis = 0; axis < 3; ++axis) {
        const int first = (axis + 1) % 3, second = (axis + 2) % 3;
        for (const int a : {1, -1}) {
            for (const int b : {1, -1}) {
                // At most six edges get past this, which with three seen sides fills the nine
                // planes.
                if ((faces[first] == a) == (faces[second] == b)) continue;
                const Vec3 corner =
                    middle + sides[first] * static_cast<float>(a) + sides[second] * static_cast<float>(b);
                Vec3 normal = Normalized(glm::cross(corner - eye, sides[axis]));
                // The cross product may point either way; the middle of the box has to be within,
                // so it settles the sign.
                if (glm::dot(normal, middle - eye) < 0) normal = -normal;
                shadow.planes[shadow.count++] = Vec4(normal, -glm::dot(normal, eye));
            }
        }
    }
    return shadow;
}

void OcclusionCuller::Find(const View& view, const std::vector<Occluder*>& blockers) {
    shadows.clear();
    const auto add = [&](const Box& box) {
        const Shadow shadow = Behind(box, view.position);
        // A shadow without planes must stay out: Hides would find all of its zero conditions met
        // and hide everything.
        if (shadow.count) shadows.push_back(shadow);
    };
    std::optional<Box> row;  // houses and pieces of a wall come one after the other
    int inRow = 0;
    for (const auto* blocker : blockers) {
        const Mat4& toWorld = blocker->Owner().ToWorld();
        if (!view.Sees(blocker->box.Transformed(toWorld)) || !blocker->IsSolid()) continue;
        const Vec3 half = blocker->box.Size() * 0.5f;
        const Box box{Vec3(toWorld * Vec4(blocker->box.Centre(), 1)),
                      {Vec3(toWorld[0]) * half.x, Vec3(toWorld[1]) * half.y, Vec3(toWorld[2]) * half.z}};
        // Each box counts alone as well, since a row is cut to its lowest part and a taller piece
        // may hide more.
        add(box);
        if (row && row->Join(box)) {
            ++inRow;
            continue;
        }
        if (inRow > 1) add(*row);
        row = box;
        inRow = 1;
    }
    if (inRow > 1) add(*row);
    std::ranges::sort(shadows, std::greater{}, &Shadow::share);
    if (shadows.size() > Most) shadows.resize(Most);
}

bool OcclusionCuller::Hides(const Bounds& bounds) const {
    // One shadow has to cover the bounds by itself. Two that cover half each don't count, which is
    // what joined rows make up for.
    return std::ranges::any_of(shadows, [&](const Shadow& shadow) {
        return std::all_of(shadow.planes, shadow.planes + shadow.count,
                           [&](const Vec4& plane) { return IsBeyond(plane, bounds); });
    });
}

}  // namespace Engine
