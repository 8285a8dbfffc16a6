/*
 * Keeps a Bullet body and the object of a Rigidbody in step with each other. Changes from outside
 * set a stale flag and mark the body, and Refresh carries them over to Bullet. Around a Bullet
 * step, BeforeStep records the start, PreventTunnelling corrects the result and AfterStep writes
 * it to the object. The body's pose is the object's pose times `frame`, so a change of `frame`
 * needs a Refresh before the next step.
 */
#include "engine/physics/MovingBody.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/physics/Collider.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/physics/Rigidbody.h"

namespace Engine {
namespace {

/// Without its sides Bullet only guesses how deep a box is in a triangle, and lets it sink through.
void FindSides(btCollisionShape& shape) {
    if (!shape.isPolyhedral()) return;
    auto& solid = static_cast<btPolyhedralConvexShape&>(shape);
    if (!solid.getConvexPolyhedron()) solid.initializePolyhedralFeatures();
}

}  // namespace

MovingBody::MovingBody(Rigidbody& owner, BulletWorld& world)
    : owner(owner), bullet(1, nullptr, &compound), world(world) {
    bullet.setUserPointer(this);
    bullet.setUserIndex(BulletWorld::Moving);
    bullet.setSleepingThresholds(0.05f, 0.1f);
    bullet.setFriction(0.8f);  // Bullet multiplies both sides
    bullet.setDamping(0, 0.05f);
    world.world.addRigidBody(&bullet);
    bullet.setLinearVelocity(ToBullet(owner.Velocity()));
    bullet.setAngularVelocity(ToBullet(owner.AngularVelocity()));
    owner.Owner().Watch(*this);
    PhysicsWorld::Get().MarkStale(*this);
}

MovingBody::~MovingBody() {
    // The shapes may outlive the body and mustn't keep pointing to it.
    for (auto* part : parts) part->body = nullptr;
    owner.Owner().Unwatch(*this);
    world.ForgetContacts(bullet);
    world.world.removeRigidBody(&bullet);
}

void MovingBody::OnPoseChanged(SceneObject&) {
    // AfterStep is moving the object itself; Bullet already has that pose.
    if (writing) return;
    if (FixedStepInterpolation::IsShowing()) {
        owner.Owner().ToWorld();  // read, so that the next change is reported
        return;
    }
    poseStale = true;
    PhysicsWorld::Get().MarkStale(*this);
}

void MovingBody::Join(PlacedShape& shape) {
    const btTransform local = ObjectPose().inverse() * shape.pose;
    const bool known = shape.body == this;
    const auto shift = [&] {
        // Squared distance plus squared difference of the quaternions, so the limit of 1e-7 lets a
        // shift of about 0.0003 pass. Rounding alone could otherwise rebuild the shape whenever a
        // part joins again.
        return local.getOrigin().distance2(shape.poseInBody.getOrigin()) +
               (local.getRotation() - shape.poseInBody.getRotation()).length2();
    };
    if (known && shift() < 1e-7f) return;
    shape.poseInBody = local;
    shape.body = this;
    if (!known) parts.push_back(&shape);
    shapesStale = true;
    PhysicsWorld::Get().MarkStale(*this);
}

void MovingBody::Leave(PlacedShape& shape) {
    std::erase(parts, &shape);
    shape.body = nullptr;
    // Stays set after the rebuild below: that may change `frame`, and Refresh then puts the body
    // where it belongs.
    shapesStale = true;
    PhysicsWorld::Get().MarkStale(*this);
    RebuildShape();  // at once: the shape may be about to be destroyed
}

btTransform MovingBody::ObjectPose() const {
    const auto& object = owner.Owner();
    return btTransform(ToBullet(glm::normalize(object.Rotation())), ToBullet(object.Position()));
}

void MovingBody::Refresh() {
    // RebuildShape forgets the contacts as well, so one of the two is enough.
    if (shapesStale) RebuildShape();
    else if (poseStale) world.ForgetContacts(bullet);
    if (shapesStale || poseStale) {
        bullet.setWorldTransform(ObjectPose() * frame);
        bullet.setInterpolationWorldTransform(bullet.getWorldTransform());
        bullet.updateInertiaTensor();
        bullet.activate();
    }
    shapesStale = poseStale = false;
}

void MovingBody::RebuildShape() {
    std::vector<PlacedShape*> solid;
    for (auto* part : parts) {
        if (part->collider.IsTrigger() || part->shape->getShapeType() == EMPTY_SHAPE_PROXYTYPE) continue;
        if (part->shape->isConvex()) {
            FindSides(*part->shape);
            solid.push_back(part);
        } else {
            Log::Warning("a mesh collider can't be part of a moving body", &part->collider);
        }
    }
    // The order of joining mustn't influence the simulation, so the parts go in by id.
    std::sort(solid.begin(), solid.end(),
              [](auto* a, auto* b) { return a->collider.InstanceId() < b->collider.InstanceId(); });

    world.ForgetContacts(bullet);
    while (compound.getNumChildShapes() > 0) compound.removeChildShapeByIndex(compound.getNumChildShapes() - 1);
    if (solid.size() == 1) {  // Bullet is quicker and more exact with a plain shape
        frame = solid.front()->poseInBody;
        bullet.setCollisionShape(solid.front()->shape.get());
    } else {
        // The middle of the parts, weighted by the volume of their bounds: volumes 1 and 3 at x =
        // 0 and x = 4 give 12 / 4 = 3, and the children then sit at -3 and 1. Without any volume
        // it stays at the object's origin.
        btVector3 centre(0, 0, 0);
        float volume = 0;
        for (const auto* part : solid) {
            const Vec3 size = part->bounds.Size();
            const float share = size.x * size.y * size.z;
            centre += part->poseInBody.getOrigin() * share;
            volume += share;
        }
        frame = btTransform(btQuaternion::getIdentity(), volume > 0 ? centre / volume : centre);
        for (auto* part : solid) compound.addChildShape(frame.inverse() * part->poseInBody, part->shape.get());
        bullet.setCollisionShape(&compound);
    }
    // So that a thrown shoe doesn't fly through a wall between two steps.
    const Vec3 size = Collider::BoundsOf(*bullet.getCollisionShape(), btTransform::getIdentity()).Size();
    // Sides of 0.3, 0.1 and 0.1 give 0.05: a movement beyond that in one step is swept with a ball
    // of radius 0.045.
    const float thin = std::min({size.x, size.y, size.z}) * 0.5f;
    bullet.setCcdMotionThreshold(thin);
    bullet.setCcdSweptSphereRadius(thin * 0.9f);
    ReadSettings();
}

void MovingBody::ReadSettings() {
    const auto* shape = bullet.getCollisionShape();
    btVector3 inertia(0, 0, 0);
    // An empty compound has no size to work an inertia out from.
    if (!shape->isCompound() || compound.getNumChildShapes() > 0) {
        shape->calculateLocalInertia(owner.Mass(), inertia);
    } else {
        inertia = btVector3(1, 1, 1) * (owner.Mass() * 0.1f);  // so that a body without shapes can turn too
    }
    bullet.setMassProps(owner.Mass(), inertia);
    const auto free = [this](int x, int y, int z) {
        const auto factor = [this](int flag) { return owner.Constraints() & flag ? 0.0f : 1.0f; };
        return btVector3(factor(x), factor(y), factor(z));
    };
    bullet.setLinearFactor(free(FreezePositionX, FreezePositionY, FreezePositionZ));
    bullet.setAngularFactor(free(FreezeRotationX, FreezeRotationY, FreezeRotationZ));
    bullet.setGravity(owner.UsesGravity() ? btVector3(0, -9.81f, 0) : btVector3(0, 0, 0));
    bullet.setFlags(owner.UsesGravity() ? 0 : BT_DISABLE_WORLD_GRAVITY);
    bullet.activate();
}

void MovingBody::BeforeStep() {
    step.emplace(owner.Owner());
    // Before the values are recorded, so that ApproachAt works with the limited spin.
    LimitSpin();
    velocityBefore = bullet.getLinearVelocity();
    spinBefore = bullet.getAngularVelocity();
    centreBefore = bullet.getWorldTransform().getOrigin();
}

// Follows the centre's straight way through this step and checks it against fixtures that aren't
// convex. A hit counts if at least one part that isn't a trigger may touch the mesh.
void MovingBody::PreventTunnelling() {
    const btVector3 way = bullet.getWorldTransform().getOrigin() - centreBefore;
    const float distance = way.length();
    if (distance == 0) return;
    const Vec3 from = FromBullet(centreBefore), direction = FromBullet(way / distance);
    auto& all = PhysicsWorld::Get();
    all.ForEachAlong(from, direction, distance, 0, [&](const PlacedShape& mesh) {
        if (!mesh.fixture || mesh.shape->isConvex()) return;
        const auto mayTouch = [&](const auto* part) {
            return !part->collider.IsTrigger() && all.MayTouch(*part, mesh);
        };
        const auto hit = mesh.Raycast(from, direction, distance);
        if (!hit || std::ranges::none_of(parts, mayTouch)) return;
        const btVector3 velocity = bullet.getLinearVelocity(), out = ToBullet(hit->normal);
        bullet.getWorldTransform().setOrigin(ToBullet(hit->point) + out * bullet.getCcdSweptSphereRadius());
        // Takes away just the part that leads into the surface: with the normal (0, 1, 0), a
        // velocity of (3, -2, 0) becomes (3, 0, 0), and one of (3, 2, 0) stays as it is.
        bullet.setLinearVelocity(velocity - out * std::min(velocity.dot(out), 0.0f));
    });
}

void MovingBody::AfterStep() {
    LimitSpin();
    // The reverse of what Refresh does: from the centre back to the object's origin.
    const btTransform pose = bullet.getWorldTransform() * frame.inverse();
    auto& object = owner.Owner();
    writing = true;
    object.SetPose(FromBullet(pose.getOrigin()), FromBullet(pose.getRotation()));
    object.ToWorld();  // read, so that the next change is reported again
    writing = false;
    step.reset();
}

void MovingBody::LimitSpin() {
    constexpr float Fastest = 7;  // radians a second; anything quicker only looks wild
    // Bullet lets a body go on turning if its rotation is frozen in the middle of a turn.
    btVector3 spin = bullet.getAngularVelocity() * bullet.getAngularFactor();
    // Shortens the vector and keeps the axis: a spin of 14 is halved.
    if (spin.length() > Fastest) spin *= Fastest / spin.length();
    bullet.setAngularVelocity(spin);
}

// The body's own velocity plus what the spin adds at that distance: a body that spins in place
// with (0, 2, 0) moves a point 1 to the +x side of its centre with (0, 0, -2).
Vec3 MovingBody::ApproachAt(Vec3 worldPoint) const {
    return FromBullet(velocityBefore + spinBefore.cross(ToBullet(worldPoint) - centreBefore));
}

}  // namespace Engine
