#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {

class MovingBody;

enum class ForceMode { Force = 0, Impulse = 1, VelocityChange = 2, Acceleration = 5 };

/// Which movements a body doesn't make; combine with |. The numbers are stored in authored data.
enum BodyConstraints : int {
    FreezeNone = 0,
    FreezePositionX = 2,
    FreezePositionY = 4,
    FreezePositionZ = 8,
    FreezeRotationX = 16,
    FreezeRotationY = 32,
    FreezeRotationZ = 64,
    FreezePosition = 14,
    FreezeRotation = 112,
    FreezeAll = 126,
};

/// Moves its object by physics. While kinematic it follows its object (and the object's parents) instead.
class Rigidbody : public Component {
public:
    Rigidbody();
    ~Rigidbody() override;
    bool IsKinematic() const { return kinematic; }
    void SetKinematic(bool value);
    bool UsesGravity() const { return gravity; }
    void SetGravity(bool value);
    int Constraints() const { return constraints; }
    void SetConstraints(int value);
    float Mass() const { return mass; }
    void SetMass(float value);

    /// Exactly zero at rest.
    Vec3 Velocity() const;
    Vec3 AngularVelocity() const;
    void SetVelocity(Vec3 value);
    void SetAngularVelocity(Vec3 value);

    void AddForce(Vec3 force, ForceMode mode = ForceMode::Force);
    /// Along the object's own axes.
    void AddRelativeForce(Vec3 force, ForceMode mode = ForceMode::Force);
    void AddForceAt(Vec3 force, Vec3 worldPoint, ForceMode mode = ForceMode::Force);
    void AddTorque(Vec3 torque, ForceMode mode = ForceMode::Force);
    void AddRelativeTorque(Vec3 torque, ForceMode mode = ForceMode::Force);

    void OnEnable() override;
    void OnDisable() override;

private:
    friend class PhysicsWorld;
    /// None while the body doesn't move by itself.
    MovingBody* ReadyToMove() const;

    std::unique_ptr<MovingBody> moving;
    bool kinematic = false;
    bool gravity = true;
    int constraints = FreezeNone;
    float mass = 1;
    Vec3 velocity{0};  // kept while the body is out of the physics world
    Vec3 angularVelocity{0};
};

}  // namespace Engine
