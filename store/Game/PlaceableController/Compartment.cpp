/*
 * Decides which slot's collider counts when the player aims at this one. It measures how far away
 * the goods of this slot and of its neighbours on the same board are along the view, and takes the
 * slot with the nearest. An empty slot skips the search while the hands are full, and stays the
 * target itself.
 */
#include "store/Game/PlaceableController/Compartment.h"

#include <cmath>
#include <limits>

#include "engine/core/DistanceToBounds.h"
#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

using Engine::Vec3;

namespace {

/// The distance to the nearest product of this slot in that direction.
float DistanceToGoods(const PlaceableInteractInfo& slot, Vec3 eye, Vec3 way) {
    // Infinity means that nothing was hit, so an empty slot loses to any slot whose goods are hit.
    float nearest = std::numeric_limits<float>::infinity();
    for (const auto& product : slot.ProductsInfoList()) {
        for (const auto* part : product->Owner().GetAllInChildren<Engine::MeshRenderer>()) {
            if (!part->IsActiveAndEnabled() || !part->mesh) continue;
            // Mesh bounds are in local space, so the ray has to go there too. The direction is the
            // difference of two converted points, which cancels the object's position: with an
            // unrotated part at x = 1, an eye at x = 3 gives x = 2 for both points.
            const Vec3 from = part->Owner().PointToLocal(eye), to = part->Owner().PointToLocal(eye + way);
            nearest = std::min(nearest, Engine::DistanceToBounds(from, to - from, part->mesh->bounds));
        }
    }
    return nearest;
}

}  // namespace

Engine::Collider& Compartment::AimedCollider(Vec3 eye, Vec3 way) const {
    const auto& slot = *Owner().Get<PlaceableInteractInfo>();
    const auto* meant = &slot;
    if (slot.TopProduct() || Inputs::InputManager::HandsAreFree()) {
        float nearest = DistanceToGoods(slot, eye, way);
        for (const auto& other : slot.placeableAreaController->placeableInteractInfoList) {
            if (!IsBeside(*other)) continue;
            const float distance = DistanceToGoods(*other, eye, way);
            // A tie keeps the earlier choice. If no goods are hit at all, this slot therefore
            // remains the one meant.
            if (distance >= nearest) continue;
            nearest = distance;
            meant = other.Get();
        }
    }
    return *meant->Owner().Get<Engine::Collider>();
}

/// The slots are on the same board.
bool Compartment::IsBeside(const PlaceableInteractInfo& other) const {
    // The tolerance absorbs small differences in height: 1.200 and 1.205 are one board, 1.2 and
    // 1.5 are two.
    return std::abs(other.Owner().LocalPosition().y - Owner().LocalPosition().y) < 0.01f;
}

}  // namespace Velmora::Game
