#include "legacy/Game/FurnitureStore/FurnitureStore_ItemSpawnManager.h"

#include "engine/core/Random.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {

void FurnitureStore_ItemSpawnManager::OnEnable() {
    WhileEnabled(FurnitureStoreUI::FurnutireItemPurchased, this, &FurnitureStore_ItemSpawnManager::SpawnFurnitureItem);
}

void FurnitureStore_ItemSpawnManager::SpawnFurnitureItem(int itemID) {
    const auto& furniture = *GameSettings::Instance->houseFurnitureHolder.GetHouseFurniture(itemID);
    if ((furniture.storeListType == ListHouseFurnitureItemTypes::FarmItem) != isForFarms) return;
    constexpr float Above = 3;
    const float right = Engine::Random::Range(-around.x, around.x);
    const float forward = Engine::Random::Range(-around.y, around.y);
    const auto place = purchasedItemSpawnPoint->Position() + Engine::Vec3(right, Above, forward);
    auto& item = furniture.prefab->Make(place, purchasedItemSpawnPoint->Rotation());
    item.Get<Engine::Rigidbody>()->SetConstraints(Engine::FreezeRotation);
}

}  // namespace Hollwick
