#include "legacy/Game/PaintBrush/HouseWalls.h"

#include "engine/render/MeshRenderer.h"
#include "framework/SaveSystem/LevelManager.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {
namespace {

constexpr int InsideWalls = HousePaintDataHolder::InsideWalls;

}  // namespace

bool HouseWalls::Paint() {
    const auto house = HouseMarket::Instance->Find(houseNo);
    if (!house) return false;
    auto& paints = house->housePaintDataHolder;
    const int count = static_cast<int>(GameSettings::Instance->housePaintBuySettings.insideWallSettings.size());
    paints.Paint(InsideWalls, (paints.PaintOf(InsideWalls) + 1) % count);
    Show();
    return true;
}

/// The room is only there while the player is near.
void HouseWalls::OnEnable() {
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &HouseWalls::Show);
    Show();
}

void HouseWalls::Show() {
    const auto house = HouseMarket::Instance->Find(houseNo);
    const int chosen = house ? house->housePaintDataHolder.PaintOf(InsideWalls) : 0;
    const auto& paint = GameSettings::Instance->housePaintBuySettings.GetInsideWallSetting(chosen);
    walls->OwnMaterial().slots[Engine::Material::Main] = paint.material->slots[Engine::Material::Main];
}

}  // namespace Hollwick
