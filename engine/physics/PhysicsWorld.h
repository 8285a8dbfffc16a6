#pragma once

#include <vector>

#include "engine/physics/Layers.h"
#include "engine/physics/PlacedShape.h"

namespace Engine {

class Collider;

/// Where all enabled colliders stand. Nothing here runs for those that rest.
class PhysicsWorld {
public:
    static PhysicsWorld& Get();

    void Add(Collider& collider);
    void Remove(Collider& collider);
    void ShapeChanged(Collider& collider);
    void MarkStale(PlacedShape& shape);
    /// Takes over what moved or changed since the last call. Every question and every step begins with it.
    void Sync();

    template <class Visit>
    void ForEachIn(const Bounds& region, Visit&& visit) {
        Sync();
        Visitor<Visit> visitor{{}, visit};
        tree.collideTV(tree.m_root, btDbvtVolume::FromMM(ToBullet(region.min), ToBullet(region.max)), visitor);
    }
    /// Those whose bounds the ray meets, made thicker by `radius` on all sides.
    template <class Visit>
    void ForEachAlong(Vec3 origin, Vec3 direction, float distance, float radius, Visit&& visit) {
        Sync();
        const auto invert = [](float part) { return part == 0 ? BT_LARGE_FLOAT : 1 / part; };
        const btVector3 inverse(invert(direction.x), invert(direction.y), invert(direction.z));
        unsigned signs[3] = {inverse.x() < 0, inverse.y() < 0, inverse.z() < 0};
        const btVector3 thickness(radius, radius, radius);
        Visitor<Visit> visitor{{}, visit};
        tree.rayTestInternal(tree.m_root, ToBullet(origin), {}, inverse, signs, distance, -thickness, thickness, stack,
                             visitor);
    }

private:
    template <class Visit>
    struct Visitor : btDbvt::ICollide {
        Visitor(btDbvt::ICollide, Visit& visit) : visit(visit) {}
        void Process(const btDbvtNode* leaf) override { visit(*static_cast<PlacedShape*>(leaf->data)); }
        Visit& visit;
    };
    void Refresh(PlacedShape& placed);

    btDbvt tree;
    btAlignedObjectArray<const btDbvtNode*> stack;
    std::vector<PlacedShape*> stale;
};

}  // namespace Engine
