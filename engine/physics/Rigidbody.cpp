/*
 * Keeps a body's settings in plain fields and hands them to Bullet through `moving`, which is null
 * while the body doesn't move by itself. Setters store the value, then let the moving body read it
 * again, tell PhysicsWorld about the change, or both. Pushes pass through ReadyToMove and end as
 * an impulse or a change of velocity, so the mode only decides how time and mass scale them.
 */
#include "engine/physics/Rigidbody.h"

#include <algorithm>
#include <utility>

#include "engine/physics/PhysicsWorld.h"
#include "engine/scene/Time.h"

namespace Engine {
namespace {

/// How long a push works: forces for one step; impulses count in full at once.
float SecondsOf(ForceMode mode) {
    // With steps of 0.02 s, a Force of 50 counts as 1 and an Impulse of 50 as 50.
    return mode == ForceMode::Force || mode == ForceMode::Acceleration ? Time::FixedDelta : 1;
}
bool DependsOnMass(ForceMode mode) { return mode == ForceMode::Force || mode == ForceMode::Impulse; }

}  // namespace

// Defined here because the header only declares MovingBody, and unique_ptr needs the whole type to
// delete it.
Rigidbody::Rigidbody() = default;
Rigidbody::~Rigidbody() = default;

void Rigidbody::OnEnable() { PhysicsWorld::Get().BodyChanged(*this); }
void Rigidbody::OnDisable() { PhysicsWorld::Get().BodyChanged(*this); }

void Rigidbody::SetKinematic(bool value) {
    if (std::exchange(kinematic, value) != value) PhysicsWorld::Get().BodyChanged(*this);
}
void Rigidbody::SetConstraints(int value) {
    if (std::exchange(constraints, value) == value) return;
    PhysicsWorld::Get().BodyChanged(*this);
    if (moving) moving->ReadSettings();
}
void Rigidbody::SetGravity(bool value) {
    gravity = value;
    if (moving) moving->ReadSettings();
}
void Rigidbody::SetMass(float value) {
    // Bullet takes a mass of zero for a body that can't move, so 0 becomes 0.001.
    mass = std::max(value, 1e-3f);
    if (moving) moving->ReadSettings();
}

Vec3 Rigidbody::Velocity() const {
    if (!moving) return velocity;
    // A sleeping body reports zero, whatever Bullet still holds for it.
    return moving->bullet.isActive() ? FromBullet(moving->bullet.getLinearVelocity()) : Vec3(0);
}
Vec3 Rigidbody::AngularVelocity() const {
    if (!moving) return angularVelocity;
    return moving->bullet.isActive() ? FromBullet(moving->bullet.getAngularVelocity()) : Vec3(0);
}

void Rigidbody::SetVelocity(Vec3 value) {
    if (kinematic) return;
    velocity = value;
    if (!moving) return;
    // Setting a velocity doesn't wake a body in Bullet, and a sleeping one would stay where it is.
    moving->bullet.activate();
    moving->bullet.setLinearVelocity(ToBullet(value));
}
void Rigidbody::SetAngularVelocity(Vec3 value) {
    if (kinematic) return;
    angularVelocity = value;
    if (!moving) return;
    moving->bullet.activate();
    moving->bullet.setAngularVelocity(ToBullet(value));
}

// Null without a moving body: a push is then dropped, not kept for later.
MovingBody* Rigidbody::ReadyToMove() const {
    if (!moving) return nullptr;
    PhysicsWorld::Get().Sync();  // a body made just now has no inertia yet
    moving->bullet.activate();
    return moving.get();
}

void Rigidbody::AddForce(Vec3 force, ForceMode mode) {
    auto* body = ReadyToMove();
    if (!body) return;
    // Bullet divides impulses by the mass, so modes that ignore mass multiply by it first: a
    // VelocityChange of 3 on a mass of 2 becomes an impulse of 6, which adds 3 to the velocity.
    const float share = SecondsOf(mode) * (DependsOnMass(mode) ? 1 : mass);
    body->bullet.applyCentralImpulse(ToBullet(force * share));
}
void Rigidbody::AddRelativeForce(Vec3 force, ForceMode mode) { AddForce(Owner().Rotation() * force, mode); }

void Rigidbody::AddForceAt(Vec3 force, Vec3 worldPoint, ForceMode mode) {
    auto* body = ReadyToMove();
    if (!body) return;
    const float share = SecondsOf(mode) * (DependsOnMass(mode) ? 1 : mass);
    // Bullet wants the point relative to the centre of mass but along the world's axes, so
    // subtracting is enough.
    body->bullet.applyImpulse(ToBullet(force * share),
                              ToBullet(worldPoint) - body->bullet.getWorldTransform().getOrigin());
}

void Rigidbody::AddTorque(Vec3 torque, ForceMode mode) {
    auto* body = ReadyToMove();
    if (!body) return;
    const btVector3 turn = ToBullet(torque * SecondsOf(mode));
    if (DependsOnMass(mode)) {
        body->bullet.applyTorqueImpulse(turn);
    } else {
        // Skips the inertia. Unlike applyTorqueImpulse, setAngularVelocity doesn't apply the
        // angular factor, so without it here a blocked axis would turn.
        body->bullet.setAngularVelocity(body->bullet.getAngularVelocity() + turn * body->bullet.getAngularFactor());
    }
}
void Rigidbody::AddRelativeTorque(Vec3 torque, ForceMode mode) { AddTorque(Owner().Rotation() * torque, mode); }

}  // namespace Engine
