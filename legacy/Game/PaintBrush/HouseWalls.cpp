#include "legacy/Game/PaintBrush/HouseWalls.h"

#include "engine/render/MeshRenderer.h"
#include "framework/SaveSystem/LevelManager.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"

namespace Hollwick {
namespace {

constexpr int InsideWalls = HousePaintDataHolder::InsideWalls;

}  // namespace

bool HouseWalls::Paint() {
    const auto house = HouseMarket::Instance->Find(houseNo);
    if (!house) return false;
    auto& paints = house->housePaintDataHolder;
    const auto next = (static_cast<std::size_t>(paints.PaintOf(InsideWalls)) + 1) % colours.size();
    paints.Paint(InsideWalls, static_cast<int>(next));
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
    const auto colour = static_cast<std::size_t>(house ? house->housePaintDataHolder.PaintOf(InsideWalls) : 0);
    walls->OwnMaterial().slots[Engine::Material::Main] = colours.at(colour % colours.size());
}

}  // namespace Hollwick
