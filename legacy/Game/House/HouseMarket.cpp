/*
 * Moves houses between the town and the player by swapping their records in PurchasableHouseData:
 * a PlayerHouses record means that the player has the house, a plain AIHouseSellData that he
 * doesn't. TryBuy leads to Take, which puts the player's record in; Sell and EndContract lead to
 * GiveBack, which puts a plain one back. In between, Advertise, Withdraw and Let change the
 * player's record and keep the CustomerSpawner informed. Each opening of the shops runs StartDay,
 * which makes rents due and ends contracts. Events about a change of hands are raised after the
 * swap, since listeners look the house up again.
 */
#include "legacy/Game/House/HouseMarket.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/storage/RecordList.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Home/StorageController.h"
#include "legacy/Game/House/HouseFurniturePortable.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/HouseTransactionType.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "legacy/Game/Skills/SkillTree.h"
#include "store/Game/Buildable/BuildEvents.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Trekmont::WorldManagement::WorldManager;
using Velmora::EventManager;
using Velmora::Game::BuildEvents;
using Velmora::Game::PlayerDatabase;

void HouseMarket::OnWake() {
    Instance = this;
    PurchasableHouseData::Instance->CheckData();
}

void HouseMarket::OnEnable() {
    // Before the game is saved in the night: each time that is continued, the shops open anew.
    WhileEnabled(WorldManager::OnNextDayStarted, [this] {
        for (const auto& house : Houses()) house->TenantMakesUpHisMind();
    });
    WhileEnabled(WorldManager::ShopOpens, [this] { StartDay(); });
    WhileEnabled(Trekmont::LevelEvents::onGameLoaded, this, &HouseMarket::GameLoaded);
    // Furniture lists must be right both while a piece is carried and once it stands, because
    // BringHome goes by them.
    WhileEnabled(BuildEvents::OnPlaceableObjectMoveStart,
                 [](Velmora::Game::IMovedFurniture&) { HouseFurniturePortable::UpdateHouses(); });
    WhileEnabled(BuildEvents::OnPlaced, [] { HouseFurniturePortable::UpdateHouses(); });
}

void HouseMarket::OnStart() {
    // Calls Take directly, so the home costs nothing and earns no skill point. A homeNo of 0 means
    // that there is none.
    if (homeNo) Take(homeNo, 0, false);
}

HouseMarket::House HouseMarket::Find(int houseNo) const {
    for (const auto& house : Houses()) {
        if (house->houseInfo.houseNo == houseNo) return house;
    }
    return nullptr;
}

bool HouseMarket::IsHome(const PlayerHouses& house) const { return house.houseInfo.houseNo == homeNo; }

// Returns shared pointers in a list of its own. Callers can therefore replace records in the town
// while they loop, and a replaced record lives on until the loop ends.
std::vector<HouseMarket::House> HouseMarket::Houses() const {
    std::vector<House> own;
    for (const auto& house : PurchasableHouseData::Instance->houses) {
        if (auto his = std::dynamic_pointer_cast<PlayerHouses>(house)) own.push_back(std::move(his));
    }
    return own;
}

// Dirt is taken off first, then the garage adds a tenth of what is left. With a base amount of
// 1000 and a rent share of 0.1, the rent is 100; full dirt makes it 85, and a garage then 93.5.
// Sale prices use the same steps on 300 times the base amount. Other types give 0.
float HouseMarket::PriceOf(HouseTransactionType type, int houseModel, float dirt) {
    using enum HouseTransactionType;
    const auto& settings = *GameSettings::Instance;
    const auto& house = settings.houseInfos.at(static_cast<std::size_t>(houseModel));
    const auto amount = static_cast<float>(settings.mainAmount);
    float price = 0;
    if (type == Rent) price = house.comissionPricePercent * amount;
    else if (type == Buy || type == Sell) price = house.buyPricePercent * amount * 30 * 10;
    price += price * -0.15f * dirt;
    if (house.haveGarage == HouseGarageStatus::HasGarage) price += price * 0.1f;
    return price;
}

// --- to the player and back ---------------------------------------------------------------------------------------

bool HouseMarket::TryBuy(int houseNo, int price, bool isComissionRent) {
    // A house that he already has is refused before any money is taken.
    if (Find(houseNo)) return false;
    // Skipped for a price of 0, so that debts can't stop him from getting a free house.
    if (price > 0 && !PlayerDatabase::Instance()->TryBuy(price, true)) return false;
    Take(houseNo, price, isComissionRent);
    if (!isComissionRent) SkillTree::AddNewSkillPoint(SkillPointType::BoughtHouse);
    return true;
}

// Needs a record of the house in the town, from which the player's is made. A contract for the
// owner that is made on day 12 and runs for 30 days expires on day 42.
void HouseMarket::Take(int houseNo, int price, bool isComissionRent) {
    auto& town = *PurchasableHouseData::Instance;
    const auto house = std::make_shared<PlayerHouses>(*town.GetHouse(houseNo), static_cast<float>(price));
    house->canOnlyBeLet = house->cannotBeSold || isComissionRent;
    house->isComissionRent = isComissionRent;
    if (isComissionRent)
        house->comissionContractExpirationDay =
            WorldManager::Instance->TotalDays() + GameSettings::Instance->comissionExpirationEndDay;
    // Must come before the event below: the letterbox reacts to it by calling Find, which would
    // still return null.
    town.SetHouse(house);
    HouseFurniturePortable::UpdateHouses();  // some of his furniture may already be there
    EventManager::PlayerPurchasedHouse(houseNo);
}

// Withdraws the offer and clears the house while the player's record is still in place, then
// replaces that record. Callers that need the number or the debts afterwards read them beforehand.
void HouseMarket::GiveBack(PlayerHouses& house) {
    Withdraw(house);
    BringHome(house);
    const auto record = std::make_shared<AIHouseSellData>(house);  // drops the player's part of the record
    record->Reset();
    // Set after Reset, so that the new record has the same value as the old one. The new price
    // comes last.
    record->isBuilded = house.isBuilded;
    record->SetNewRandomHouseSellPrice(record->houseModelIndex);
    PurchasableHouseData::Instance->SetHouse(record);
}

void HouseMarket::BringHome(const PlayerHouses& house) const {
    const auto& home = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(homeNo)->Owner();
    // Finds the storage even while it is inactive.
    auto& storage = *home.GetInChildren<StorageController>(Engine::Inactive::Include);
    for (const auto& piece : house.houseFurnituresData) {
        storage.AddItemToCarStorage(piece.prefabID);
        piece.currentGameobject->Destroy();
    }
}

// --- on offer -----------------------------------------------------------------------------------------------------

void HouseMarket::Advertise(PlayerHouses& house, bool isForSale, int price) {
    // Clears the earlier offer from the spawner before the new one is added, so a house is never
    // entered twice by this method.
    Withdraw(house);
    house.isOnSale = house.isForSale = isForSale;
    house.isOnRented = !isForSale;
    house.onSalePrice = static_cast<float>(price);
    CustomerSpawner::Instance()->AddHouseToCustomerSpawnData(house);
    EventManager::houseAdvertAddedFromAd(house.houseInfo.houseNo, house.houseModelIndex);
}

void HouseMarket::Withdraw(PlayerHouses& house) {
    // Makes repeated calls harmless: without an offer there is no event and nothing to remove.
    if (!house.IsAdvertised()) return;
    house.isOnSale = house.isOnRented = false;
    house.expectedCustomers = 0;
    CustomerSpawner::Instance()->RemoveFromCustomerSpawnData(house.houseInfo.houseNo);
    EventManager::houseAdvertRemovedFromAd(house.houseInfo.houseNo);
}

void HouseMarket::Sell(PlayerHouses& house, int price) {
    // Copied first, because GiveBack takes the record out of the town.
    const int houseNo = house.houseInfo.houseNo;
    GiveBack(house);
    PlayerDatabase::Instance()->UpdatePocketMoneyCount(price, true);
    CustomerSpawner::HouseWhenSoldToCustomer(houseNo);
    SkillTree::AddNewSkillPoint(SkillPointType::SoldHouse);
}

void HouseMarket::Let(PlayerHouses& house, int price, int days, int characterIndex, TenantType tenant) {
    // Has to come before the flags are set, as it clears isOnRented.
    Withdraw(house);
    const int today = WorldManager::Instance->TotalDays();
    house.isOnRented = house.isGivenToTenant = true;
    house.tenantPrice = static_cast<float>(price);
    house.tenantedCharacterIndex = characterIndex;
    house.tenantType = tenant;
    // Let on day 10 with a collection every 7 days, the first rent falls due on day 17. A price of
    // 700 then makes a daily income of 100, and a contract of 30 days ends on day 40.
    house.leasedDay = today + GameSettings::Instance->rentCollectionDay;
    house.contractExpirationDay = today + days;
    house.dailyIncome = house.tenantPrice / static_cast<float>(GameSettings::Instance->rentCollectionDay);
    house.TenantMakesUpHisMind();
    SkillTree::AddNewSkillPoint(SkillPointType::RentHouse);
}

// --- from day to day ----------------------------------------------------------------------------------------------

void HouseMarket::StartDay() {
    for (const auto& house : Houses()) StartDay(*house);
}

void HouseMarket::StartDay(PlayerHouses& house) {
    if (house.isGivenToTenant) {
        // While a rent is unpaid, the next one waits for another period: with leasedDay 17 and a
        // period of 7, day 24 instead of day 17.
        const int wait = house.unpaidRentCount ? GameSettings::Instance->rentCollectionDay : 0;
        if (WorldManager::Instance->TotalDays() >= house.leasedDay + wait) house.AddUnpaidRentCount();
    }
    // First, or the player would be told of an empty house that is no longer his to let.
    if (house.isComissionRent && house.ComissionContractExpiraionDayCome()) return EndContract(house);
    // A tenant who still owes rent stays beyond the end of his contract until nothing is unpaid.
    if (house.isGivenToTenant && house.ContractExpiraionDayCome() && !house.unpaidRentCount) house.EndTheRent();
}

/// The owner takes over tenant and debts.
void HouseMarket::EndContract(PlayerHouses& house) {
    // Both are read before GiveBack. The player is paid the rent still owed, as he can't collect
    // it any more.
    const int houseNo = house.houseInfo.houseNo, owed = house.OwedRent();
    if (owed) PlayerDatabase::Instance()->UpdatePocketMoneyCount(owed, true);
    GiveBack(house);
    // The caller's list still holds the old record, so it can be used here although the town has a
    // new one.
    if (house.isGivenToTenant) house.EndTheRent();
    EventManager::OnComissionContractExpiraionDayCome(houseNo);
    OnGivenBack(houseNo, owed);
}

// --- saved --------------------------------------------------------------------------------------------------------

Engine::ValueList HouseMarket::SaveMembers() {
    const auto& town = PurchasableHouseData::Instance->houses;
    return {Engine::ValueList(town.begin(), town.end())};
}

// From the saved house its dirt is kept, while the description and model come from the town.
// SetDirt also works out cleanPercent again from the places. A house that the town doesn't know is
// put in as saved.
void HouseMarket::Restore(std::shared_ptr<AIHouseSellData> house) {
    auto& town = *PurchasableHouseData::Instance;
    if (const auto* known = town.GetHouse(house->houseInfo.houseNo)) {
        const int dirt = house->houseInfo.dirtyPlaces;
        house->houseInfo = known->houseInfo;
        house->houseInfo.SetDirt(dirt);
        house->houseModelIndex = known->houseModelIndex;
    }
    // Follows from the type of the record, whatever was saved.
    house->purchased = std::dynamic_pointer_cast<PlayerHouses>(house) != nullptr;
    town.SetHouse(std::move(house));
}

void HouseMarket::LoadMembers(const Engine::ValueList& members) {
    for (const auto& house : Engine::RecordsOf<AIHouseSellData>(members.at(0))) Restore(house);
    if (members.size() < 2) return;
    // Old saves have a second record for each of the player's houses, without what the town's record says.
    for (const auto& house : Engine::RecordsOf<PlayerHouses>(members.at(1))) {
        const auto* known = PurchasableHouseData::Instance->GetHouse(house->houseInfo.houseNo);
        if (!known) continue;
        const int dirt = house->houseInfo.dirtyPlaces;
        // Overwrites just the part shared with the town's record and leaves the player's own
        // fields. The dirt is therefore set aside before and put back after.
        static_cast<AIHouseSellData&>(*house) = *known;
        house->houseInfo.SetDirt(dirt);
        Restore(house);
    }
}

void HouseMarket::GameLoaded() {
    // Drops records of houses that have no plot, since other code uses the plot of a house without
    // asking whether there is one. This must happen before the updates below.
    std::erase_if(PurchasableHouseData::Instance->houses, [](const auto& house) {
        return !HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(house->houseInfo.houseNo);
    });
    HouseFurniturePortable::UpdateHouses();
    CustomerSpawner::Instance()->LoadCustomerSpawnData();
}

}  // namespace Hollwick
