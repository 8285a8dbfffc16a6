#include "framework/Building/Placeable.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"

namespace Trekmont::BuildingSystem {

using Engine::Collider;
using Engine::Vec3;

void Placeable::SetUp() {
    m_Colliders.clear();
    for (auto* collider : Owner().GetAllInChildren<Collider>()) {
        if (std::ranges::count(m_IgnoredColliders, collider, &Engine::Ref<Collider>::Get)) continue;
        m_Colliders.emplace_back(collider);
    }
}

void Placeable::Place() {
    for (const auto& collider : m_Colliders) {
        if (collider) collider->SetEnabled(true);
    }
    m_PlacementAudio.Play2D();
    if (m_PlacementFX) m_PlacementFX->Make(Owner().Position());
    isPlaced = true;
}

// --- what is around it
// ------------------------------------------------------------------------------------------------

std::vector<Collider*> Placeable::Overlaps(const Engine::Bounds& local, Engine::LayerMask mask,
                                           Engine::Triggers triggers) const {
    const auto& object = Owner();
    const Vec3 centre = object.Position() + object.VectorToWorld(local.Centre());
    return Engine::Physics::OverlapBox(centre, local.Size() * 0.5f, object.Rotation(), mask, triggers);
}

bool Placeable::HasCollider(const Collider& collider) const {
    return std::ranges::any_of(m_Colliders, [&](const auto& own) { return own == &collider; });
}

bool Placeable::IsTerrain(const Collider& collider) { return collider.Owner().Layer() == Engine::Layers::Ground; }

bool Placeable::CanPlace() const { return !IsBlockedByTerrain() && HasSupport(); }

bool Placeable::IsBlockedByTerrain() const {
    if (!m_TerrainCollision.CheckTerrainCollision) return false;
    return std::ranges::any_of(Overlaps(m_TerrainCollision.Bounds, Engine::AllLayers),
                               [](const auto* collider) { return IsTerrain(*collider); });
}

bool Placeable::HasSupport() const {
    if (!m_Stability.CheckStability) return true;
    return std::ranges::all_of(m_Stability.Boxes, [this](const auto& box) {
        return std::ranges::any_of(Overlaps(box, m_Stability.Mask),
                                   [this](const auto* collider) { return !HasCollider(*collider); });
    });
}

void Placeable::CalculateLocalBounds() {
    auto& object = Owner();
    const auto rotation = object.Rotation();
    object.SetRotation(Engine::NoRotation);
    Engine::Bounds box{object.Position(), object.Position()};
    for (const auto* renderer : object.GetAllInChildren<Engine::MeshRenderer>()) box.Include(renderer->WorldBounds());
    const Vec3 centre = box.Centre() - object.Position();
    object.SetRotation(rotation);

    const Vec3 half = box.Size() * 0.5f;
    const float lift = half.y * m_BoundsGroundOffset;
    const Vec3 kept{m_BoundsScale * half.x, half.y - lift, m_BoundsScale * half.z};
    const Vec3 middle = centre + Vec3(0, lift, 0);
    m_LocalBounds = {middle - kept, middle + kept};
}

}  // namespace Trekmont::BuildingSystem
