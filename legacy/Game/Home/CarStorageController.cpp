/*
 * Keeps a car's stored furniture in the data of the PlayerCar on the parent object, and enables
 * the additional collider only while furniture is being moved.
 */
#include "legacy/Game/Home/CarStorageController.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/House/HouseFurniturePortable.h"

namespace Hollwick {

void CarStorageController::OnFrame() { loadedOver->SetEnabled(HouseFurniturePortable::Moved() != nullptr); }

std::vector<int>& CarStorageController::ItemIds() const {
    return Owner().Parent()->Get<PlayerCar>()->data->carStoragePrefabIndexList;
}

}  // namespace Hollwick
