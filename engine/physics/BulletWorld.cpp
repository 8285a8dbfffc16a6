/*
 * Sets up Bullet's world and has it ask PhysicsWorld which colliders may touch. The dispatcher
 * asks for pairs of whole objects, a callback for pairs of parts inside compounds. Both rely on a
 * shape's user pointer being null or its PlacedShape.
 */
#include "engine/physics/BulletWorld.h"

#include <BulletCollision/CollisionDispatch/btCompoundCollisionAlgorithm.h>

#include <algorithm>

#include "engine/physics/MovingBody.h"
#include "engine/physics/PhysicsWorld.h"

namespace Engine {
namespace {

bool MayTouch(const void* a, const void* b) {
    // Bullet asks about whole bodies as well, which have no collider of their own.
    if (!a || !b) return true;
    return PhysicsWorld::Get().MayTouch(*static_cast<const PlacedShape*>(a), *static_cast<const PlacedShape*>(b));
}

}  // namespace

BulletWorld::BulletWorld() {
    // This hook is a global of Bullet, a plain function pointer, so the lambda can't capture the
    // world.
    gCompoundChildShapePairCallback = [](const btCollisionShape* a, const btCollisionShape* b) {
        return MayTouch(a->getUserPointer(), b->getUserPointer());
    };
    world.getDispatchInfo().m_deterministicOverlappingPairs = true;
    world.getDispatchInfo().m_enableSatConvex = true;  // exact between boxes and triangles
    world.setGravity({0, -9.81f, 0});
    // A step then skips the boxes of objects that aren't active; whoever moves such an object must
    // have its box updated.
    world.setForceUpdateAllAabbs(false);
    gDeactivationTime = 0.5f;
}

BulletWorld::~BulletWorld() = default;

void BulletWorld::ForgetContacts(btCollisionObject& object) {
    // The contacts must be read before the pairs are cleaned below, as cleaning releases the
    // manifolds that tell who was touching.
    for (int i = 0; i < dispatcher.getNumManifolds(); ++i) {
        const auto& touch = *dispatcher.getManifoldByIndexInternal(i);
        if (touch.getBody0() == &object) touch.getBody1()->activate();
        if (touch.getBody1() == &object) touch.getBody0()->activate();
    }
    if (auto* proxy = object.getBroadphaseHandle()) {
        broadphase.getOverlappingPairCache()->cleanProxyFromPairs(proxy, &dispatcher);
    }
}

MovingBody* BulletWorld::BodyOf(const btCollisionObject& object) {
    // The user index says what the user pointer holds, so it is checked before the cast.
    return object.getUserIndex() == Moving ? static_cast<MovingBody*>(object.getUserPointer()) : nullptr;
}

PlacedShape* BulletWorld::ShapeOf(const btCollisionObject& object, int index) {
    const auto* shape = object.getCollisionShape();
    // A contact that is only predicted names no part.
    if (shape->isCompound()) shape = static_cast<const btCompoundShape*>(shape)->getChildShape(std::max(index, 0));
    return static_cast<PlacedShape*>(shape->getUserPointer());
}

bool BulletWorld::Dispatcher::needsCollision(const btCollisionObject* a, const btCollisionObject* b) {
    return btCollisionDispatcher::needsCollision(a, b) &&
           Engine::MayTouch(a->getCollisionShape()->getUserPointer(), b->getCollisionShape()->getUserPointer());
}

}  // namespace Engine
