/*
 * Keeps the state of a house that the player owns or lets: rent, contract, contents and value.
 * Days are plain numbers compared with the clock's total. The rent moves on through leasedDay,
 * dayToPay and unpaidRentCount, which the methods for unpaid, promised and paid rents change
 * together and EndTheRent clears. Furnish adds up the furniture and lets EvinDegeri turn it into
 * the two values of the house. Visit names the saved fields, and OnLoaded brings the loaded ones
 * within limits.
 */
#include "legacy/Game/House/PlayerHouses.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Math.h"
#include "engine/core/Random.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseTransactionType.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {
namespace {

int Today() { return Trekmont::WorldManagement::WorldManager::Instance->TotalDays(); }
// For day 12 this gives 3 on day 9 and 0 on day 15. The upper limit is at least 0 because
// std::clamp needs its limits in order.
int DaysUntil(int day) { return std::clamp(day - Today(), 0, std::max(0, day)); }

constexpr int MostUnpaidRents = 100, MostCustomers = 3;
// Also the bound by which OnLoaded recognises answers that were really drawn.
constexpr float MostHaggling = 0.15f;

AIHouseSellData Described(const HouseInfo& houseInfo) {
    AIHouseSellData house;
    house.houseInfo = houseInfo;
    return house;
}

}  // namespace

PlayerHouses::PlayerHouses(const HouseInfo& houseInfo, float buyPrice) : PlayerHouses(Described(houseInfo), buyPrice) {}

PlayerHouses::PlayerHouses(const AIHouseSellData& house, float paid) : AIHouseSellData(house), purchasedPrice(paid) {
    constexpr int Photographs = 4;
    purchased = true;
    // All four are empty with id 0. HousePhoto::Keep fills them one by one, then reuses the
    // oldest.
    playerImageIDs.resize(Photographs);
}

// True from that day on, so a day that was passed over still counts. A date left at 0 counts as
// come too, so this means something only while there is a tenant.
bool PlayerHouses::RentDayHasCome() const { return Today() >= leasedDay; }
bool PlayerHouses::ContractExpiraionDayCome() const { return Today() >= contractExpirationDay; }
bool PlayerHouses::ComissionContractExpiraionDayCome() const { return Today() >= comissionContractExpirationDay; }
int PlayerHouses::ComissionContractExpiraionDayRemainCount() const {
    return std::max(0, comissionContractExpirationDay - Today());
}
int PlayerHouses::TimeLeftToContractExpiration() const { return DaysUntil(contractExpirationDay); }
int PlayerHouses::TimeLeftOnLease() const { return DaysUntil(leasedDay); }

// Within the limits set by OnLoaded this fits an int: 1e7 times 100 rents is 1e9.
int PlayerHouses::OwedRent() const { return Engine::ToInt(tenantPrice) * unpaidRentCount; }

void PlayerHouses::EndTheRent() {
    leasedDay = dayToPay = caseEndDay = unpaidRentCount = contractExpirationDay = 0;
    // rascalMadeCount stays, since it counts the pranks of all tenants.
    givenToTheCase = isGivenToTenant = isOnRented = rascalMadeOneTime = false;
    tenantType = TenantType::None;
    dailyIncome = 0;
    // Comes last, so listeners find the record already without its tenant.
    Velmora::EventManager::OnEndHouseRent(houseInfo.houseNo);
}

void PlayerHouses::TenantMakesUpHisMind() {
    using Engine::Random;
    tenantNotPaying = Random::Range(0.0f, 1.0f) > 0.5f;
    tenantAgressToLeaveTheHouse = Random::Range(0.0f, 1.0f) > 0.5f;
    // A rent of 1000 would drop by 50 to 150. The value is never 0, which is how OnLoaded can tell
    // that answers are missing.
    bargainRndValue = Random::Range(-MostHaggling, -0.05f);
}

void PlayerHouses::AddUnpaidRentCount() {
    ++unpaidRentCount;
    // Due today again, so RentDayHasCome stays true and another call adds another rent.
    leasedDay = Today();
}

void PlayerHouses::PromiseRentForTomorrow() { dayToPay = Today() + 1; }
// 0 means no promise and would otherwise count as a day long past. A promise made on day 7 gives
// him time on day 7 and has come on day 8.
bool PlayerHouses::PromisedDayHasCome() const { return dayToPay && Today() >= dayToPay; }
bool PlayerHouses::IsGivenTime() const { return Today() < dayToPay; }
bool PlayerHouses::CanBeAskedForRent() const { return unpaidRentCount > 0 && !IsGivenTime() && !givenToTheCase; }

void PlayerHouses::PaidOneRent() {
    dayToPay = 0;
    // Never falls below 0, even if nothing was owed. Of three unpaid rents two remain, and
    // CanBeAskedForRent still allows them to be collected although the next rent is a full period
    // away.
    unpaidRentCount = std::clamp(unpaidRentCount - 1, 0, MostUnpaidRents);
    leasedDay = Today() + GameSettings::Instance->rentCollectionDay;
}

void PlayerHouses::PaidAllRent() {
    unpaidRentCount = dayToPay = 0;
    leasedDay = Today() + GameSettings::Instance->rentCollectionDay;
}

void PlayerHouses::Furnish(std::vector<HouseFurnitureItemSaveData> furniture) {
    houseFurnituresData = std::move(furniture);
    currentItemCount = static_cast<int>(houseFurnituresData.size());
    // Reads the stored list, so it must follow the move, which took the contents of the parameter.
    furnitureItemsTotalPrice = GetFurniturePricesReal();
    furnitureItemsAvarageTotalPrice = 0;
    for (const auto& piece : houseFurnituresData)
        furnitureItemsAvarageTotalPrice +=
            GameSettings::Instance->houseFurnitureHolder.GetAddedToRentPrice(piece.prefabID);
    // Must come last, as it uses the sum made by the loop.
    EvinDegeri();
}

int PlayerHouses::GetFurniturePricesReal() const {
    int sum = 0;
    for (const auto& piece : houseFurnituresData)
        sum += GameSettings::Instance->houseFurnitureHolder.GetFurniturePrice(piece.prefabID);
    return sum;
}

// The furniture's share is added before the profit is applied: a price of 50,000 with 2,000 for
// furniture and a factor of 1.1 gives 57,200. The results are stored, so call this again after a
// change of dirt, furniture or difficulty.
void PlayerHouses::EvinDegeri() {
    const auto worth = [this](HouseTransactionType type, float profit) {
        const float price = HouseMarket::PriceOf(type, houseModelIndex, houseInfo.Dirt()) +
                            static_cast<float>(furnitureItemsAvarageTotalPrice);
        return static_cast<float>(Engine::ToInt(price * profit));
    };
    const auto& settings = GameSettings::Instance->gameDifficultySettingHolder;
    evinDegeriInfoOnly = worth(HouseTransactionType::Sell, settings.GetSellProfitValue());
    evinKiraDegeri = worth(HouseTransactionType::Rent, settings.GetRentProfitValue());
}

void PlayerHouses::Visit(Engine::Fields& fields) {
    AIHouseSellData::Visit(fields);
    fields("purchasedPrice", purchasedPrice)("amountSpend", amountSpend)("dailyIncome", dailyIncome);
    // The keys are the names in the saved file and may differ from the members, as here. Changing
    // a key would lose that value from existing saves.
    fields("cannoBeSold", canOnlyBeLet)("isOnSale", isOnSale)("isForSale", isForSale)("onSalePrice", onSalePrice);
    fields("expectedCustomers", expectedCustomers);
    fields("evinDegeriInfoOnly", evinDegeriInfoOnly)("evinKiraDegeri", evinKiraDegeri);
    fields("isOnRented", isOnRented)("isGivenToTenant", isGivenToTenant)("tenantPrice", tenantPrice);
    fields("tenantedCharacterIndex", tenantedCharacterIndex)("tenantType", tenantType);
    fields("unpaidRentCount", unpaidRentCount)("leasedDay", leasedDay)("dayToPay", dayToPay);
    fields("contractExpirationDay", contractExpirationDay)("isComissionRent", isComissionRent);
    fields("comissionContractExpirationDay", comissionContractExpirationDay);
    fields("givenToTheCase", givenToTheCase)("caseEndDay", caseEndDay);
    fields("rascalMadeOneTime", rascalMadeOneTime)("rascalMadeCount", rascalMadeCount);
    fields("houseFurnituresData", houseFurnituresData)("currentItemCount", currentItemCount);
    fields("furnitureItemsTotalPrice", furnitureItemsTotalPrice);
    fields("furnitureItemsAvarageTotalPrice", furnitureItemsAvarageTotalPrice);
    fields("housePaintDataHolder", housePaintDataHolder)("playerImageIDs", playerImageIDs);
    int wallColour = 0;  // where old saves keep the paint of the walls
    fields("wallColour", wallColour);
    // Has to follow the reading of housePaintDataHolder, which would otherwise replace this paint.
    // New saves write 0 here, so it isn't applied again.
    if (wallColour) housePaintDataHolder.Paint(HousePaintDataHolder::InsideWalls, wallColour);
    fields("tenantNotPaying", tenantNotPaying)("tenantAgressToLeaveTheHouse", tenantAgressToLeaveTheHouse);
    fields("bargainRndValue", bargainRndValue);
}

/// A saved file may contain anything; values used in calculations must stay within limits.
void PlayerHouses::OnLoaded() {
    constexpr float MostMoney = 1e9f, HighestRent = 1e7f;
    constexpr int LastDay = 1'000'000;
    // NaN and infinity become 0; std::clamp alone would let NaN through.
    const auto bound = [](float& sum, float most) { sum = std::isfinite(sum) ? std::clamp(sum, 0.0f, most) : 0; };
    for (float* sum : {&purchasedPrice, &amountSpend, &dailyIncome, &onSalePrice}) bound(*sum, MostMoney);
    bound(tenantPrice, HighestRent);
    // Drawn answers lie between -0.15 and -0.05. The default 0 fails the test, and so does NaN.
    const bool hasAnswers = bargainRndValue < 0 && bargainRndValue >= -MostHaggling;
    if (isGivenToTenant && !hasAnswers) TenantMakesUpHisMind();  // old saves have none
    unpaidRentCount = std::clamp(unpaidRentCount, 0, MostUnpaidRents);
    expectedCustomers = std::clamp(expectedCustomers, 0, MostCustomers);
    // With days up to a million, sums and differences with the clock stay far from overflowing.
    for (int* day : {&leasedDay, &dayToPay, &contractExpirationDay, &comissionContractExpirationDay, &caseEndDay})
        *day = std::clamp(*day, 0, LastDay);
    furnitureItemsAvarageTotalPrice = std::clamp(furnitureItemsAvarageTotalPrice, 0, LastDay);
}

}  // namespace Hollwick
