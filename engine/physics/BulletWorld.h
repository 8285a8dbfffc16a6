#pragma once

#include <btBulletDynamicsCommon.h>

namespace Engine {

class MovingBody;
class PlacedShape;

/// Bullet's world of solid things. It knows what stands still by one object a collider (a "fixture") and each moving
/// body by one object for all its colliders.
class BulletWorld {
public:
    BulletWorld();
    ~BulletWorld();

    void Step(float seconds) { world.stepSimulation(seconds, 0); }
    /// All moving bodies, in an order that only their history decides.
    btAlignedObjectArray<btRigidBody*>& Bodies() { return world.getNonStaticRigidBodies(); }
    /// After it went, or a rule about who may touch whom changed. What rested on it wakes.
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
    /// What Bullet foresees for the next step would still name an object that has left by then.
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
