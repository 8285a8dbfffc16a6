/*
 * Puts a bought piece of furniture down near a marker, as an answer to the store's purchase event.
 * The id from the event is looked up in the furniture catalogue, a free place around the marker is
 * searched for, and the piece is then made above it so that it falls. The search tests random
 * places with the physics engine and becomes less strict if it fails.
 */
#include "legacy/Game/FurnitureStore/FurnitureStore_ItemSpawnManager.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

constexpr float DropHeight = 3;

// The event is static and carries just an id, so a purchase reaches each enabled manager;
// IsSoldHere then decides which of them reacts.
void FurnitureStore_ItemSpawnManager::OnEnable() {
    WhileEnabled(FurnitureStoreUI::FurnutireItemPurchased, this, &FurnitureStore_ItemSpawnManager::SpawnFurnitureItem);
}

bool FurnitureStore_ItemSpawnManager::IsSoldHere(const HouseFurniture& furniture) const {
    return furniture.storeListType != ListHouseFurnitureItemTypes::FarmItem;
}

/// A place where it falls neither on the player nor on anything else. The fuller the pavement, the farther away that
/// may be. If necessary people are ignored: they move on, while furniture that falls on other furniture stays there.
Engine::Vec3 FurnitureStore_ItemSpawnManager::FreePlace(const Engine::SceneObject& piece) const {
    using namespace Engine::Layers;
    constexpr auto Things = ~Engine::MaskOf(Ground, Player, People);
    // Up to 60 places are tried with people counted as obstacles, then up to 60 without them. If
    // both searches fail, the marker's own position is used, even if it is occupied. The player is
    // on neither mask because FindPlace keeps its distance from him separately.
    const auto place = FindPlace(piece, Things | Engine::MaskOf(People));
    return place ? *place : FindPlace(piece, Things).value_or(purchasedItemSpawnPoint->Position());
}

std::optional<Engine::Vec3> FurnitureStore_ItemSpawnManager::FindPlace(const Engine::SceneObject& piece,
                                                                       Engine::LayerMask solid) const {
    constexpr float Clearance = 1.2f, Gap = 0.1f;
    constexpr int Tries = 60;
    const auto& middle = *purchasedItemSpawnPoint;
    const auto foot = piece.Get<Engine::BoxCollider>()->Size() * 0.5f;
    // Including the space above: the last purchase may still be in the air.
    const Engine::Vec3 half{foot.x + Gap, DropHeight - 0.2f, foot.z}, above{0, DropHeight, 0};
    const auto player = Trekmont::Player::LocalPlayer()->Owner().Position();
    for (int i = 0; i < Tries; ++i) {
        // Only the sideways range grows, from 1 to 3.95 times around.x; with 1.5 that is from 1.5
        // to about 5.9. The range along z stays the same.
        const float farther = 1 + static_cast<float>(i) / 20;
        const float right = Engine::Random::Range(-around.x, around.x) * farther;
        const float forward = Engine::Random::Range(-around.y, around.y);
        const auto place = middle.Position() + Engine::Vec3(right, 0, forward);
        const bool isFree = Engine::Physics::OverlapBox(place + above, half, middle.Rotation(), solid).empty();
        if (isFree && glm::distance(place, player) >= Clearance) return place;
    }
    return std::nullopt;
}

void FurnitureStore_ItemSpawnManager::SpawnFurnitureItem(int itemID) {
    const auto* furniture = GameSettings::Instance->houseFurnitureHolder.GetHouseFurniture(itemID);
    // This must come before FreePlace, which needs the prefab's prototype to measure the piece.
    if (!furniture || !furniture->prefab)
        return Engine::Log::Error("there is no furniture with the id " + std::to_string(itemID), this);
    if (!IsSoldHere(*furniture)) return;
    const auto place = FreePlace(furniture->prefab->Prototype()) + Engine::Vec3(0, DropHeight, 0);
    furniture->prefab->Make(place, purchasedItemSpawnPoint->Rotation());
}

}  // namespace Hollwick
