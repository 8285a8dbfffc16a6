/*
 * Keeps a search tree and Bullet's objects in line with the scene's enabled colliders, and runs
 * the fixed steps over them. Changes mark a shape or body as stale, and Sync later rebuilds what
 * was marked: a shape joins its moving body, or else gets a fixture of its own unless it is a
 * trigger or empty. A step syncs, lets Bullet move the awake bodies and notes their collisions,
 * then syncs again so that trigger overlaps are tested at the new poses. The contact tracker
 * gathers both kinds and tells of them last.
 */
#include "engine/physics/PhysicsWorld.h"

#include <algorithm>

#include "engine/physics/CharacterController.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Time.h"

namespace Engine {
namespace {

// Smaller id first, so that ids 7 and 3 give (3, 7) whichever way round the pair comes. The return
// type must stay a pair of values, as minmax itself yields references.
std::pair<int, int> KeyOf(const Collider& a, const Collider& b) { return std::minmax(a.InstanceId(), b.InstanceId()); }

// A body with all bits of FreezeAll counts as unmoved, like a kinematic one: it gets no
// MovingBody, and its colliders become fixtures. With only some of the bits it still moves.
bool IsMoved(const Rigidbody& body) {
    return body.IsActiveAndEnabled() && !body.IsKinematic() && (body.Constraints() & FreezeAll) != FreezeAll;
}

}  // namespace

PhysicsWorld& PhysicsWorld::Get() {
    static auto* world = new PhysicsWorld;
    return *world;
}

// --- colliders and bodies -------------------------------------------------------------------------------------

void PhysicsWorld::Add(Collider& collider) {
    collider.placed = std::make_unique<PlacedShape>(collider);
    MarkStale(*collider.placed);
}

void PhysicsWorld::Remove(Collider& collider) {
    // Taken from its owner first: listeners that hear of the end may switch the collider on again.
    const auto placed = std::move(collider.placed);
    if (!placed) return;
    // The lists and the tree hold plain pointers, so the shape must leave them all before it is
    // destroyed at the end of this function.
    staleShapes.Remove(*placed);
    movedShapes.Remove(*placed);
    if (placed->leaf) tree.remove(placed->leaf);
    if (placed->body) placed->body->Leave(*placed);
    RemoveFixture(*placed);
    contacts.Leave(*placed);
}

void PhysicsWorld::ShapeChanged(Collider& collider, bool roleChanged) {
    auto* placed = collider.placed.get();
    if (!placed) return;
    placed->shapeStale = true;
    MarkStale(*placed);
    // Flipping the trigger switch turns collisions into overlaps or back, so the shape leaves the
    // tracker just as it does on removal.
    if (roleChanged) contacts.Leave(*placed);
}

void PhysicsWorld::BodyChanged(Rigidbody& body) {
    const bool moves = IsMoved(body);
    if (moves && !body.moving) {
        body.moving = std::make_unique<MovingBody>(body, *bullet);
    } else if (!moves && body.moving) {
        // A body that is only switched off keeps its velocity; one that became kinematic has stopped.
        body.velocity = body.IsActiveAndEnabled() ? Vec3(0) : body.Velocity();
        body.angularVelocity = body.IsActiveAndEnabled() ? Vec3(0) : body.AngularVelocity();
        staleBodies.Remove(*body.moving);
        body.moving.reset();
    }
    // Colliders are only marked here; which body each belongs to is settled in Refresh, through
    // AttachedBody.
    for (auto* collider : body.Owner().GetAllInChildren<Collider>(Inactive::Include)) {
        if (collider->placed) RulesChanged(*collider->placed);
    }
}

// --- keeping up with the scene --------------------------------------------------------------------------------

void PhysicsWorld::Sync() {
    // Shapes go first: refreshing them can make them join or leave a body, and bodies should be
    // refreshed with their final set.
    if (!staleShapes.IsEmpty()) {
        staleShapes.ForEach([this](PlacedShape& placed) { Refresh(placed); });
        staleShapes.Clear();
    }
    if (!staleBodies.IsEmpty()) {
        staleBodies.ForEach([](MovingBody& body) { body.Refresh(); });
        staleBodies.Clear();
    }
}

void PhysicsWorld::Refresh(PlacedShape& placed) {
    const auto& collider = placed.collider;
    const Vec3 scale = collider.Owner().WorldScale();
    // The scale is built into the Bullet shape, so a new one needs a rebuild, while a mere move or
    // turn does not. Body and fixture must let go of the old shape before it is replaced.
    if (placed.shapeStale || scale != placed.scale) {
        if (placed.body) placed.body->Leave(placed);
        RemoveFixture(placed);
        placed.shape = collider.MakeShape(scale);
        placed.shape->setUserPointer(&placed);
        placed.scale = scale;
        placed.shapeStale = false;
    }
    // Has to run before the bounds are renewed below. If the shape was rebuilt, RemoveFixture has
    // already woken them.
    if (placed.fixture) WakeBodiesAt(placed);  // what it held up in its old place
    placed.pose = collider.ShapePose();
    placed.bounds = Collider::BoundsOf(*placed.shape, placed.pose);
    auto volume = btDbvtVolume::FromMM(ToBullet(placed.bounds.min), ToBullet(placed.bounds.max));
    if (placed.leaf) {
        tree.update(placed.leaf, volume);
    } else {
        placed.leaf = tree.insert(volume, &placed);
    }

    placed.rigidbody = collider.AttachedBody();
    // Null for a collider without a body, but also for one whose body doesn't move by itself; both
    // get a fixture.
    auto* body = placed.rigidbody ? placed.rigidbody->moving.get() : nullptr;
    if (placed.body && placed.body != body) placed.body->Leave(placed);
    if (body) {
        RemoveFixture(placed);
        body->Join(placed);
    } else {
        RefreshFixture(placed);
    }
    movedShapes.Add(placed);
}

void PhysicsWorld::RefreshFixture(PlacedShape& placed) {
    if (placed.collider.IsTrigger() || placed.shape->getShapeType() == EMPTY_SHAPE_PROXYTYPE) {
        return RemoveFixture(placed);
    }
    auto& world = bullet->world;
    const bool pushes = placed.rigidbody != nullptr;
    // A fixture with a rigidbody has to be a btRigidBody, since only that has a velocity to push
    // with. When the kind no longer fits, it is made anew.
    if (placed.fixture && pushes != (btRigidBody::upcast(placed.fixture.get()) != nullptr)) RemoveFixture(placed);
    if (placed.fixture) {
        WakeBodiesAt(placed);
        placed.fixture->setWorldTransform(placed.pose);
        world.updateSingleAabb(placed.fixture.get());
        placed.SetFixtureVelocity();
        return;
    }
    placed.MakeFixture(pushes);
    // Static against everything but static: fixtures are never paired with each other, only with
    // moving bodies.
    world.addCollisionObject(placed.fixture.get(), btBroadphaseProxy::StaticFilter,
                             btBroadphaseProxy::AllFilter ^ btBroadphaseProxy::StaticFilter);
    WakeBodiesAt(placed);
}

void PhysicsWorld::RemoveFixture(PlacedShape& placed) {
    if (!placed.fixture) return;
    // Bullet's world keeps a plain pointer, so the fixture is taken out before it is freed.
    bullet->world.removeCollisionObject(placed.fixture.get());
    placed.fixture.reset();
    WakeBodiesAt(placed);
}

/// Bodies that it could bump into, or held up.
void PhysicsWorld::WakeBodiesAt(const PlacedShape& shape) {
    if (bullet->Bodies().size() == 0) return;
    // Resting bodies may hover slightly above their support. With a top at 1.00 the search reaches
    // 1.05, so a box that starts at 1.01 is woken too.
    constexpr float Near = 0.05f;
    VisitTree({shape.bounds.min - Near, shape.bounds.max + Near}, [&](PlacedShape& placed) {
        if (placed.body && MayTouch(shape, placed)) placed.body->bullet.activate();
    });
}

// --- a step ---------------------------------------------------------------------------------------------------

void PhysicsWorld::Step() {
    Sync();
    // One pass at least, and one more for each full hundred leaves: 250 leaves give 3.
    tree.optimizeIncremental(1 + tree.m_leaves / 100);  // moving colliders leave it lopsided
    const bool anyMoved = MoveBodies();
    // Comes before the second Sync, which may remove fixtures and with them the manifolds that are
    // read here.
    if (anyMoved) NoteCollisions();
    Sync();
    movedShapes.ForEach([this](PlacedShape& placed) { NoteTriggerOverlaps(placed); });
    contacts.Settle(anyMoved);
    movedShapes.ForEach([](PlacedShape& placed) { placed.Rest(); });
    // Cleared before anyone is told: what listeners move must stay in the list for the next step.
    movedShapes.Clear();
    contacts.TellAll();
}

bool PhysicsWorld::MoveBodies() {
    auto& all = bullet->Bodies();
    awake.clear();
    for (int i = 0; i < all.size(); ++i) {
        auto* body = BulletWorld::BodyOf(*all[i]);
        if (!body->bullet.isActive()) continue;
        body->BeforeStep();
        awake.push_back(body);
    }
    // With every body asleep Bullet isn't stepped at all, and the caller skips the collisions.
    if (awake.empty()) return false;
    bullet->Step(Time::FixedDelta);
    // Two rounds, so that every body has been held back where needed before the first AfterStep
    // runs.
    for (auto* body : awake) body->PreventTunnelling();
    for (auto* body : awake) body->AfterStep();
    return true;
}

void PhysicsWorld::NoteCollisions() {
    auto& dispatcher = *bullet->world.getDispatcher();
    for (int i = 0; i < dispatcher.getNumManifolds(); ++i) {
        const auto& manifold = *dispatcher.getManifoldByIndexInternal(i);
        for (int j = 0; j < manifold.getNumContacts(); ++j) {
            const auto& point = manifold.getContactPoint(j);
            constexpr float Touching = 0.01f;
            // Bullet also keeps points that are merely close, with a positive distance, while a
            // negative one means penetration. So 0.004 counts as touching and 0.02 does not.
            if (point.getDistance() > Touching) continue;
            auto* a = BulletWorld::ShapeOf(*manifold.getBody0(), point.m_index0);
            auto* b = BulletWorld::ShapeOf(*manifold.getBody1(), point.m_index1);
            const Vec3 where = FromBullet(point.getPositionWorldOnB());
            // The normal points from b towards a, and the velocity is that of a as seen from b. A
            // pair is noted once for each of its touching points.
            contacts.Note(*a, *b, ContactTracker::Kind::Collision,
                          {where, FromBullet(point.m_normalWorldOnB), a->VelocityAt(where) - b->VelocityAt(where)});
        }
    }
}

// Relies on the Sync just before it for current bounds. When both shapes of a pair have moved, the
// pair comes up from either side.
void PhysicsWorld::NoteTriggerOverlaps(PlacedShape& moved) {
    VisitTree(moved.bounds, [&](PlacedShape& other) {
        if (&other == &moved || !(moved.collider.IsTrigger() || other.collider.IsTrigger())) return;
        // Two things that never move by themselves needn't be reported: many shelves stand in triggers.
        if (!moved.CanMove() && !other.CanMove()) return;
        if (moved.rigidbody && moved.rigidbody == other.rigidbody) return;
        if (MayTouch(moved, other) && moved.Overlaps(other)) contacts.Note(moved, other, ContactTracker::Kind::Inside);
    });
}

// --- rules ----------------------------------------------------------------------------------------------------

bool PhysicsWorld::MayTouch(const PlacedShape& a, const PlacedShape& b) const {
    // One direction is enough, because IgnoreLayers always writes both.
    if (ignoredLayers[a.collider.Owner().Layer()] & MaskOf(b.collider.Owner().Layer())) return false;
    return ignoredPairs.empty() || !ignoredPairs.contains(KeyOf(a.collider, b.collider));
}

void PhysicsWorld::IgnorePair(const Collider& a, const Collider& b, bool ignore) {
    if (!ignore) {
        ignoredPairs.erase(KeyOf(a, b));
    } else {
        // Entries of destroyed colliders stay until the map reaches this size. If 50 survive the
        // sweep, the next comes at 100; if 20 do, at 64. Sweeps thus stay rare however large the
        // map grows.
        if (ignoredPairs.size() >= tidyPairsAt) {
            std::erase_if(ignoredPairs, [](const auto& entry) { return !entry.second.first || !entry.second.second; });
            tidyPairsAt = std::max<std::size_t>(64, ignoredPairs.size() * 2);
        }
        ignoredPairs[KeyOf(a, b)] = {a, b};
    }
    for (const auto* collider : {&a, &b}) {
        if (collider->placed) RulesChanged(*collider->placed);
    }
}

// Contacts made under the old rules are dropped, and the stale mark has the next Sync place the
// shape again, which also wakes bodies around a fixture.
void PhysicsWorld::RulesChanged(PlacedShape& placed) {
    if (placed.fixture) bullet->ForgetContacts(*placed.fixture);
    if (placed.body) bullet->ForgetContacts(placed.body->bullet);
    MarkStale(placed);
}

// Layers 3 and 5 put 5 into row 3 and 3 into row 5. Both must lie within 0 to 31, as they index
// the rows directly.
void PhysicsWorld::IgnoreLayers(int a, int b, bool ignore) {
    const auto set = [&](int one, int other) {
        ignoredLayers[one] = ignore ? ignoredLayers[one] | MaskOf(other) : ignoredLayers[one] & ~MaskOf(other);
    };
    set(a, b);
    set(b, a);
}

void PhysicsWorld::Renew() {
    // Fixtures and moving bodies belong to the present world, so it is replaced only once it is
    // empty; otherwise this does nothing.
    if (bullet->world.getNumCollisionObjects() == 0) bullet = std::make_unique<BulletWorld>();
}

void PhysicsWorld::ForgetRules() {
    ignoredLayers = {};
    ignoredPairs.clear();
}

}  // namespace Engine
