#pragma once

#include <memory>

#include "legacy/Game/People/HouseTalkable.h"

namespace Hollwick {

class PlayerHouses;

/// Comes to buy or rent one of the player's houses, waits in front of it, and haggles. Leaves if he has to wait too
/// long.
class Customer : public HouseTalkable {
public:
    std::shared_ptr<PlayerHouses> playerHouse;
    Engine::Ref<Engine::SceneObject> target;  // where he is going; used by nobody else
    Engine::Vec3 startPosition{0};
    Engine::Quat startRotation = Engine::NoRotation;

    // His plans.
    float offerPrice = 0;
    float customerOfferPrice2 = 0;                 // his second offer, if the first isn't enough
    float highestPrice = 0;                        // the most he would accept
    bool customerWantBargain = false;              // otherwise he accepts the price
    bool customerAccepNormalPriceBargain = false;  // accepts the asking price if the player insists
    int randomJobName = 0;
    int contractDay = 0;  // how many days he wants to stay, if he rents it

    float boredAfter = 60, lastTalkAfter = 100, leavesAfter = 130;  // seconds of waiting

    /// Sets out for the house.
    void ComeFor(std::shared_ptr<PlayerHouses> house, Engine::SceneObject& place);
    void MoveToExit();
    /// On his way to the house, or waiting there.
    bool IsExpected() const { return isCounted; }
    bool IsWaiting() const { return stopped && !movingExit; }

    void OnEnable() override;
    void OnFrame() override;
    void OnDestroy() override;

protected:
    const char* Actor() const override { return "Customer"; }
    void SetupDialogueEvents() override;
    void SetDialogueVariables() override;
    int PriceNow() const override;
    bool IsRentNow() const override;
    void OnConversationOver() override;

private:
    void MakeUpHisMind();
    void SetRandomDialogueConversation();
    Engine::Wording JobName() const;
    Engine::Sequence Come();
    void WaitFartherAlong();
    /// Whether another customer is already waiting there.
    bool IsHouseVisited() const;
    void CallPlayer() const;
    Engine::Sequence Leave();
    void HouseSoldOrCanceled(int soldHouseNo);
    void MoveExitTheCloseShop();
    void CustomerIncreasedThePrice();
    void HouseNotSold() { houseNotSold = true; }
    void HousePurchaseCompleted();
    /// Makes room for the next customer.
    void CountOut();

    bool stopped = false;
    bool goToExitOnConversionComplete = false;  // when the current conversation ends
    bool movingExit = false;
    bool isCounted = false;
    bool madeBargain = false;
    bool customerAccepOurBargain = false;  // accepts the player's counter-offer
    bool customerMadeBargain2 = false;     // he has named his final price
    bool houseSold = false, houseNotSold = false;
    bool isBored = false, randomIfIsBoredHeLeave = false;
    float moveToExitTimer = 0;
};

}  // namespace Hollwick
