/*
 * Answers rays, sphere casts and overlap tests against one collider, and makes the fixture that
 * represents it in Bullet while no moving body carries it. Rays at boxes and meshes use Bullet's
 * own tests, pairs of boxes an exact one, and the rest goes piece by piece through Impact or Gap.
 * All of them read the shape, pose and bounds that PhysicsWorld sets in its refresh, so a Sync
 * must come first. Between steps the fixture's velocity is derived from how far the pose has
 * moved.
 */
#include "engine/physics/PlacedShape.h"

#include <BulletCollision/CollisionShapes/btBoxShape.h>
#include <BulletCollision/CollisionShapes/btBvhTriangleMeshShape.h>
#include <BulletCollision/CollisionShapes/btSphereShape.h>
#include <BulletCollision/NarrowPhaseCollision/btRaycastCallback.h>
#include <LinearMath/btAabbUtil2.h>
#include <LinearMath/btTransformUtil.h>

#include <cmath>

#include "engine/physics/CharacterController.h"
#include "engine/physics/Gap.h"
#include "engine/physics/MeshShape.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/scene/Time.h"

namespace Engine {
namespace {

// The returned fraction becomes Bullet's new limit, so only nearer triangles are reported
// afterwards and the last one kept is the nearest. An index of -1 means no hit.
struct NearestTriangle : btTriangleRaycastCallback {
    using btTriangleRaycastCallback::btTriangleRaycastCallback;
    btScalar reportHit(const btVector3& hitNormal, btScalar fraction, int, int index) override {
        normal = hitNormal;
        triangle = index;
        return fraction;
    }
    btVector3 normal;
    int triangle = -1;
};

constexpr float Slight = 1e-4f;  // no overlap yet

/// Exact: the search for a gap misses some overlaps of boxes that stand nearly in line, as a car along a wall does.
bool BoxesOverlap(const btBoxShape& first, const btTransform& firstPose, const btBoxShape& other,
                  const btTransform& otherPose) {
    // Half the length of the box's shadow on the axis. Half extents (1, 2, 3) reach 1 along the
    // box's own x, and about 2.12 halfway between its x and y.
    const auto reach = [](const btBoxShape& box, const btTransform& pose, const btVector3& axis) {
        return (axis * pose.getBasis()).absolute().dot(box.getHalfExtentsWithMargin());
    };
    const btVector3 between = otherPose.getOrigin() - firstPose.getOrigin();
    // Whether the axis separates the boxes: both reaches less the distance of the centres is the
    // overlap. Reaches of 1 and 1 with centres 1.9 apart overlap by 0.1; at 2.0 they are parted.
    const auto parts = [&](const btVector3& axis) {
        return reach(first, firstPose, axis) + reach(other, otherPose, axis) - std::abs(axis.dot(between)) < Slight;
    };
    // Separating axis test: boxes are apart exactly if one of 15 axes parts them, namely three
    // sides of each and nine crossings of their edges.
    for (int i = 0; i < 3; ++i) {
        const btVector3 side = firstPose.getBasis().getColumn(i);
        if (parts(side) || parts(otherPose.getBasis().getColumn(i))) return false;
        for (int j = 0; j < 3; ++j) {
            const btVector3 edge = side.cross(otherPose.getBasis().getColumn(j));
            // Parallel edges have a cross product near zero, which gives no direction to test; the
            // sides cover that case.
            if (edge.length2() > Slight && parts(edge.normalized())) return false;
        }
    }
    return true;
}

}  // namespace

PlacedShape::PlacedShape(Collider& collider) : collider(collider) { collider.Owner().Watch(*this); }
PlacedShape::~PlacedShape() { collider.Owner().Unwatch(*this); }
void PlacedShape::OnPoseChanged(SceneObject&) { PhysicsWorld::Get().MarkStale(*this); }

// The body is asked for afresh, because the stored `rigidbody` may be gone. The point lies on the
// line of the cast, which for a sphere is its centre.
RayHit PlacedShape::HitAt(Vec3 origin, Vec3 direction, float distance, Vec3 normal, int triangle) const {
    return {&collider, &collider.Owner(), collider.AttachedBody(), origin + direction * distance, normal,
            distance,  triangle};
}

std::optional<RayHit> PlacedShape::Raycast(Vec3 origin, Vec3 direction, float distance) const {
    // In the shape's own space a box is centred and lined up with the axes, as the tests below
    // need.
    const btVector3 from = pose.invXform(ToBullet(origin));
    const btVector3 to = pose.invXform(ToBullet(origin + direction * distance));
    if (shape->getShapeType() == BOX_SHAPE_PROXYTYPE) {
        const btVector3 half = static_cast<const btBoxShape&>(*shape).getHalfExtentsWithMargin();
        float fraction = 1;
        btVector3 normal;
        // An outcode of 0 means that the ray starts inside. The fraction starts at 1, so nothing
        // beyond the end counts; 0.25 of a distance of 10 is a hit at 2.5.
        if (btOutcode(from, half) == 0 || !btRayAabb(from, to, -half, half, fraction, normal)) return std::nullopt;
        return HitAt(origin, direction, fraction * distance,
                     FromBullet(pose.getBasis() * -normal));  // Bullet's points inwards
    }
    if (const auto* mesh = dynamic_cast<const MeshShape*>(shape.get())) {
        const btVector3 size = mesh->getLocalScaling();
        if (size.x() == 0 || size.y() == 0 || size.z() == 0) return std::nullopt;
        // The child shape holds the unscaled triangles, so the ray is scaled down instead, which
        // is why a zero scale was turned away. Fractions along the ray stay the same.
        NearestTriangle nearest(from / size, to / size);
        const_cast<btBvhTriangleMeshShape*>(mesh->getChildShape())
            ->performRaycast(&nearest, nearest.m_from, nearest.m_to);
        if (nearest.triangle < 0) return std::nullopt;
        // Normals scale inversely to the surface: with a size of (2, 1, 1), (0.71, 0.71, 0)
        // becomes (0.45, 0.89, 0).
        return HitAt(origin, direction, nearest.m_hitFraction * distance,
                     FromBullet(pose.getBasis() * (nearest.normal / size).normalized()), nearest.triangle);
    }
    // Other shapes have no ray test of their own here, so a sphere without radius stands in for
    // the ray.
    return SphereCast(origin, 0, direction, distance);
}

std::optional<RayHit> PlacedShape::SphereCast(Vec3 origin, float radius, Vec3 direction, float distance) const {
    const btSphereShape sphere(radius);
    const btTransform from(btQuaternion::getIdentity(), ToBullet(origin));
    Bounds path{origin, origin};
    path.Include(origin + direction * distance);
    std::optional<RayHit> nearest;
    ForEachPiece({path.min - radius, path.max + radius},
                 [&](const btConvexShape& piece, const btTransform& at, int triangle) {
                     const auto impact = Impact::Of(sphere, from, direction, distance, piece, at);
                     // Pieces come in no order of distance, so all are tried; at equal distances
                     // the first one stays.
                     if (!impact || (nearest && nearest->distance <= impact->distance)) return;
                     nearest = HitAt(origin, direction, impact->distance, impact->gap.normal, triangle);
                     // HitAt gave the sphere's centre: with radius 0.5, dropped from 3 onto a
                     // floor at 0, it stops after 2.5 with its centre at 0.5. The point of contact
                     // replaces that.
                     nearest->point = impact->gap.point;
                 });
    return nearest;
}

bool PlacedShape::Overlaps(const btConvexShape& other, const btTransform& otherPose, const Bounds& otherBounds) const {
    const auto areBoxes = [&other](const btConvexShape& piece) {
        return other.getShapeType() == BOX_SHAPE_PROXYTYPE && piece.getShapeType() == BOX_SHAPE_PROXYTYPE;
    };
    bool overlaps = false;
    ForEachPiece(otherBounds, [&](const btConvexShape& piece, const btTransform& at, int) {
        // The walk over triangles can't be broken off, so the remaining ones are just skipped.
        if (overlaps) return;
        overlaps = areBoxes(piece) ? BoxesOverlap(static_cast<const btBoxShape&>(other), otherPose,
                                                  static_cast<const btBoxShape&>(piece), at)
                                   : Gap::Between(other, otherPose, piece, at).distance < -Slight;
    });
    return overlaps;
}

bool PlacedShape::Overlaps(const PlacedShape& other) const {
    // The other overload needs a convex shape as its argument, so the two swap roles if only this
    // one is convex. Two concave shapes never count as overlapping.
    if (!other.shape->isConvex()) return shape->isConvex() && other.Overlaps(*this);
    return Overlaps(static_cast<const btConvexShape&>(*other.shape), other.pose, other.bounds);
}

// The pointer is only compared with null, never followed, since its body may be gone. Kinematic
// bodies count as well.
bool PlacedShape::CanMove() const { return rigidbody || dynamic_cast<const CharacterController*>(&collider); }

// Needs a body or a fixture, as upcast reads the object it is given. A plain fixture stands still
// and gives zero.
Vec3 PlacedShape::VelocityAt(Vec3 worldPoint) const {
    if (body) return body->ApproachAt(worldPoint);
    const auto* pushing = btRigidBody::upcast(fixture.get());
    return pushing ? FromBullet(pushing->getVelocityInLocalPoint(ToBullet(worldPoint) - pose.getOrigin())) : Vec3(0);
}

void PlacedShape::MakeFixture(bool pushes) {
    if (pushes) {
        fixture = std::make_unique<btRigidBody>(0, nullptr, shape.get());
        // Without mass nothing pushes it back, while the kinematic flag lets its velocity act on
        // what it touches.
        fixture->setCollisionFlags(btCollisionObject::CF_KINEMATIC_OBJECT);
    } else {
        fixture = std::make_unique<btCollisionObject>();
        fixture->setCollisionShape(shape.get());
    }
    fixture->setUserIndex(BulletWorld::Fixture);
    fixture->setFriction(0.8f);
    fixture->setWorldTransform(pose);
    fixture->forceActivationState(ISLAND_SLEEPING);  // Bullet needn't simulate it
    // A new fixture starts with no way travelled, so it doesn't shove what is near it.
    poseAtStep = pose;
}

void PlacedShape::SetFixtureVelocity() {
    auto* pushing = btRigidBody::upcast(fixture.get());
    if (!pushing) return;
    constexpr float Jump = 0.5f;  // too far for a push: the object was put there
    btVector3 linear(0, 0, 0), angular(0, 0, 0);
    if (pose.getOrigin().distance2(poseAtStep.getOrigin()) < Jump * Jump) {
        // `poseAtStep` changes only when a fixture is made and in Rest, so several moves between
        // two steps add up. Moving 0.3 in a step of 0.02 seconds gives a speed of 15; from 0.5 on,
        // both velocities stay zero.
        btTransformUtil::calculateVelocity(poseAtStep, pose, Time::FixedDelta, linear, angular);
    }
    pushing->setLinearVelocity(linear);
    pushing->setAngularVelocity(angular);
}

// With both poses equal the velocity becomes zero, so a platform that has stopped doesn't go on
// pushing in the next step.
void PlacedShape::Rest() {
    poseAtStep = pose;
    if (fixture) SetFixtureVelocity();
}

}  // namespace Engine
