#pragma once

#include <array>
#include <map>
#include <memory>
#include <utility>
#include <vector>

#include "engine/core/Ref.h"
#include "engine/physics/BulletWorld.h"
#include "engine/physics/Collider.h"
#include "engine/physics/ContactTracker.h"
#include "engine/physics/Layers.h"
#include "engine/physics/MovingBody.h"
#include "engine/physics/PlacedShape.h"

namespace Engine {

class Rigidbody;

/// Where all enabled colliders stand, and what they do to each other. Those at rest cost nothing.
class PhysicsWorld {
public:
    static PhysicsWorld& Get();

    void Add(Collider& collider);
    void Remove(Collider& collider);
    /// After a size or the trigger switch changed.
    void ShapeChanged(Collider& collider, bool roleChanged = false);
    /// After a body was switched on or off or given another role.
    void BodyChanged(Rigidbody& body);
    void MarkStale(PlacedShape& shape) { staleShapes.Add(shape); }
    void MarkStale(MovingBody& body) { staleBodies.Add(body); }

    /// Takes over what moved or changed since the last call. Every query and every step begins with it.
    void Sync();
    void Step();

    bool MayTouch(const Collider& a, const PlacedShape& b) const { return !a.placed || MayTouch(*a.placed, b); }
    bool MayTouch(const PlacedShape& a, const PlacedShape& b) const;
    void IgnorePair(const Collider& a, const Collider& b, bool ignore);
    void IgnoreLayers(int a, int b, bool ignore);
    void ForgetRules();
    /// Between scenes: makes Bullet forget the old one, so that a day repeats exactly.
    void Renew();

    template <class Visit>
    void ForEachIn(const Bounds& region, Visit&& visit) {
        Sync();
        VisitTree(region, visit);
    }
    /// Visits the colliders whose bounds the ray hits, with `radius` added on all sides.
    template <class Visit>
    void ForEachAlong(Vec3 origin, Vec3 direction, float distance, float radius, Visit&& visit) {
        Sync();
        const auto invert = [](float part) { return part == 0 ? BT_LARGE_FLOAT : 1 / part; };
        const btVector3 inverse(invert(direction.x), invert(direction.y), invert(direction.z));
        unsigned signs[3] = {inverse.x() < 0, inverse.y() < 0, inverse.z() < 0};
        const btVector3 thickness(radius, radius, radius);
        Visitor<Visit> visitor(visit);
        tree.rayTestInternal(tree.m_root, ToBullet(origin), {}, inverse, signs, distance, -thickness, thickness, stack,
                             visitor);
    }

private:
    template <class Visit>
    struct Visitor : btDbvt::ICollide {
        explicit Visitor(Visit& visit) : visit(visit) {}
        void Process(const btDbvtNode* leaf) override { visit(*static_cast<PlacedShape*>(leaf->data)); }
        Visit& visit;
    };
    template <class Visit>
    void VisitTree(const Bounds& region, Visit&& visit) {
        Visitor<std::remove_reference_t<Visit>> visitor(visit);
        tree.collideTV(tree.m_root, btDbvtVolume::FromMM(ToBullet(region.min), ToBullet(region.max)), visitor);
    }

    void Refresh(PlacedShape& placed);
    void RefreshFixture(PlacedShape& placed);
    void RemoveFixture(PlacedShape& placed);
    /// Bodies at rest there may have lost their footing, or have been hit.
    void WakeBodiesAt(const PlacedShape& shape);
    void RulesChanged(PlacedShape& placed);
    /// Returns whether any moved.
    bool MoveBodies();
    void NoteCollisions();
    void NoteTriggerOverlaps(PlacedShape& moved);

    std::unique_ptr<BulletWorld> bullet = std::make_unique<BulletWorld>();
    btDbvt tree;
    btAlignedObjectArray<const btDbvtNode*> stack;
    MarkList<PlacedShape, &PlacedShape::stale> staleShapes;
    MarkList<PlacedShape, &PlacedShape::moved> movedShapes;  // since the last step
    MarkList<MovingBody, &MovingBody::stale> staleBodies;
    std::vector<MovingBody*> awake;  // in this step
    ContactTracker contacts;

    std::array<LayerMask, 32> ignoredLayers{};
    std::map<std::pair<int, int>, std::pair<Ref<const Collider>, Ref<const Collider>>> ignoredPairs;
    std::size_t tidyPairsAt = 64;
};

}  // namespace Engine
