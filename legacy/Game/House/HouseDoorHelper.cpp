/*
 * Switches a plot between its solid front and its real interior, depending on whether the player
 * is near, whether he may enter and whether the inner door stands open. The event handlers change
 * at most the two flags; Refresh then settles isOpen and activates exactly one of the two objects.
 * The right to enter is asked anew from the market and the active sellers each time, so no
 * ownership is stored here that could go stale.
 */
#include "legacy/Game/House/HouseDoorHelper.h"

#include <algorithm>

#include "engine/core/Bounds.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/House/HouseEnterExitOpenUI_Trigger.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

void HouseDoorHelper::OnEnable() {
    const auto mine = [this](int number) { return number == houseNo; };
    WhileEnabled(EventManager::OnPlayerEnteredHouse, [this, mine](int number, bool) {
        if (mine(number)) PlayerCame(true);
    });
    WhileEnabled(EventManager::OnPlayerExitedFromHouse, [this, mine](int number) {
        if (mine(number)) PlayerCame(false);
    });
    WhileEnabled(EventManager::PlayerPurchasedHouse, this, &HouseDoorHelper::Purchased);
    WhileEnabled(EventManager::OnEndHouseRent, [this, mine](int number) {
        if (mine(number)) Refresh();
    });
    WhileEnabled(EventManager::NewDayStart_PlayerWakeUp, this, &HouseDoorHelper::LockDoor);
    WhileEnabled(CustomerSpawner::HouseWhenSoldToCustomer, this, &HouseDoorHelper::HouseSoldToCustomer);
    WhileEnabled(EventManager::OnComissionContractExpiraionDayCome, this, &HouseDoorHelper::ComissionEnded);
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &HouseDoorHelper::LetOut);
}

void HouseDoorHelper::Purchased(int number) {
    if (number == houseNo) Refresh();
}

void HouseDoorHelper::HouseSoldToCustomer(int number) {
    if (number == houseNo) LockDoor();
}

void HouseDoorHelper::ComissionEnded(int number) {
    if (number == houseNo) LockDoor();
}

void HouseDoorHelper::LockDoor() {
    const auto& entered = HouseEnterExitOpenUI_Trigger::entered;
    // The solid front must not appear around a player who is inside. Nothing is lost by returning
    // early, since his leaving calls Refresh, which checks the right to enter again.
    if (entered && entered->houseNo == houseNo) return;
    isOpen = false;
    Refresh();
}

void HouseDoorHelper::LetOut() {
    if (const auto* player = Trekmont::Player::LocalPlayer()) {
        const auto& room = Owner().GetInChildren<HouseEnterExitOpenUI_Trigger>()->Owner();
        const auto chest = player->Owner().Position() + Engine::Up;
        // Both corners are the same point, one unit above the player's position, so only a room
        // that he stands in counts. Both flags are set because Refresh keeps a house without right
        // of entry open only if both are true.
        if (room.Get<Engine::Collider>()->WorldBounds().Overlaps({chest, chest})) isNear = isOpen = true;
    }
    Refresh();  // the sellers are back
}

void HouseDoorHelper::PlayerCame(bool value) {
    isNear = value;
    Refresh();
}

void HouseDoorHelper::Refresh() {
    // Without the right to enter, a closed house stays closed, but an open one stays open while he
    // is near. If the right ends during his visit, near and open are both true and nothing
    // changes; once he leaves, near is false and the front returns.
    isOpen = MayEnter() ? isNear || StandsAjar() : isNear && isOpen;
    front->SetActive(!isOpen);
    inside->SetActive(isOpen);
}

bool HouseDoorHelper::StandsAjar() const {
    const auto* door = inside->GetInChildren<Trekmont::Door>();
    return door && door->IsOpen();
}

bool HouseDoorHelper::MayEnter() const {
    // A house that the market knows is judged by its tenancy alone. The active sellers are asked
    // only about the others.
    if (const auto house = HouseMarket::Instance->Find(houseNo))
        return !house->isGivenToTenant || HouseMarket::Instance->IsHome(*house);
    return std::ranges::count(HouseOwnerSpawnManager::Instance->activeHouseSellerHouseIndex, houseNo) > 0;
}

}  // namespace Hollwick
