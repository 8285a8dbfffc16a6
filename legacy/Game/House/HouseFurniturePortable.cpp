/*
 * Hands out and takes away movable furniture, and rebuilds the houses' furniture lists from the
 * pieces in the scene. There is no bookkeeping for single changes: UpdateHouses sorts all pieces
 * into plots by their position, numbers and links them, and gives each house its new list. A piece
 * that is being moved, or that stands on such a piece, belongs to no house until a later update.
 */
#include "legacy/Game/House/HouseFurniturePortable.h"

#include <algorithm>
#include <cmath>
#include <utility>
#include <vector>

#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/Abilities/IPlaceableController.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "store/Game/Buildable/Placeable.h"

namespace Hollwick {

using Trekmont::Player;

// Null if there is no local player, if he holds nothing, or if what he holds is not furniture.
HouseFurniturePortable* HouseFurniturePortable::Moved() {
    const auto* player = Player::LocalPlayer();
    const auto* placeable = player ? player->buildableControllerNew->BuildableObject() : nullptr;
    return placeable ? placeable->Owner().Get<HouseFurniturePortable>() : nullptr;
}

void HouseFurniturePortable::HandOut(int furnitureID) {
    constexpr float Ahead = 1.5f;
    const auto& body = Player::LocalPlayer()->Owner();
    // The id must have a template in the catalogue, as GetPrefab returns null for an unknown one
    // and the result is dereferenced at once.
    const auto& made = *GameSettings::Instance->houseFurnitureHolder.GetPrefab(furnitureID);
    made.Make(body.PointToWorld({0, 0, Ahead}), body.Rotation()).Get<Velmora::Game::Placeable>()->StartMove(true);
}

std::vector<int> HouseFurniturePortable::MovedIDs() const {
    std::vector<int> ids;
    for (const auto* piece : Owner().GetAllInChildren<HouseFurniturePortable>()) ids.push_back(piece->furnitureID);
    return ids;
}

void HouseFurniturePortable::TakeAway() {
    Player::LocalPlayer()->buildableControllerNew->HandOver();
    Owner().SetActive(false);
    Owner().Destroy();
}

namespace {

/// Records which piece stands on which.
void Connect(std::vector<HouseFurnitureItemSaveData>& pieces) {
    for (auto& piece : pieces) {
        const auto* below = piece.currentGameobject->Get<HouseFurniturePortable>()->ConnectedTransform();
        const auto found =
            std::ranges::find(pieces, below, [](const auto& other) { return other.currentGameobject.Get(); });
        // A piece on the floor, or on something outside this house's list, keeps the link 0. With
        // a table numbered 1 and two lamps on it, both lamps get the link 1 and the table gets the
        // count 2.
        if (!below || found == pieces.end()) continue;
        piece.connedtedFurnitureItemSaveID = found->SaveID;
        ++found->connedtedFurnitureItemsCount;
    }
}

}  // namespace

void HouseFurniturePortable::UpdateHouses() {
    const auto pieces = Engine::Scenes::FindAll<HouseFurniturePortable>();
    for (const auto& house : HouseMarket::Instance->Houses()) {
        const auto* plot = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(house->houseInfo.houseNo);
        if (!plot) continue;
        std::vector<HouseFurnitureItemSaveData> inside;
        for (auto* piece : pieces) {
            if (!piece->StandsIn(plot->Owner())) continue;
            auto& object = piece->Owner();
            // Numbers begin at 1 in each house because 0 as a link means the floor. They are given
            // afresh on every update, so they identify a piece only within one list.
            const int number = static_cast<int>(inside.size()) + 1;
            inside.emplace_back(piece->furnitureID, object.Position(), object.Euler(), number, object, 0);
        }
        // Linking waits until the list is complete, since a piece may be found before the one it
        // stands on.
        Connect(inside);
        using enum HouseFurnitureStatus;
        // Has to be read before the list is moved away below. A plot that is furnished by itself
        // counts as furnished even without a single piece.
        house->houseInfo.furnished = plot->isFurnished || !inside.empty() ? Furnitured : NotFurnitured;
        house->Furnish(std::move(inside));
    }
}

void HouseFurniturePortable::ActiveDefaultHologram() {
    PortableObject::ActiveDefaultHologram();
    if (HouseMarket::Instance) UpdateHouses();
}

/// Also true if the piece below it is being moved.
bool HouseFurniturePortable::IsMoved() const {
    const auto* below = ConnectedTransform();
    return Mover().BuildingMoveActive() || (below && below->Get<Velmora::Game::Placeable>()->BuildingMoveActive());
}

bool HouseFurniturePortable::StandsIn(const Engine::SceneObject& plot) const {
    constexpr float HalfWide = 2.5f, Deep = 6;  // behind the middle of the front
    constexpr float Below = -1, High = 6;       // above a garage, the rooms are upstairs
    // Otherwise a carried piece would count for any house that the player walks through with it.
    if (IsMoved()) return false;
    // In the plot's own coordinates the house lies at negative z. A piece at (1, 0, -3) is inside,
    // one at (1, 0, 0.5) is in front of it, and one at (1, 0, -6) is out because the limits
    // themselves don't count.
    const auto place = plot.PointToLocal(Owner().Position());
    return std::abs(place.x) < HalfWide && place.z < 0 && place.z > -Deep && place.y > Below && place.y < High;
}

}  // namespace Hollwick
