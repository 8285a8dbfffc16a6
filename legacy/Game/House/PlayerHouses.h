#pragma once

#include <vector>

#include "legacy/Game/House/AIHouseSellData.h"
#include "legacy/Game/House/HouseFurnitureItemSaveData.h"
#include "legacy/Game/House/HousePaintDataHolder.h"
#include "legacy/Game/House/PlayerHouseScreenShots.h"
#include "legacy/Game/People/TenantType.h"

namespace Hollwick {

/// A house that the player owns, or lets for its owner: its price, its tenant, and what he owes.
class PlayerHouses : public AIHouseSellData {
public:
    PlayerHouses() : PlayerHouses(AIHouseSellData(), 0) {}
    PlayerHouses(const HouseInfo& houseInfo, float buyPrice);
    /// Copies the town's record of the house.
    PlayerHouses(const AIHouseSellData& house, float paid);

    bool canOnlyBeLet = false;  // it belongs to somebody else, or must not be sold

    // The player's money.
    float purchasedPrice = 0;
    float amountSpend = 0;  // spent on the house since he got it
    float dailyIncome = 0;  // from the tenant

    // Offers.
    bool isOnSale = false;    // advertised to buyers
    bool isOnRented = false;  // advertised to tenants, or let
    bool isForSale = true;    // offered to buyers, not to tenants
    float onSalePrice = 0;
    int expectedCustomers = 0;     // at a time, as when it was advertised; dirt keeps none of them away
    float evinDegeriInfoOnly = 0;  // value for buyers
    float evinKiraDegeri = 0;      // value for tenants

    // Letting. Days are those of the clock.
    bool isGivenToTenant = false;
    float tenantPrice = 0;
    int tenantedCharacterIndex = 0;  // the tenant, one of the people that can be talked to
    TenantType tenantType = TenantType::None;
    int unpaidRentCount = 0;
    int leasedDay = 0;              // the next rent is due
    int dayToPay = 0;               // the day on which the tenant promised to pay; 0: none
    int contractExpirationDay = 0;  // the tenant moves out
    bool isComissionRent = false;   // it goes back to its owner when the contract ends
    int comissionContractExpirationDay = 0;
    bool givenToTheCase = false;
    int caseEndDay = 0;
    bool rascalMadeOneTime = false;  // the tenant has played his prank
    int rascalMadeCount = 0;         // pranks of all tenants so far
    // The tenant's answers for the day.
    bool tenantNotPaying = false;
    bool tenantAgressToLeaveTheHouse = false;
    float bargainRndValue = 0;  // how much haggling changes the rent, as a part of it

    // Contents.
    std::vector<HouseFurnitureItemSaveData> houseFurnituresData;
    int currentItemCount = 0;
    int furnitureItemsTotalPrice = 0;         // their price
    int furnitureItemsAvarageTotalPrice = 0;  // how much they add to the value of the house
    HousePaintDataHolder housePaintDataHolder;
    std::vector<PlayerHouseScreenShots> playerImageIDs;

    bool RentDayHasCome() const;
    bool ContractExpiraionDayCome() const;
    bool ComissionContractExpiraionDayCome() const;
    int ComissionContractExpiraionDayRemainCount() const;
    int TimeLeftToContractExpiration() const;
    int TimeLeftOnLease() const;
    bool IsAdvertised() const { return isOnSale || (isOnRented && !isGivenToTenant); }
    int OwedRent() const;

    /// Removes the tenant, and his debts with him.
    void EndTheRent();
    /// Each morning, so that he still gives the same answers when the game is continued.
    void TenantMakesUpHisMind();
    /// For a tenant who asks for more time. He will have the money.
    void PromiseRentForTomorrow();
    bool PromisedDayHasCome() const;
    /// Until that day, nobody can collect his rent.
    bool IsGivenTime() const;
    /// The tenant owes rent, and the case isn't with a judge.
    bool CanBeAskedForRent() const;
    /// Adds one unpaid rent; the rent stays due.
    void AddUnpaidRentCount();
    void PaidOneRent();
    void PaidAllRent();

    /// Records all the furniture in it now.
    void Furnish(std::vector<HouseFurnitureItemSaveData> furniture);
    int GetFurniturePricesReal() const;

    /// Calculates its value.
    void EvinDegeri();
    /// For the people that it is offered to.
    float Worth() const { return isForSale ? evinDegeriInfoOnly : evinKiraDegeri; }

    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override;
};

}  // namespace Hollwick
