#include "legacy/Game/FurnitureStore/FurnitureStore_ItemSpawnManager.h"

#include "engine/core/Random.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

void FurnitureStore_ItemSpawnManager::OnEnable() {
    WhileEnabled(FurnitureStoreUI::FurnutireItemPurchased, this, &FurnitureStore_ItemSpawnManager::SpawnFurnitureItem);
}

bool FurnitureStore_ItemSpawnManager::IsSoldHere(const HouseFurniture& furniture) const {
    return furniture.storeListType != ListHouseFurnitureItemTypes::FarmItem;
}

/// It would stay on his head.
Engine::Vec3 FurnitureStore_ItemSpawnManager::PlaceBesidePlayer() const {
    constexpr float Clearance = 1.2f;
    const auto middle = purchasedItemSpawnPoint->Position();
    const auto player = Trekmont::Player::LocalPlayer()->Owner().Position();
    auto best = middle;
    for (int tries = 0; tries < 20; ++tries) {
        const float right = Engine::Random::Range(-around.x, around.x);
        const float forward = Engine::Random::Range(-around.y, around.y);
        const auto place = middle + Engine::Vec3(right, 0, forward);
        if (glm::distance(place, player) > glm::distance(best, player)) best = place;
        if (glm::distance(best, player) >= Clearance) break;
    }
    return best;
}

void FurnitureStore_ItemSpawnManager::SpawnFurnitureItem(int itemID) {
    const auto& furniture = *GameSettings::Instance->houseFurnitureHolder.GetHouseFurniture(itemID);
    if (!IsSoldHere(furniture)) return;
    constexpr float Above = 3;
    const auto place = PlaceBesidePlayer() + Engine::Vec3(0, Above, 0);
    auto& item = furniture.prefab->Make(place, purchasedItemSpawnPoint->Rotation());
    item.Get<Engine::Rigidbody>()->SetConstraints(Engine::FreezeRotation);
}

}  // namespace Hollwick
