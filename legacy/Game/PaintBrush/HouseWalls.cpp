/*
 * Shows and changes the paint on one surface of a house. The chosen paint is stored with the
 * house, while the component only remembers which one is on display. Painting stores the next
 * choice and then calls Show, which also runs when the component is enabled or its house changes,
 * and copies the colour to the walls.
 */
#include "legacy/Game/PaintBrush/HouseWalls.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {
namespace {

// Any id other than the inside walls and the ground counts as an outside wall.
const HouseBuyUIPaintSettigs& PaintFor(int materialID, int paint) {
    const auto& paints = GameSettings::Instance->housePaintBuySettings;
    if (materialID == HousePaintDataHolder::InsideWalls) return paints.GetInsideWallSetting(paint);
    return materialID == HousePaintDataHolder::Ground ? paints.GetGroundSetting(paint)
                                                      : paints.GetOutsideWallSetting(paint);
}

}  // namespace

HouseWalls& HouseWalls::SideOf(Engine::Vec3 place) {
    constexpr float HalfWall = 0.06f;
    // Local z decides: -0.02 is on the outside, -0.1 on this side. Without an outside, it is
    // always this one.
    return outside && Owner().PointToLocal(place).z > -HalfWall ? *outside : *this;
}

/// Starts again after the last one.
const HouseBuyUIPaintSettigs& HouseWalls::Next(const PlayerHouses& house) const {
    return PaintFor(materialID, house.housePaintDataHolder.PaintOf(materialID) + 1);
}

std::optional<Engine::Colour> HouseWalls::NextColour() const {
    const auto house = HouseMarket::Instance->Find(houseNo);
    if (!house) return {};
    return Next(*house).material->slots[Engine::Material::Main];
}

bool HouseWalls::Paint() {
    const auto house = HouseMarket::Instance->Find(houseNo);
    if (!house) return false;
    // Stores the ID of the paint found, not the number asked for, so that starting again after the
    // last one leaves a valid choice.
    house->housePaintDataHolder.Paint(materialID, Next(*house).ID);
    Show();
    return true;
}

/// The room exists only while the player is near.
void HouseWalls::OnEnable() {
    WhileEnabled(PurchasableHouseData::OnHouseSet, [this](int changed) {
        if (changed == houseNo) Show();
    });
    Show();
}

void HouseWalls::Show() {
    const auto house = HouseMarket::Instance->Find(houseNo);
    // A house that isn't found counts as unpainted, which brings back the original colour.
    const int chosen = house ? house->housePaintDataHolder.PaintOf(materialID) : 0;
    if (chosen == shown) return;
    const auto slot = materialID == HousePaintDataHolder::Ground ? Engine::Material::Second : Engine::Material::Main;
    // Read only while the original is on display. The first wall's colour stands for all of them.
    if (!shown) builtColour = walls.front()->SharedMaterials().front()->slots[slot];
    shown = chosen;
    const auto colour = chosen ? PaintFor(materialID, chosen).material->slots[Engine::Material::Main] : builtColour;
    // Written to each wall's own material, so that others using the shared one keep their colour.
    for (const auto& wall : walls) wall->OwnMaterial().slots[slot] = colour;
}

}  // namespace Hollwick
