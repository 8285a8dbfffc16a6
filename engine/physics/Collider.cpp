/*
 * Turns colliders into Bullet shapes and tells PhysicsWorld when one is enabled, disabled or
 * changed. Setters store a value and report it through ShapeChanged; MakeShape later reads the
 * fields together with the object's scale. Boxes, spheres and capsules ignore the sign of the
 * scale and never get thinner than Smallest.
 */
#include "engine/physics/Collider.h"

#include <BulletCollision/CollisionShapes/btBoxShape.h>
#include <BulletCollision/CollisionShapes/btCapsuleShape.h>
#include <BulletCollision/CollisionShapes/btEmptyShape.h>
#include <BulletCollision/CollisionShapes/btSphereShape.h>

#include "engine/physics/MeshShape.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/physics/Rigidbody.h"

namespace Engine {
namespace {

/// Some objects grow from zero size; Bullet needs more than that.
constexpr float Smallest = 1e-4f;

}  // namespace

Collider::Collider() = default;
Collider::~Collider() = default;

void Collider::OnEnable() { PhysicsWorld::Get().Add(*this); }
void Collider::OnDisable() { PhysicsWorld::Get().Remove(*this); }
void Collider::ShapeChanged() { PhysicsWorld::Get().ShapeChanged(*this); }

void Collider::SetTrigger(bool value) {
    if (isTrigger == value) return;
    isTrigger = value;
    PhysicsWorld::Get().ShapeChanged(*this, true);
}

Rigidbody* Collider::AttachedBody() const {
    // The search starts at the collider's own object and passes over disabled bodies, so the
    // nearest enabled one wins.
    for (auto* object = &Owner(); object; object = object->Parent()) {
        auto* body = object->Get<Rigidbody>();
        if (body && body->Enabled()) return body;
    }
    return nullptr;
}

btTransform Collider::ShapePose() const {
    return btTransform(ToBullet(glm::normalize(Owner().Rotation())), ToBullet(Owner().PointToWorld(ShapeCentre())));
}

Bounds Collider::BoundsOf(const btCollisionShape& shape, const btTransform& pose) {
    btVector3 min, max;
    shape.getAabb(pose, min, max);
    return {FromBullet(min), FromBullet(max)};
}

// Builds a shape just for this call instead of using the placed one, which exists only while the
// collider is enabled.
Bounds Collider::WorldBounds() const { return BoundsOf(*MakeShape(Owner().WorldScale()), ShapePose()); }

void BoxCollider::SetSize(Vec3 value) {
    size = value;
    ShapeChanged();
}
void BoxCollider::SetCentre(Vec3 value) {
    centre = value;
    ShapeChanged();
}
std::unique_ptr<btCollisionShape> BoxCollider::MakeShape(Vec3 scale) const {
    // Bullet wants half sizes: a size of 2 at scale -0.5 gives 0.5.
    const Vec3 half = glm::max(glm::abs(size * scale) * 0.5f, Vec3(Smallest));
    auto shape = std::make_unique<btBoxShape>(ToBullet(half));
    shape->setMargin(0);  // sharp corners
    return shape;
}

void SphereCollider::SetRadius(float value) {
    radius = value;
    ShapeChanged();
}
std::unique_ptr<btCollisionShape> SphereCollider::MakeShape(Vec3 scale) const {
    const Vec3 size = glm::abs(scale);
    // A ball can't be stretched, so the largest axis counts: radius 0.5 at scale (1, 2, 1) becomes
    // 1.
    return std::make_unique<btSphereShape>(std::max(radius * std::max({size.x, size.y, size.z}), Smallest));
}

void CapsuleCollider::SetRadius(float value) {
    radius = value;
    ShapeChanged();
}
void CapsuleCollider::SetHeight(float value) {
    height = value;
    ShapeChanged();
}
void CapsuleCollider::SetCentre(Vec3 value) {
    centre = value;
    ShapeChanged();
}
std::unique_ptr<btCollisionShape> CapsuleCollider::MakeShape(Vec3 scale) const {
    const Vec3 size = glm::abs(scale);
    const float thickness = std::max(radius * std::max(size.x, size.z), Smallest);
    // Bullet's height leaves out the round ends. Radius 0.5 and height 2 at scale (1, 3, 2) give a
    // thickness of 1 and 6 - 2 = 4 between the ends. A capsule lower than it is thick becomes a
    // ball.
    return std::make_unique<btCapsuleShape>(thickness, std::max(height * size.y - thickness * 2, 0.0f));
}

void MeshCollider::SetMesh(std::shared_ptr<const Mesh> value) {
    mesh = std::move(value);
    ShapeChanged();
}
std::unique_ptr<btCollisionShape> MeshCollider::MakeShape(Vec3 scale) const {
    if (auto shape = MeshShape::Of(mesh, ToBullet(scale))) return shape;
    // When the mesh yields no shape, callers still get an object they can use, one that nothing
    // collides with.
    return std::make_unique<btEmptyShape>();
}

}  // namespace Engine
