/*
 * Puts one ordered unit on the first spawn point that an overlap test finds clear, and reports
 * whether there was one. No list of occupied points is kept: each call asks physics again, so
 * whatever lies there on the obstacle mask blocks the point until it is gone. Products are filled
 * into a newly made cargo box; furniture gets a cardboard box that knows its id.
 */
#include "store/Game/Cargo/TruckItemSpawner.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Opener/CardboardOpener.h"
#include "store/ScriptableObjects/Furnitures/FurnitureData.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game::PC {

void TruckItemSpawner::OnWake() {
    // The first one to wake becomes the instance; a later one doesn't replace it while that
    // reference holds.
    if (!instance) instance = this;
}

bool TruckItemSpawner::SpawnItem(const Data::Products::ProductData* product,
                                 const Data::Furnitures::FurnitureData* furniture) {
    const auto* point = instance ? instance->FreePoint() : nullptr;
    // Nothing has been made up to here, so the caller can keep the order and try again later.
    if (!point) return false;
    if (product) instance->PutDown(*product, *point);
    if (furniture) instance->PutDown(*furniture, *point);
    return true;
}

const Engine::SceneObject* TruckItemSpawner::FreePoint() const {
    const auto free = std::ranges::find_if(spawnPoints, [this](const auto& point) { return !HasItem(*point); });
    return free == spawnPoints.end() ? nullptr : &(*free)->Owner();
}

bool TruckItemSpawner::HasItem(const Engine::BoxCollider& point) const {
    constexpr float WithRoomAround = 1.5f;
    const auto& place = point.Owner();
    const Engine::Vec3 half = point.Size() * WithRoomAround;
    const auto overlayBoxColliders =
        Engine::Physics::OverlapBox(place.Position(), half, place.Rotation(), obstacleMask);
    return !overlayBoxColliders.empty();
}

void TruckItemSpawner::PutDown(const Data::Products::ProductData& product, const Engine::SceneObject& point) const {
    auto& box = *productCargoBoxPrefab->Make(point.Position(), point.Rotation()).Get<Cargo::ProductCargoBox>();
    // One order is a whole pack: with a market buy count of 6, this one box gets six products.
    for (int i = 0; i < product.GetMarketBuyCount(); ++i) box.SpawnProductAndSave(*product.productPrefab, product);
}

void TruckItemSpawner::PutDown(const Data::Furnitures::FurnitureData& furniture,
                               const Engine::SceneObject& point) const {
    const bool isBox = furniture.furnitureCategory == FurnitureCategory::Storage;
    const auto& recipe = isBox ? *furniture.prefab : *furnitureCardboardPrefab;
    auto& object = recipe.Make(point.Position(), point.Rotation());
    if (isBox) return;
    auto& opener = *object.Get<CardboardOpener>();
    // The cardboard is the same for all furniture, so the id must be set before the material is
    // updated.
    opener.furnitureSpecialId = furniture.specialId;
    opener.UpdateMaterial();
}

}  // namespace Velmora::Game::PC
