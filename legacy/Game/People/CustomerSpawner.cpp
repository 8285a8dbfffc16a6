#include "legacy/Game/People/CustomerSpawner.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/scene/Template.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {
namespace {

using Engine::SceneObject;
using Engine::ToInt;
using Trekmont::WorldManagement::WorldEvents;

/// 0 at the lower end of what people pay, 1 at the upper one.
float Expensiveness(float price, int value, float ratio) {
    const auto worth = static_cast<float>(value);
    const int low = value - ToInt(((ratio + 100) / 100 - 1) * worth);
    const int high = ToInt((ratio + 100) * worth / 100);
    if (high == low) return 0;
    return Engine::Clamp01((price - static_cast<float>(low)) / static_cast<float>(high - low));
}

std::vector<Engine::Ref<SceneObject>> ChildrenOf(const Engine::Ref<SceneObject>& parent) {
    std::vector<Engine::Ref<SceneObject>> children;
    for (std::size_t i = 0; parent && i < parent->ChildCount(); ++i) children.emplace_back(parent->Child(i));
    return children;
}

}  // namespace

float CustomerSpawner::GetHousePrice(HouseTransactionType type, int houseID, float cleanStatus) {
    const auto& settings = *GameSettings::Instance;
    const auto& house = settings.houseInfos.at(houseID);
    const auto amount = static_cast<float>(settings.mainAmount);
    float price = 0;
    if (type == HouseTransactionType::Rent) price = house.comissionPricePercent * amount;
    if (type == HouseTransactionType::Buy || type == HouseTransactionType::Sell)
        price = house.buyPricePercent * amount * 30 * 10;
    price += price * -0.15f * cleanStatus;
    if (house.haveGarage == HouseGarageStatus::HasGarage) price += price * 0.1f;
    return price;
}

void CustomerSpawner::AddHouseToCustomerSpawnData(PlayerHouses& house) {
    house.EvinDegeri();
    const auto& settings = *GameSettings::Instance;
    const float rate = house.isOnSale
                           ? Expensiveness(house.onSalePrice, ToInt(house.evinDegeriInfoOnly), settings.sellOfferRatio)
                           : Expensiveness(house.onSalePrice, ToInt(house.evinKiraDegeri), settings.rentOfferRatio);
    customerSpawnDatas.emplace_back(house.houseInfo.houseNo, rate);
}

void CustomerSpawner::RemoveFromCustomerSpawnData(int houseNo) {
    std::erase_if(customerSpawnDatas, [houseNo](const auto& data) { return data.houseNo == houseNo; });
}

void CustomerSpawner::AddCustomerCountToSpawnData(int houseNo, bool add) {
    for (auto& data : customerSpawnDatas) {
        if (data.houseNo == houseNo) data.currentCustomerCount += add ? 1 : -1;
    }
}

bool CustomerSpawner::IsFarTooDear(const PlayerHouses& house) {
    const auto& settings = *GameSettings::Instance;
    const auto& profits = settings.gameDifficultySettingHolder;
    const auto type = house.isForSale ? HouseTransactionType::Sell : HouseTransactionType::Rent;
    const float worth = (GetHousePrice(type, house.houseModelIndex, house.houseInfo.cleanPercent) +
                         static_cast<float>(house.furnitureItemsAvarageTotalPrice)) *
                        (house.isForSale ? profits.GetSellProfitValue() : profits.GetRentProfitValue());
    const float more = house.isForSale ? settings.sellPriceDifferenceRatio : settings.rentPriceDifferenceRatio;
    return house.onSalePrice > worth * (more + 100) / 100;
}

void CustomerSpawner::SpawnCustomers() {
    if (!selectedHouse || IsFarTooDear(*selectedHouse)) return;
    GetCustomerPrefab();
    GetTarget();
}

SceneObject& CustomerSpawner::GetCustomerPrefab() {
    const auto& point = Engine::Random::Pick(std::span(points));
    auto& customer = customerPrefabs.at(spawnedCustomerIndex)->Make(point->Position(), point->Rotation());
    if (++spawnedCustomerIndex == customerPrefabs.size()) {
        Engine::Random::Shuffle(customerPrefabs);
        spawnedCustomerIndex = 0;
    }
    return customer;
}

SceneObject& CustomerSpawner::GetTarget() {
    const auto& point = *stopPoints.at(pointIndex);
    pointIndex = (pointIndex + 1) % stopPoints.size();
    auto& target = Engine::Scenes::Add("target");
    target.SetPose(point.Position(), point.Rotation());
    return target;
}

void CustomerSpawner::OnWake() {
    currentCustomerCount = 0;
    customerPrefabs = GameSettings::Instance->tabkablePeoplePrefabs;
}

void CustomerSpawner::OnEnable() {
    WhileEnabled(WorldEvents::ShopOpens, this, &CustomerSpawner::ShopOpening);
    WhileEnabled(WorldEvents::ShopIsClosing, this, &CustomerSpawner::ShopClosing);
}

void CustomerSpawner::OnStart() {
    points = ChildrenOf(spawnPointsParent);
    stopPoints = ChildrenOf(stopPointsParent);
}

}  // namespace Hollwick
