#pragma once

#include "legacy/Game/House/HouseInfo.h"
#include "legacy/Game/People/TenantType.h"

namespace Hollwick {

/// A house that the player owns, or lets for its owner: what it is offered for, who lives in it, and what he owes.
class PlayerHouses : public Engine::Record {
public:
    PlayerHouses() = default;
    explicit PlayerHouses(const HouseInfo& houseInfo) : houseInfo(houseInfo) {}

    HouseInfo houseInfo;
    int houseModelIndex = 0;
    bool cannoBeSold = false;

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
    int contractExpirationDay = 0;  // the tenant moves out
    bool isComissionRent = false;   // it goes back to its owner
    int comissionContractExpirationDay = 0;
    bool givenToTheCase = false;
    int caseEndDay = 0;

    int wallColour = 0;  // of those to choose from
    int furnitureItemsAvarageTotalPrice = 0;

    bool ContractExpiraionDayCome() const;
    bool ComissionContractExpiraionDayCome() const;
    int ComissionContractExpiraionDayRemainCount() const;
    int TimeLeftToContractExpiration() const;
    int TimeLeftOnLease() const;

    bool IsAdvertised() const { return isOnSale || (isOnRented && !isGivenToTenant); }
    int OwedRent() const;
    /// The tenant is gone, and with him what he owed.
    void EndTheRent();
    /// One more, and the rent stays due.
    void AddUnpaidRentCount();
    void PaidAllRent();
    /// Finds out what it is worth.
    void EvinDegeri();
    /// To those whom it is offered to.
    float Worth() const { return isForSale ? evinDegeriInfoOnly : evinKiraDegeri; }

    void Visit(Engine::Fields& fields) override;
};

}  // namespace Hollwick
