#pragma once

#include <BulletCollision/BroadphaseCollision/btDbvt.h>
#include <BulletCollision/CollisionDispatch/btCollisionObject.h>
#include <BulletCollision/CollisionShapes/btConcaveShape.h>
#include <BulletCollision/CollisionShapes/btConvexShape.h>
#include <BulletCollision/CollisionShapes/btTriangleShape.h>

#include <memory>
#include <optional>

#include "engine/core/Bounds.h"
#include "engine/physics/BulletMath.h"
#include "engine/physics/MarkList.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

class Collider;
class MovingBody;

/// What the physics world knows about an enabled collider: its shape at full size, where it stands, and its place in
/// the search tree. It notices when its object moves, and is brought up to date before the next query.
class PlacedShape : public IPoseWatcher {
public:
    explicit PlacedShape(Collider& collider);
    ~PlacedShape() override;
    void OnPoseChanged(SceneObject&) override;

    /// Calls `visit(convexShape, pose, triangle)`: once for a convex shape, else for each triangle near `region`.
    template <class Visit>
    void ForEachPiece(const Bounds& region, Visit&& visit) const {
        if (shape->isConvex()) return visit(static_cast<const btConvexShape&>(*shape), pose, -1);
        struct Triangles : btTriangleCallback {
            void processTriangle(btVector3* corners, int, int index) override {
                btTriangleShape triangle(corners[0], corners[1], corners[2]);
                triangle.setMargin(0);
                (*visit)(static_cast<const btConvexShape&>(triangle), *pose, index);
            }
            std::remove_reference_t<Visit>* visit;
            const btTransform* pose;
        } triangles;
        triangles.visit = &visit;
        triangles.pose = &pose;
        const Bounds local = region.Transformed(FromBullet(pose.inverse()));
        static_cast<const btConcaveShape&>(*shape).processAllTriangles(&triangles, ToBullet(local.min),
                                                                       ToBullet(local.max));
    }

    /// Nothing when the ray starts inside.
    std::optional<RayHit> Raycast(Vec3 origin, Vec3 direction, float distance) const;
    std::optional<RayHit> SphereCast(Vec3 origin, float radius, Vec3 direction, float distance) const;

    RayHit HitAt(Vec3 origin, Vec3 direction, float distance, Vec3 normal, int triangle = -1) const;

    /// More than touching: furniture may stand flush against a wall.
    bool Overlaps(const btConvexShape& other, const btTransform& otherPose, const Bounds& otherBounds) const;
    bool Overlaps(const PlacedShape& other) const;

    /// Belongs to a body or a walking character.
    bool CanMove() const;
    Vec3 VelocityAt(Vec3 worldPoint) const;
    void MakeFixture(bool pushes);
    /// From how far it was moved since the last step, so that it takes along what it pushes.
    void SetFixtureVelocity();
    /// After a step.
    void Rest();

    Collider& collider;
    std::unique_ptr<btCollisionShape> shape;  // none until it is first brought up to date
    btTransform pose;
    btTransform poseAtStep;
    Vec3 scale{1};
    Bounds bounds;
    btDbvtNode* leaf = nullptr;
    Mark stale;
    Mark moved;
    bool shapeStale = true;
    int touches = 0;

    Rigidbody* rigidbody = nullptr;  // as of the last update; may be gone by now
    MovingBody* body = nullptr;      // while that moves by itself
    btTransform poseInBody;
    std::unique_ptr<btCollisionObject> fixture;  // otherwise, unless it is a trigger
};

}  // namespace Engine
