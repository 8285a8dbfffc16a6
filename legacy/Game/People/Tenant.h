#pragma once

#include <memory>

#include "legacy/Game/People/HouseTalkable.h"

namespace Hollwick {

class PlayerHouses;

/// Lives in one of the player's houses and stands at its door. A sign over his head shows when the rent is due.
class Tenant : public HouseTalkable {
public:
    std::shared_ptr<PlayerHouses> playerHouse;
    float rentalPrice = 0;  // as agreed in this conversation

    /// Removes him from view without the walk to his door.
    void CloseTenant2();
    /// Brings him back, and the player's own view.
    void FightEnded();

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
    /// Whatever was agreed, the player can still ask him to move out, unless he has been given more time.
    void ListenAgain();
    void SetRandomDialogueConversation();
    void TheTenantHasPaid();
    void EndTheRent();
    void DelayTheRent();
    void TenantMakeBargain();
    void BargainAcceptedAndTenantPaid();
    /// The limit is as far above the rent as his own haggling would go below it.
    float HighestPrice() const;
    void HearPrice();
    void Settle(float price);
    void ForgetBargain();
    void GiveTenantToCourt();
    /// Nothing more to settle today.
    void DisableInteractable();
    void CloseTenant();
    /// Sends him away, unless somebody still talks to him.
    void DisableAfterConversion();
    void GoToExitWithNavmesh();

    bool endedRent = false;
    bool nightOn = false;
};

}  // namespace Hollwick
