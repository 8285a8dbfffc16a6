/*
 * Turns the colliders in a region into world-space triangles, marked walkable or not, and into
 * upright prisms that fill solid boxes. Collect chooses and sorts the shapes, then passes convex
 * ones to AddBox and the triangles of the rest to AddTriangle. Outline draws the footprint of a
 * box from above; blocks made here use it without widening.
 */
#include "engine/navigation/NavGeometry.h"

#include <BulletCollision/CollisionShapes/btBoxShape.h>

#include <algorithm>

#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/PhysicsWorld.h"

namespace Engine {
namespace {

// The cosine of 45 degrees: steeper faces can't be walked on.
constexpr float SteepestCosine = 0.7071f;

void AddTriangle(NavGeometry& geometry, Vec3 a, Vec3 b, Vec3 c, bool canWalk) {
    // The absolute value makes the winding of the corners irrelevant.
    const Vec3 normal = Normalized(glm::cross(b - a, c - a));
    geometry.triangles.push_back({{a, b, c}, canWalk && std::abs(normal.y) > SteepestCosine});
}

void AddBox(NavGeometry& geometry, const PlacedShape& placed, bool canWalk) {
    const Vec3 half = placed.shape->getShapeType() == BOX_SHAPE_PROXYTYPE
                          ? FromBullet(static_cast<const btBoxShape&>(*placed.shape).getHalfExtentsWithMargin())
                          : placed.bounds.Size() * 0.5f;
    const Mat4 pose = FromBullet(placed.pose);
    for (int axis = 0; axis < 3; ++axis) {
        for (const float side : {-1.0f, 1.0f}) {
            const int u = (axis + 1) % 3, v = (axis + 2) % 3;
            const auto corner = [&](float atU, float atV) {
                Vec3 local(0);
                local[axis] = side * half[axis];
                local[u] = atU * half[u];
                local[v] = atV * half[v];
                return Vec3(pose * Vec4(local, 1));
            };
            // Of the faces that point upwards, AddTriangle still drops the steep ones. A box
            // tipped by 30 degrees has two, with normals 0.87 and 0.5 high, and the first stays
            // walkable.
            const bool isTop = canWalk && pose[axis].y * side > 0;
            AddTriangle(geometry, corner(-1, -1), corner(1, -1), corner(1, 1), isTop);
            AddTriangle(geometry, corner(-1, -1), corner(1, 1), corner(-1, 1), isTop);
        }
    }
    // Triangles are only a surface; without this there would be ground to stand on inside walls.
    if (pose[1].y > 0.999f) {
        // The top 5 cm stay free, or the block would erase the ground on the box itself: a box
        // from 0 to 1 blocks 0 to 0.95.
        geometry.blocks.push_back(
            {NavGeometry::Outline(pose, Vec3(0), half, 0), placed.bounds.min.y, placed.bounds.max.y - 0.05f});
    }
}

}  // namespace

NavGeometry NavGeometry::Collect(const Bounds& region) {
    std::vector<const PlacedShape*> shapes;
    PhysicsWorld::Get().ForEachIn(region, [&](const PlacedShape& placed) {
        const auto& object = placed.collider.Owner();
        const bool counts = MaskOf(object.Layer()) & MaskOf(Layers::Ground, Layers::Wall);
        if (counts && !placed.collider.IsTrigger() && !placed.body && !object.GetInParents<NavObstacle>()) {
            shapes.push_back(&placed);
        }
    });
    // Makes the order of triangles and blocks independent of the order in which the physics world
    // visits its shapes.
    std::sort(shapes.begin(), shapes.end(),
              [](auto* a, auto* b) { return a->collider.InstanceId() < b->collider.InstanceId(); });

    NavGeometry geometry;
    for (const auto* placed : shapes) {
        const bool canWalk = placed->collider.Owner().Layer() == Layers::Ground;
        if (placed->shape->isConvex()) {
            AddBox(geometry, *placed, canWalk);
            continue;
        }
        placed->ForEachPiece(region, [&](const btConvexShape& piece, const btTransform& at, int) {
            // The cast is unchecked, so a shape that isn't convex must consist of triangles.
            const auto* corners = static_cast<const btTriangleShape&>(piece).m_vertices1;
            AddTriangle(geometry, FromBullet(at * corners[0]), FromBullet(at * corners[1]), FromBullet(at * corners[2]),
                        canWalk);
        });
    }
    return geometry;
}

std::vector<Vec3> NavGeometry::Outline(const Mat4& toWorld, Vec3 centre, Vec3 halfExtents, float wider) {
    // A circle of that radius around each corner, cut to an octagon's edge.
    const float bevel = wider * 0.4142f;
    // With half extents of 1 and wider = 0.5, bevel is 0.207. The cut runs from (1.5, 1.207) to
    // (1.207, 1.5), and its middle is 0.5 from the box's corner.
    const float x = halfExtents.x, z = halfExtents.z;
    const Vec3 local[] = {{x + wider, 0, -z - bevel},  {x + wider, 0, z + bevel},  {x + bevel, 0, z + wider},
                          {-x - bevel, 0, z + wider},  {-x - wider, 0, z + bevel}, {-x - wider, 0, -z - bevel},
                          {-x - bevel, 0, -z - wider}, {x + bevel, 0, -z - wider}};
    std::vector<Vec3> outline;
    for (const Vec3 point : local) outline.push_back(Vec3(toWorld * Vec4(centre + point, 1)));
    return outline;
}

}  // namespace Engine
