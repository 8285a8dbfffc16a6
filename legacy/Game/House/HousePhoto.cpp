#include "legacy/Game/House/HousePhoto.h"

#include <string>

#include "engine/render/Texture.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"

namespace Hollwick {

std::shared_ptr<const Engine::Texture> HousePhoto::OfModel(int houseModel) {
    return Engine::Texture::Load("ui/houses/" + std::to_string(houseModel) + ".jpg");
}

std::shared_ptr<const Engine::Texture> HousePhoto::Of(int houseNo) {
    const auto* plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(houseNo);
    return plot ? OfModel(plot->houseModelType) : nullptr;
}

}  // namespace Hollwick
