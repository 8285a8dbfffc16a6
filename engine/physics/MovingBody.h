#pragma once

#include <btBulletDynamicsCommon.h>

#include <optional>
#include <vector>

#include "engine/core/Math.h"
#include "engine/physics/MarkList.h"
#include "engine/scene/FixedStepInterpolation.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

class BulletWorld;
class PlacedShape;
class Rigidbody;

/// A Rigidbody while Bullet moves it. Bullet turns bodies about their centre of mass, objects have their origin
/// anywhere; `frame` converts from one to the other.
class MovingBody : public IPoseWatcher {
public:
    MovingBody(Rigidbody& owner, BulletWorld& world);
    ~MovingBody() override;
    void OnPoseChanged(SceneObject&) override;

    void Join(PlacedShape& shape);
    void Leave(PlacedShape& shape);
    /// Takes over the shapes, the settings and the pose of the object, as far as they changed.
    void Refresh();
    void ReadSettings();
    void BeforeStep();
    /// Puts the body back in front of a mesh that its centre got through: a mesh has no inside to be pushed out of.
    void PreventTunnelling();
    /// Moves the object.
    void AfterStep();
    /// The velocity of one of its points before the step, which decides how hard an impact is.
    Vec3 ApproachAt(Vec3 worldPoint) const;

    Rigidbody& owner;
    btRigidBody bullet;
    Mark stale;

private:
    void LimitSpin();
    btTransform ObjectPose() const;
    void RebuildShape();

    BulletWorld& world;
    std::vector<PlacedShape*> parts;
    btCompoundShape compound;
    btTransform frame = btTransform::getIdentity();
    std::optional<FixedStepInterpolation> step;  // only during a step
    btVector3 velocityBefore{0, 0, 0};
    btVector3 spinBefore{0, 0, 0};
    btVector3 centreBefore{0, 0, 0};
    bool shapesStale = true;
    bool poseStale = true;
    bool writing = false;
};

}  // namespace Engine
