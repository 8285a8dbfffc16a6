#pragma once

#include <vector>

#include "legacy/Game/House/AIHouseSellData.h"
#include "legacy/Game/House/HouseFurnitureItemSaveData.h"
#include "legacy/Game/House/HousePaintDataHolder.h"
#include "legacy/Game/House/PlayerHouseScreenShots.h"
#include "legacy/Game/People/TenantType.h"

namespace Hollwick {

/// A house that the player owns, or lets for its owner: what it is offered for, who lives in it, and what he owes.
class PlayerHouses : public AIHouseSellData {
public:
    PlayerHouses() : PlayerHouses(AIHouseSellData(), 0) {}
    PlayerHouses(const HouseInfo& houseInfo, float buyPrice);
    /// Everything that the town knows of it stays as it is.
    PlayerHouses(const AIHouseSellData& house, float paid);

    bool canOnlyBeLet = false;  // it isn't the player's own, or nobody may sell it

    // The player's money.
    float purchasedPrice = 0;
    float amountSpend = 0;  // on it, since he has it
    float dailyIncome = 0;  // from its tenant

    // On offer.
    bool isOnSale = false;    // advertised to buyers
    bool isOnRented = false;  // advertised to tenants, or let
    bool isForSale = true;    // buyers come for it, not tenants
    float onSalePrice = 0;
    float evinDegeriInfoOnly = 0;  // what it is worth to buyers
    float evinKiraDegeri = 0;      // and to tenants

    // Let. Days are those of the clock.
    bool isGivenToTenant = false;
    float tenantPrice = 0;
    int tenantedCharacterIndex = 0;  // of the people whom one can talk to
    TenantType tenantType = TenantType::None;
    int unpaidRentCount = 0;
    int leasedDay = 0;              // the next rent is due
    int dayToPay = 0;               // on which the tenant has promised to pay; 0: none
    int contractExpirationDay = 0;  // the tenant moves out
    bool isComissionRent = false;   // it goes back to its owner
    int comissionContractExpirationDay = 0;
    bool givenToTheCase = false;
    int caseEndDay = 0;
    bool rascalMadeOneTime = false;  // the tenant has played his prank
    int rascalMadeCount = 0;         // counts those of all tenants

    // What is in it.
    std::vector<HouseFurnitureItemSaveData> houseFurnituresData;
    int currentItemCount = 0;
    int furnitureItemsTotalPrice = 0;         // what they cost
    int furnitureItemsAvarageTotalPrice = 0;  // what the house is worth more for them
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

    /// The tenant is gone, and with him what he owed.
    void EndTheRent();
    /// For who is asked to wait. Then he has it.
    void PromiseRentForTomorrow();
    bool PromisedDayHasCome() const;
    /// Until that day nobody gets anything from him.
    bool IsGivenTime() const;
    /// The tenant owes some, and it isn't for a judge to decide.
    bool CanBeAskedForRent() const;
    /// One more, and the rent stays due.
    void AddUnpaidRentCount();
    void PaidOneRent();
    void PaidAllRent();

    /// All that stands in it now.
    void Furnish(std::vector<HouseFurnitureItemSaveData> furniture);
    int GetFurniturePricesReal() const;

    /// Finds out what it is worth.
    void EvinDegeri();
    /// To those whom it is offered to.
    float Worth() const { return isForSale ? evinDegeriInfoOnly : evinKiraDegeri; }

    void Visit(Engine::Fields& fields) override;
    void OnLoaded() override;
};

}  // namespace Hollwick
