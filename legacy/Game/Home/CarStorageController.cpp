#include "legacy/Game/Home/CarStorageController.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PlayerCarData.h"

namespace Hollwick {

std::vector<int>& CarStorageController::ItemIds() const {
    return Owner().Parent()->Get<PlayerCar>()->data->carStoragePrefabIndexList;
}

}  // namespace Hollwick
