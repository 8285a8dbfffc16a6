#include "legacy/Game/FurnitureStore/FurnitureStore_ItemSpawnManager.h"

#include "engine/core/Random.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

constexpr float DropHeight = 3;

void FurnitureStore_ItemSpawnManager::OnEnable() {
    WhileEnabled(FurnitureStoreUI::FurnutireItemPurchased, this, &FurnitureStore_ItemSpawnManager::SpawnFurnitureItem);
}

bool FurnitureStore_ItemSpawnManager::IsSoldHere(const HouseFurniture& furniture) const {
    return furniture.storeListType != ListHouseFurnitureItemTypes::FarmItem;
}

/// Where it falls neither on him nor on anything else. The fuller the pavement is, the farther away that may be.
Engine::Vec3 FurnitureStore_ItemSpawnManager::FreePlace() const {
    constexpr float Clearance = 1.2f;
    constexpr int Tries = 60;
    // Half of a bed, and all that is over it: what was bought a moment ago is still in the air.
    constexpr Engine::Vec3 Largest{0.8f, DropHeight - 0.2f, 1.05f}, Above{0, DropHeight, 0};
    constexpr auto Solid = ~Engine::MaskOf(Engine::Layers::Ground, Engine::Layers::Player);
    const auto& middle = *purchasedItemSpawnPoint;
    const auto player = Trekmont::Player::LocalPlayer()->Owner().Position();
    auto place = middle.Position();
    for (int i = 0; i < Tries; ++i) {
        const float farther = 1 + static_cast<float>(i) / 20;
        const float right = Engine::Random::Range(-around.x, around.x) * farther;
        const float forward = Engine::Random::Range(-around.y, around.y);
        place = middle.Position() + Engine::Vec3(right, 0, forward);
        const bool isFree = Engine::Physics::OverlapBox(place + Above, Largest, middle.Rotation(), Solid).empty();
        if (isFree && glm::distance(place, player) >= Clearance) break;
    }
    return place;
}

void FurnitureStore_ItemSpawnManager::SpawnFurnitureItem(int itemID) {
    const auto& furniture = *GameSettings::Instance->houseFurnitureHolder.GetHouseFurniture(itemID);
    if (!IsSoldHere(furniture)) return;
    const auto place = FreePlace() + Engine::Vec3(0, DropHeight, 0);
    furniture.prefab->Make(place, purchasedItemSpawnPoint->Rotation());
}

}  // namespace Hollwick
