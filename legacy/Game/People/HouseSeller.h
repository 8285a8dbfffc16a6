#pragma once

#include "legacy/Game/People/HouseSellerData.h"
#include "legacy/Game/People/HouseTalkable.h"

namespace Hollwick {

/// An owner before his house. He names a price, and takes less than that from who offers it.
class HouseSeller : public HouseTalkable {
public:
    bool IsComissionRent = false;
    float housePrice = 0;
    float bargainAcceptPrice = 0;
    bool madeBargain = false;      // in this talk
    bool madeBargainStat = false;  // today
    bool isSold = false;

    /// Finds out what he wants today.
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
    /// However the player came by it.
    void Sold(int number);
    void CloseForToday();
    /// Nothing keeps him here any more, unless somebody still talks to him.
    void DisableAfterConversion();
    void GoToExitWithNavmesh();

    bool nightOn = false;
};

}  // namespace Hollwick
