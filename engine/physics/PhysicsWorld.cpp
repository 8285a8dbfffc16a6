#include "engine/physics/PhysicsWorld.h"

#include "engine/physics/Collider.h"

namespace Engine {

PhysicsWorld& PhysicsWorld::Get() {
    static auto* world = new PhysicsWorld;
    return *world;
}

void PhysicsWorld::Add(Collider& collider) {
    collider.placed = std::make_unique<PlacedShape>(collider);
    MarkStale(*collider.placed);
}

void PhysicsWorld::Remove(Collider& collider) {
    auto& placed = *collider.placed;
    if (placed.staleIndex >= 0) stale[placed.staleIndex] = nullptr;
    if (placed.leaf) tree.remove(placed.leaf);
    collider.placed.reset();
}

void PhysicsWorld::ShapeChanged(Collider& collider) {
    if (!collider.placed) return;
    collider.placed->shapeStale = true;
    MarkStale(*collider.placed);
}

void PhysicsWorld::MarkStale(PlacedShape& shape) {
    if (shape.staleIndex >= 0) return;
    shape.staleIndex = static_cast<int>(stale.size());
    stale.push_back(&shape);
}

void PhysicsWorld::Sync() {
    for (std::size_t i = 0; i < stale.size(); ++i) {
        if (stale[i]) Refresh(*stale[i]);
    }
    stale.clear();
}

void PhysicsWorld::Refresh(PlacedShape& placed) {
    placed.staleIndex = -1;
    const auto& collider = placed.collider;
    const auto& object = collider.Owner();
    const Vec3 scale = object.WorldScale();
    if (placed.shapeStale || scale != placed.scale) {
        placed.shape = collider.MakeShape(scale);
        placed.scale = scale;
        placed.shapeStale = false;
    }
    placed.pose = collider.ShapePose();
    placed.bounds = Collider::BoundsOf(*placed.shape, placed.pose);
    auto volume = btDbvtVolume::FromMM(ToBullet(placed.bounds.min), ToBullet(placed.bounds.max));
    if (placed.leaf) {
        tree.update(placed.leaf, volume);
    } else {
        placed.leaf = tree.insert(volume, &placed);
    }
}

}  // namespace Engine
