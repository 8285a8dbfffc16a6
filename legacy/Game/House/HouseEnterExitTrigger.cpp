/*
 * Turns the player's contact with a collider into global events that carry the house number; the
 * one for entering also tells whether the market knows the house.
 */
#include "legacy/Game/House/HouseEnterExitTrigger.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Trekmont::Player;
using Velmora::EventManager;

void HouseEnterExitTrigger::OnWake() {
    const auto* plot = Owner().GetInParents<HouseOwnerSpawnPoint>();
    // The plot's number replaces the one set beforehand, except for a player house or where no
    // parent is a plot.
    if (plot && !isPlayerHouse) houseNo = plot->houseNo;
}

void HouseEnterExitTrigger::OnTriggerEnter(Engine::Collider& other) {
    if (other.Owner().Get<Player>())
        EventManager::OnPlayerEnteredHouse(houseNo, HouseMarket::Instance->Find(houseNo) != nullptr);
}

void HouseEnterExitTrigger::OnTriggerExit(Engine::Collider& other) {
    if (other.Owner().Get<Player>()) EventManager::OnPlayerExitedFromHouse(houseNo);
}

}  // namespace Hollwick
