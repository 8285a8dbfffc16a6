#include "legacy/Game/House/HouseDoorHelper.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/PlayerHouses.h"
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
    WhileEnabled(EventManager::PlayerPurchasedHouse, [this, mine](int number) {
        if (mine(number)) Refresh();
    });
}

void HouseDoorHelper::PlayerCame(bool value) {
    isNear = value;
    Refresh();
}

void HouseDoorHelper::Refresh() {
    isOpen = isNear && (isOpen || MayEnter());
    front->SetActive(!isOpen);
    inside->SetActive(isOpen);
    walls->SetEnabled(!isOpen);
}

bool HouseDoorHelper::MayEnter() const {
    if (const auto house = HouseMarket::Instance->Find(houseNo)) return !house->isGivenToTenant;
    return std::ranges::count(HouseOwnerSpawnManager::Instance->activeHouseSellerHouseIndex, houseNo) > 0;
}

}  // namespace Hollwick
