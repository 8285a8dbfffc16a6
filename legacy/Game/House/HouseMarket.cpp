#include "legacy/Game/House/HouseMarket.h"

#include <algorithm>

#include "engine/storage/RecordList.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Trekmont::WorldManagement::WorldManager;
using Velmora::EventManager;
using Velmora::Game::PlayerDatabase;

void HouseMarket::OnWake() {
    Instance = this;
    PurchasableHouseData::Instance->CheckData();
}

void HouseMarket::OnEnable() {
    WhileEnabled(WorldManager::ShopOpens, [this] { StartDay(); });
}

void HouseMarket::OnStart() {
    if (homeNo) Take(homeNo, false);
}

HouseMarket::House HouseMarket::Find(int houseNo) const {
    const auto found = std::ranges::find(houses, houseNo, [](const auto& house) { return house->houseInfo.houseNo; });
    return found == houses.end() ? nullptr : *found;
}

// --- to the player and back ---------------------------------------------------------------------------------------

bool HouseMarket::TryBuy(int houseNo, int price, bool isComissionRent) {
    if (Find(houseNo)) return false;
    if (price > 0 && !PlayerDatabase::Instance()->TryBuy(price, true)) return false;
    Take(houseNo, isComissionRent);
    if (!isComissionRent) SkillTree::AddNewSkillPoint(SkillPointType::BoughtHouse);
    return true;
}

void HouseMarket::Take(int houseNo, bool isComissionRent) {
    auto& record = *PurchasableHouseData::Instance->GetHouse(houseNo);
    record.purchased = true;
    auto& house = *houses.emplace_back(std::make_shared<PlayerHouses>(record.houseInfo));
    house.houseModelIndex = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(houseNo)->houseModelType;
    house.cannoBeSold = record.cannotBeSold || isComissionRent;
    house.isComissionRent = isComissionRent;
    if (isComissionRent)
        house.comissionContractExpirationDay =
            WorldManager::Instance->TotalDays() + GameSettings::Instance->comissionExpirationEndDay;
    house.EvinDegeri();
    EventManager::PlayerPurchasedHouse(houseNo);
}

void HouseMarket::GiveBack(int houseNo) {
    auto& record = *PurchasableHouseData::Instance->GetHouse(houseNo);
    record.purchased = false;
    record.characterIndex = GameSettings::Instance->RandomPerson();
    std::erase_if(houses, [houseNo](const auto& house) { return house->houseInfo.houseNo == houseNo; });
}

// --- on offer -----------------------------------------------------------------------------------------------------

void HouseMarket::Advertise(PlayerHouses& house, bool isForSale, int price) {
    Withdraw(house);
    house.isOnSale = house.isForSale = isForSale;
    house.isOnRented = !isForSale;
    house.onSalePrice = static_cast<float>(price);
    CustomerSpawner::Instance()->AddHouseToCustomerSpawnData(house);
    EventManager::houseAdvertAddedFromAd(house.houseInfo.houseNo, house.houseModelIndex);
}

void HouseMarket::Withdraw(PlayerHouses& house) {
    if (!house.IsAdvertised()) return;
    house.isOnSale = house.isOnRented = false;
    CustomerSpawner::Instance()->RemoveFromCustomerSpawnData(house.houseInfo.houseNo);
    EventManager::houseAdvertRemovedFromAd(house.houseInfo.houseNo);
}

void HouseMarket::Sell(PlayerHouses& house, int price) {
    const int houseNo = house.houseInfo.houseNo;
    Withdraw(house);
    GiveBack(houseNo);
    PlayerDatabase::Instance()->UpdatePocketMoneyCount(price, true);
    CustomerSpawner::HouseWhenSoldToCustomer(houseNo);
    SkillTree::AddNewSkillPoint(SkillPointType::SoldHouse);
}

void HouseMarket::Let(PlayerHouses& house, int price, int days, int characterIndex, TenantType tenant) {
    Withdraw(house);
    const int today = WorldManager::Instance->TotalDays();
    house.isOnRented = house.isGivenToTenant = true;
    house.tenantPrice = static_cast<float>(price);
    house.tenantedCharacterIndex = characterIndex;
    house.tenantType = tenant;
    house.leasedDay = today + GameSettings::Instance->rentCollectionDay;
    house.contractExpirationDay = today + days;
    SkillTree::AddNewSkillPoint(SkillPointType::RentHouse);
}

// --- from day to day ----------------------------------------------------------------------------------------------

void HouseMarket::StartDay() {
    for (const auto& house : std::vector(houses)) StartDay(*house);
}

void HouseMarket::StartDay(PlayerHouses& house) {
    if (house.isGivenToTenant) {
        const int wait = house.unpaidRentCount ? GameSettings::Instance->rentCollectionDay : 0;
        if (WorldManager::Instance->TotalDays() >= house.leasedDay + wait) house.AddUnpaidRentCount();
        if (house.ContractExpiraionDayCome() && !house.unpaidRentCount) house.EndTheRent();
    }
    if (!house.isComissionRent || !house.ComissionContractExpiraionDayCome()) return;
    // The owner takes over tenant and debts.
    const int houseNo = house.houseInfo.houseNo;
    if (const int owed = house.OwedRent()) PlayerDatabase::Instance()->UpdatePocketMoneyCount(owed, true);
    Withdraw(house);
    if (house.isGivenToTenant) house.EndTheRent();
    GiveBack(houseNo);
    EventManager::OnComissionContractExpiraionDayCome(houseNo);
}

// --- saved --------------------------------------------------------------------------------------------------------

Engine::ValueList HouseMarket::SaveMembers() {
    const auto& town = PurchasableHouseData::Instance->houses;
    return {Engine::ValueList(town.begin(), town.end()), Engine::ValueList(houses.begin(), houses.end())};
}

void HouseMarket::LoadMembers(const Engine::ValueList& members) {
    PurchasableHouseData::Instance->houses = Engine::RecordsOf<AIHouseSellData>(members.at(0));
    PurchasableHouseData::Instance->CheckData();
    houses = Engine::RecordsOf<PlayerHouses>(members.at(1));
    auto& customers = *CustomerSpawner::Instance();
    customers.customerSpawnDatas.clear();
    for (const auto& house : houses) {
        if (house->IsAdvertised()) customers.AddHouseToCustomerSpawnData(*house);
    }
}

}  // namespace Hollwick
