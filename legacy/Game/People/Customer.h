#pragma once

#include <memory>

#include "legacy/Game/People/HouseTalkable.h"

namespace Hollwick {

class PlayerHouses;

/// Comes to buy or rent a house of the player's, waits before it, and haggles. Who has to wait too long leaves.
class Customer : public HouseTalkable {
public:
    std::shared_ptr<PlayerHouses> playerHouse;
    Engine::Ref<Engine::SceneObject> target;  // where he is going; his alone
    Engine::Vec3 startPosition{0};
    Engine::Quat startRotation = Engine::NoRotation;

    // What he has in mind.
    float offerPrice = 0;
    float customerOfferPrice2 = 0;                 // if that isn't enough
    float highestPrice = 0;                        // that he would accept
    bool customerWantBargain = false;              // else he takes it for what it costs
    bool customerAccepNormalPriceBargain = false;  // if the player insists
    int randomJobName = 0;
    int contractDay = 0;  // how long he wants to stay, if he rents it

    float boredAfter = 60, lastTalkAfter = 100, leavesAfter = 130;  // seconds before the house

    /// Sets out for the house.
    void ComeFor(std::shared_ptr<PlayerHouses> house, Engine::SceneObject& place);
    void MoveToExit();
    /// On his way to the house, or before it.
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
    /// By somebody who waits for the player already.
    bool IsHouseVisited() const;
    void CallPlayer() const;
    Engine::Sequence Leave();
    void HouseSoldOrCanceled(int soldHouseNo);
    void MoveExitTheCloseShop();
    void CustomerIncreasedThePrice();
    void HouseNotSold() { houseNotSold = true; }
    void HousePurchaseCompleted();
    /// He no longer keeps others from coming.
    void CountOut();

    bool stopped = false;
    bool goToExitOnConversionComplete = false;  // when this talk is over
    bool movingExit = false;
    bool isCounted = false;
    bool madeBargain = false;
    bool customerAccepOurBargain = false;  // what the player wants instead
    bool customerMadeBargain2 = false;     // he has named his last price, and keeps to it
    bool houseSold = false, houseNotSold = false;
    bool isBored = false, randomIfIsBoredHeLeave = false;
    float moveToExitTimer = 0;
};

}  // namespace Hollwick
