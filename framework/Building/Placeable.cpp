/*
 * Tests whether a piece fits where it stands, and puts it down. SetUp gathers the piece's own
 * colliders, so that the tests for support and for the core can tell them from foreign ones; it
 * has to run before those. The tests hand boxes in the piece's own space to OverlapsOf, which asks
 * the physics about them in the world. CalculateLocalBounds derives the main box from the models.
 */
#include "framework/Building/Placeable.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Effects/SpawnEffect.h"

namespace Trekmont::BuildingSystem {

using Engine::Collider;
using Engine::Vec3;

void Placeable::SetUp() {
    // A second call starts afresh instead of listing the colliders twice.
    m_Colliders.clear();
    auto colliders = Owner().GetAll<Collider>();  // even while it is switched off itself
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        const auto below = Owner().Child(i).GetAllInChildren<Collider>();
        colliders.insert(colliders.end(), below.begin(), below.end());
    }
    for (auto* collider : colliders) {
        // A collider left out here counts as foreign later, so it can support the piece or cut
        // through it.
        if (std::ranges::count(m_IgnoredColliders, collider, &Engine::Ref<Collider>::Get) == 0) {
            m_Colliders.emplace_back(collider);
        }
    }
    // Its loose parts don't push each other.
    for (std::size_t i = 1; i < m_Colliders.size(); ++i) {
        // With j below i, a pair comes up once and no collider meets itself: four colliders make
        // six calls.
        for (std::size_t j = 0; j < i; ++j) Engine::Physics::IgnoreCollision(*m_Colliders[i], *m_Colliders[j]);
    }
}

void Placeable::Place() {
    for (const auto& collider : m_Colliders) {
        if (collider) collider->SetEnabled(true);
    }
    m_PlacementAudio.Play2D();
    SpawnEffect(m_PlacementFX.Get());
    IsPlaced = true;
}

void Placeable::SpawnEffect(const Engine::Template* effect) const {
    if (effect) Trekmont::SpawnEffect(*effect, Owner().Position());
}

// --- what is around it ----------------------------------------------------------------------------------------

Engine::Bounds Placeable::Bounds() const {
    // The centre turns with the piece, but the size stays measured along the piece's own axes.
    // Whoever uses this box must apply the rotation too.
    const Vec3 centre = Owner().Position() + Owner().VectorToWorld(m_LocalBounds.Centre());
    const Vec3 half = m_LocalBounds.Size() * 0.5f;
    return {centre - half, centre + half};
}

std::vector<Collider*> Placeable::Overlaps(Engine::LayerMask mask, Engine::Triggers triggers) const {
    return OverlapsOf(m_LocalBounds, mask, triggers);
}

std::vector<Collider*> Placeable::OverlapsAbove(Engine::LayerMask mask) const {
    std::vector<Collider*> found;
    for (const auto& box : m_SpaceAbove) {
        const auto there = OverlapsOf(box, mask, Engine::Triggers::Ignore);
        // A collider that reaches into two of the boxes is listed twice.
        found.insert(found.end(), there.begin(), there.end());
    }
    return found;
}

std::vector<Collider*> Placeable::OverlapsOf(const Engine::Bounds& box, Engine::LayerMask mask,
                                             Engine::Triggers triggers) const {
    const auto& object = Owner();
    // The query takes the rotation separately, so only the centre is converted here. It has to
    // turn about the object's origin: a box centred one unit to the side lies in front or behind
    // after a quarter turn.
    const Vec3 centre = object.Position() + object.VectorToWorld(box.Centre());
    return Engine::Physics::OverlapBox(centre, box.Size() * 0.5f, object.Rotation(), mask, triggers);
}

bool Placeable::IsBlockedByTerrain() const {
    // The flag is tested first, which saves the physics query for pieces that don't ask for it.
    return m_TerrainCollision.CheckTerrainCollision &&
           std::ranges::any_of(OverlapsOf(m_TerrainCollision.Bounds, Engine::AllLayers, Engine::Triggers::Ignore),
                               [](const auto* collider) { return IsTerrain(*collider); });
}

bool Placeable::HasSupport(std::vector<Collider*>& colliders) const {
    bool stands = true;
    for (const auto& box : m_Stability.Boxes) {
        auto there = OverlapsOf(box, m_Stability.Mask, Engine::Triggers::Ignore);
        // Without this the piece would hold itself up.
        std::erase_if(there, [this](const auto* collider) { return HasCollider(*collider); });
        // One empty box is enough to fail, but the loop goes on, because the caller wants the
        // colliders from all boxes. Without boxes the piece counts as standing.
        stands = stands && !there.empty();
        colliders.insert(colliders.end(), there.begin(), there.end());
    }
    return stands || !m_Stability.CheckStability;
}

bool Placeable::CanPlace() const {
    std::vector<Collider*> supports;
    return HasSupport(supports) && !IsBlockedByTerrain();
}

bool Placeable::IsCutThrough() const {
    return std::ranges::any_of(m_Core, [&](const auto& box) {
        const auto reaching = OverlapsOf(box, PlaceableDatabase::GetFreePlacementMask(), Engine::Triggers::Ignore);
        // Its own parts naturally lie in the core and don't count. A piece without core boxes
        // can't be cut through.
        return std::ranges::any_of(reaching, [this](const auto* collider) { return !HasCollider(*collider); });
    });
}

bool Placeable::HasCollider(const Collider& collider) const {
    return std::ranges::any_of(m_Colliders, [&](const auto& own) { return own == &collider; });
}

bool Placeable::IsTerrain(const Collider& collider) { return collider.Owner().Layer() == Engine::Layers::Ground; }

void Placeable::CalculateLocalBounds() {
    auto& object = Owner();
    const auto rotation = object.Rotation();
    // Renderers report boxes along the world's axes. Unturned, these match the piece's own axes; a
    // turned piece would get too large a box. The old rotation is put back below.
    object.SetRotation(Engine::NoRotation);
    // Starts as a point, so the result includes the object's origin, and without renderers it has
    // no size.
    Engine::Bounds box{object.Position(), object.Position()};
    for (const auto* renderer : object.GetAllInChildren<Engine::MeshRenderer>()) box.Include(renderer->WorldBounds());
    const Vec3 centre = box.Centre() - object.Position();
    object.SetRotation(rotation);

    const Vec3 half = box.Size() * 0.5f;
    // Shrinking and lifting by the same amount keeps the top in place. A model from 0 to 3 has
    // half height 1.5; an offset of 0.2 gives a lift of 0.3, so the box runs from 1.8 - 1.2 = 0.6
    // to 1.8 + 1.2 = 3.
    const float lift = half.y * m_BoundsGroundOffset;
    const Vec3 kept{m_BoundsScale * half.x, half.y - lift, m_BoundsScale * half.z};
    const Vec3 middle = centre + Vec3(0, lift, 0);
    m_LocalBounds = {middle - kept, middle + kept};
}

}  // namespace Trekmont::BuildingSystem
