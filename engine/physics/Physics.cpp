/*
 * Answers rays, sphere casts and overlaps against the colliders in PhysicsWorld. The world offers
 * the shapes along the path or in the region, Wanted sorts them by layer and trigger, and a test
 * on the shape itself decides. Lists come in a fixed order, by distance for casts and by id for
 * overlaps. Start hooks the world into the loop.
 */
#include "engine/physics/Physics.h"

#include <BulletCollision/CollisionShapes/btBoxShape.h>
#include <BulletCollision/CollisionShapes/btSphereShape.h>

#include <algorithm>
#include <utility>

#include "engine/physics/Collider.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/scene/Loop.h"

namespace Engine {
namespace {

/// Far enough for any street, near enough for 32 bits.
constexpr float Farthest = 10000;

// A mask of 1024 wants layer 10 alone, as 1 << 10 = 1024. Triggers count only when asked for.
bool Wanted(const Collider& collider, LayerMask mask, Triggers triggers) {
    return (mask & MaskOf(collider.Owner().Layer())) && (triggers == Triggers::Hit || !collider.IsTrigger());
}

bool IsNearer(const RayHit& a, const RayHit& b) {
    // Equal distances, as with two walls in one plane, are settled by the id, so that the result
    // doesn't depend on the order in which shapes are visited.
    if (a.distance != b.distance) return a.distance < b.distance;
    return a.collider->InstanceId() < b.collider->InstanceId();
}

// Keeps the best hit so far instead of stopping at the first, as a shape visited later can be
// nearer. `radius` widens the search and must be the one that `cast` uses.
template <class Cast>
std::optional<RayHit> Nearest(Vec3 origin, float radius, Vec3 direction, float distance, LayerMask mask,
                              Triggers triggers, Cast&& cast) {
    std::optional<RayHit> nearest;
    PhysicsWorld::Get().ForEachAlong(origin, direction, distance, radius, [&](const PlacedShape& placed) {
        if (!Wanted(placed.collider, mask, triggers)) return;
        const auto hit = cast(placed);
        if (hit && (!nearest || IsNearer(*hit, *nearest))) nearest = hit;
    });
    return nearest;
}

// Same visit as in Nearest, but keeps a hit for each wanted shape that `cast` meets, sorted from
// near to far.
template <class Cast>
std::vector<RayHit> All(Vec3 origin, float radius, Vec3 direction, float distance, LayerMask mask, Triggers triggers,
                        Cast&& cast) {
    std::vector<RayHit> hits;
    PhysicsWorld::Get().ForEachAlong(origin, direction, distance, radius, [&](const PlacedShape& placed) {
        if (!Wanted(placed.collider, mask, triggers)) return;
        if (const auto hit = cast(placed)) hits.push_back(*hit);
    });
    std::sort(hits.begin(), hits.end(), IsNearer);
    return hits;
}

std::vector<Collider*> Overlap(const btConvexShape& shape, const btTransform& pose, LayerMask mask, Triggers triggers) {
    btVector3 min, max;
    // The upright box round the shape is a first, rough choice: a box of half size 1 turned by 45
    // degrees about y reaches 1.41 along x and z, so its region can bring in shapes that Overlaps
    // then refuses.
    shape.getAabb(pose, min, max);
    const Bounds region{FromBullet(min), FromBullet(max)};
    std::vector<Collider*> found;
    PhysicsWorld::Get().ForEachIn(region, [&](const PlacedShape& placed) {
        if (Wanted(placed.collider, mask, triggers) && placed.Overlaps(shape, pose, region)) {
            found.push_back(&placed.collider);
        }
    });
    std::sort(found.begin(), found.end(), [](auto* a, auto* b) { return a->InstanceId() < b->InstanceId(); });
    return found;
}

}  // namespace

std::optional<RayHit> Physics::Raycast(Vec3 origin, Vec3 direction, float distance, LayerMask mask, Triggers triggers) {
    // At length 1, so that distances are in world units: (0, 0, 5) with a distance of 2 reaches 2,
    // not 10. A direction of zero hits nothing, and an infinite distance ends at Farthest.
    const Vec3 way = Normalized(direction);
    const float reach = std::min(distance, Farthest);
    if (way == Vec3(0)) return std::nullopt;
    return Nearest(origin, 0, way, reach, mask, triggers,
                   [&](const PlacedShape& placed) { return placed.Raycast(origin, way, reach); });
}

std::vector<RayHit> Physics::RaycastAll(Vec3 origin, Vec3 direction, float distance, LayerMask mask,
                                        Triggers triggers) {
    const Vec3 way = Normalized(direction);
    const float reach = std::min(distance, Farthest);
    if (way == Vec3(0)) return {};
    return All(origin, 0, way, reach, mask, triggers,
               [&](const PlacedShape& placed) { return placed.Raycast(origin, way, reach); });
}

std::optional<RayHit> Physics::SphereCast(Vec3 origin, float radius, Vec3 direction, float distance, LayerMask mask,
                                          Triggers triggers) {
    const Vec3 way = Normalized(direction);
    const float reach = std::min(distance, Farthest);
    if (way == Vec3(0)) return std::nullopt;
    return Nearest(origin, radius, way, reach, mask, triggers,
                   [&](const PlacedShape& placed) { return placed.SphereCast(origin, radius, way, reach); });
}

std::vector<RayHit> Physics::SphereCastAll(Vec3 origin, float radius, Vec3 direction, float distance, LayerMask mask,
                                           Triggers triggers) {
    const Vec3 way = Normalized(direction);
    const float reach = std::min(distance, Farthest);
    if (way == Vec3(0)) return {};
    return All(origin, radius, way, reach, mask, triggers,
               [&](const PlacedShape& placed) { return placed.SphereCast(origin, radius, way, reach); });
}

std::vector<Collider*> Physics::OverlapBox(Vec3 centre, Vec3 halfExtents, Quat rotation, LayerMask mask,
                                           Triggers triggers) {
    // Negative sides turn positive and flat ones get a little thickness: (-1, 0, 2) becomes (1,
    // 0.0001, 2).
    btBoxShape box(ToBullet(glm::max(glm::abs(halfExtents), Vec3(1e-4f))));
    box.setMargin(0);
    return Overlap(box, btTransform(ToBullet(glm::normalize(rotation)), ToBullet(centre)), mask, triggers);
}

std::vector<Collider*> Physics::OverlapSphere(Vec3 centre, float radius, LayerMask mask, Triggers triggers) {
    return Overlap(btSphereShape(radius), btTransform(btQuaternion::getIdentity(), ToBullet(centre)), mask, triggers);
}

void Physics::IgnoreCollision(const Collider& a, const Collider& b, bool ignore) {
    PhysicsWorld::Get().IgnorePair(a, b, ignore);
}
void Physics::IgnoreLayers(int a, int b, bool ignore) { PhysicsWorld::Get().IgnoreLayers(a, b, ignore); }

void Physics::Start() {
    PhysicsWorld::Get().ForgetRules();
    PhysicsWorld::Get().Renew();
    static bool started = false;
    // A later Start still renews the world above, but mustn't register again, or Step would run
    // twice in a stage.
    if (std::exchange(started, true)) return;
    Loop::On(Stage::Physics, [] { PhysicsWorld::Get().Step(); });
    Loop::On(Stage::SceneChange, [] { PhysicsWorld::Get().Renew(); });
}

}  // namespace Engine
