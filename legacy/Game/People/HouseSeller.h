#pragma once

#include "legacy/Game/People/HouseSellerData.h"
#include "legacy/Game/People/HouseTalkable.h"

namespace Hollwick {

/// An owner in front of his house. He names a price, but may accept a lower offer.
class HouseSeller : public HouseTalkable {
public:
    bool IsComissionRent = false;
    float housePrice = 0;
    float bargainAcceptPrice = 0;
    bool madeBargain = false;      // in this conversation
    bool madeBargainStat = false;  // today
    bool isSold = false;

    /// Decides what he wants today.
    void SetupHouseSeller();
    HouseSellerData Deal() const;
    void Resume(const HouseSellerData& deal);

    void OnEnable() override;

protected:
    const char* Actor() const override { return "HouseSeller"; }
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;
    int PriceNow() const override;
    void OnConversationOver() override;

private:
    void SetRandomDialogueConversation();
    void AskForDiscount();
    void HousePurchaseCompleted();
    /// Called however the player got the house.
    void Sold(int number);
    void CloseForToday();
    /// Sends him away, unless somebody still talks to him.
    void DisableAfterConversion();
    void GoToExitWithNavmesh();

    bool nightOn = false;
};

}  // namespace Hollwick
