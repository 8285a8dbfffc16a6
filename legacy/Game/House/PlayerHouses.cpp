#include "legacy/Game/House/PlayerHouses.h"

#include <algorithm>

#include "engine/core/Math.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {
namespace {

int Today() { return Trekmont::WorldManagement::WorldManager::Instance->TotalDays(); }
int DaysUntil(int day) { return std::clamp(day - Today(), 0, std::max(0, day)); }

}  // namespace

bool PlayerHouses::ContractExpiraionDayCome() const { return Today() >= contractExpirationDay; }
bool PlayerHouses::ComissionContractExpiraionDayCome() const { return Today() >= comissionContractExpirationDay; }
int PlayerHouses::ComissionContractExpiraionDayRemainCount() const {
    return std::max(0, comissionContractExpirationDay - Today());
}
int PlayerHouses::TimeLeftToContractExpiration() const { return DaysUntil(contractExpirationDay); }
int PlayerHouses::TimeLeftOnLease() const { return DaysUntil(leasedDay); }

int PlayerHouses::OwedRent() const { return Engine::ToInt(tenantPrice) * unpaidRentCount; }

void PlayerHouses::EndTheRent() {
    leasedDay = caseEndDay = unpaidRentCount = contractExpirationDay = 0;
    givenToTheCase = isGivenToTenant = isOnRented = false;
    tenantType = TenantType::None;
    Velmora::EventManager::OnEndHouseRent(houseInfo.houseNo);
}

void PlayerHouses::AddUnpaidRentCount() {
    ++unpaidRentCount;
    leasedDay = Today();
}

void PlayerHouses::PaidAllRent() {
    unpaidRentCount = 0;
    leasedDay = Today() + GameSettings::Instance->rentCollectionDay;
}

void PlayerHouses::EvinDegeri() {
    const auto worth = [this](HouseTransactionType type, float profit) {
        const float price = CustomerSpawner::GetHousePrice(type, houseModelIndex, houseInfo.cleanPercent) +
                            static_cast<float>(furnitureItemsAvarageTotalPrice);
        return static_cast<float>(Engine::ToInt(price * profit));
    };
    const auto& settings = GameSettings::Instance->gameDifficultySettingHolder;
    evinDegeriInfoOnly = worth(HouseTransactionType::Sell, settings.GetSellProfitValue());
    evinKiraDegeri = worth(HouseTransactionType::Rent, settings.GetRentProfitValue());
}

void PlayerHouses::Visit(Engine::Fields& fields) {
    fields("houseInfo", houseInfo)("houseModelIndex", houseModelIndex);
    fields("cannoBeSold", cannoBeSold)("isOnSale", isOnSale)("isForSale", isForSale)("onSalePrice", onSalePrice);
    fields("evinDegeriInfoOnly", evinDegeriInfoOnly)("evinKiraDegeri", evinKiraDegeri);
    fields("isOnRented", isOnRented)("isGivenToTenant", isGivenToTenant)("tenantPrice", tenantPrice);
    fields("tenantedCharacterIndex", tenantedCharacterIndex)("tenantType", tenantType);
    fields("unpaidRentCount", unpaidRentCount)("leasedDay", leasedDay);
    fields("contractExpirationDay", contractExpirationDay)("isComissionRent", isComissionRent);
    fields("comissionContractExpirationDay", comissionContractExpirationDay);
    fields("givenToTheCase", givenToTheCase)("caseEndDay", caseEndDay)("wallColour", wallColour);
    fields("furnitureItemsAvarageTotalPrice", furnitureItemsAvarageTotalPrice);
}

}  // namespace Hollwick
