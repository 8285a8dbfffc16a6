#pragma once

#include <memory>

#include "legacy/Game/People/HouseTalkable.h"

namespace Hollwick {

class PlayerHouses;

/// Lives in a house of the player's and stands at its door. A sign over his head tells when the rent is due.
class Tenant : public HouseTalkable {
public:
    std::shared_ptr<PlayerHouses> playerHouse;
    float rentalPrice = 0;  // as they have settled it in this talk

    void Setup() override;
    void StartTalk() override;

    void OnEnable() override;

protected:
    const char* Actor() const override { return "Tenant"; }
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;
    int PriceNow() const override;
    bool IsRentNow() const override { return true; }
    void OnConversationOver() override;

private:
    /// Whatever they have settled, he can be asked to move out. Only who was given time has peace.
    void ListenAgain();
    void SetRandomDialogueConversation();
    void TheTenantHasPaid();
    void EndTheRent();
    void DelayTheRent();
    void TenantMakeBargain();
    void BargainAcceptedAndTenantPaid();
    /// As much more as he would else have haggled off.
    float HighestPrice() const;
    void HearPrice();
    void Settle(float price);
    void ForgetBargain();
    void GiveTenantToCourt();
    /// Nothing more to settle today.
    void DisableInteractable();
    void CloseTenant();
    /// Nothing keeps him here any more, unless somebody still talks to him.
    void DisableAfterConversion();
    void GoToExitWithNavmesh();

    bool tenantNotPaying = false;
    bool tenantAgressToLeaveTheHouse = false;
    float bargainRndValue = 0;
    bool endedRent = false;
    bool nightOn = false;
};

}  // namespace Hollwick
