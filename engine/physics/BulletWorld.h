#pragma once

#include <btBulletDynamicsCommon.h>

namespace Engine {

class MovingBody;
class PlacedShape;

/// Bullet's world of solid things. It has one object per collider for things that stand still (a "fixture"), and one
/// object per moving body for all its colliders.
class BulletWorld {
public:
    BulletWorld();
    ~BulletWorld();

    void Step(float seconds) { world.stepSimulation(seconds, 0); }
    /// All moving bodies, in an order that depends only on their history.
    btAlignedObjectArray<btRigidBody*>& Bodies() { return world.getNonStaticRigidBodies(); }
    /// After the object moved, or a rule about what may touch it changed. Wakes what rested on it.
    void ForgetContacts(btCollisionObject& object);
    /// The collider at a contact point; `index` is the point's number for the part of a body.
    static PlacedShape* ShapeOf(const btCollisionObject& object, int index);
    static MovingBody* BodyOf(const btCollisionObject& object);

    enum Kind : int { Fixture, Moving };

private:
    struct Dispatcher : btCollisionDispatcher {
        using btCollisionDispatcher::btCollisionDispatcher;
        bool needsCollision(const btCollisionObject* a, const btCollisionObject* b) override;
    };
    /// Without this, contacts that Bullet predicts for the next step could refer to an object removed by then.
    struct World : btDiscreteDynamicsWorld {
        using btDiscreteDynamicsWorld::btDiscreteDynamicsWorld;
        void removeCollisionObject(btCollisionObject* object) override {
            releasePredictiveContacts();
            btDiscreteDynamicsWorld::removeCollisionObject(object);
        }
        void removeRigidBody(btRigidBody* body) override {
            releasePredictiveContacts();
            btDiscreteDynamicsWorld::removeRigidBody(body);
        }
    };
    btDefaultCollisionConfiguration configuration;
    Dispatcher dispatcher{&configuration};
    btDbvtBroadphase broadphase;
    btSequentialImpulseConstraintSolver solver;

public:
    World world{&dispatcher, &broadphase, &solver, &configuration};
};

}  // namespace Engine
