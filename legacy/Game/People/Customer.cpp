/*
 * Runs one customer's visit, from setting out to vanishing. ComeFor decides what he will pay and
 * starts Come, which walks him to his target and then lets the player address him. While he waits,
 * OnFrame measures his patience. SetDialogueVariables hands his offers to the dialogue, whose
 * events report back whether the house was sold, refused or haggled over. The reasons to leave
 * meet in MoveToExit, which takes him out of the spawner's counts and sends him back to where he
 * started.
 */
#include "legacy/Game/People/Customer.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "framework/Movement/Walker.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/CustomerSpawner.h"
#include "legacy/Game/People/GoAndVanish.h"
#include "legacy/Game/People/HousePeopleController.h"
#include "legacy/Game/Player/PlayerStatsManager.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Engine::Random;
using Engine::ToInt;
using Velmora::EventManager;
using Velmora::GAZumo;

namespace {

/// Nobody offers a sum like $48,173.
float Rounded(float price) {
    // Whole dollars below 100, tens below 10,000, hundreds from there on: 4,237 becomes 4,240 and
    // 48,173 becomes 48,200.
    const float step = price < 100 ? 1 : price < 10'000 ? 10 : 100;
    return std::round(price / step) * step;
}

}  // namespace

void Customer::OnEnable() {
    WhileEnabled(EventManager::houseAdvertRemovedFromAd, this, &Customer::HouseSoldOrCanceled);
    WhileEnabled(CustomerSpawner::HouseWhenSoldToCustomer, this, &Customer::HouseSoldOrCanceled);
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopIsClosing, this, &Customer::MoveExitTheCloseShop);
}

void Customer::OnDestroy() {
    // Covers a customer who is destroyed before he set out to leave. After MoveToExit this does
    // nothing.
    CountOut();
    // The target was created for him alone, so it goes with him.
    if (target) target->Destroy();
}

// --- coming and waiting -------------------------------------------------------------------------------------------

void Customer::ComeFor(std::shared_ptr<PlayerHouses> house, Engine::SceneObject& place) {
    playerHouse = std::move(house);
    houseNo = playerHouse->houseInfo.houseNo;
    target = place;
    // MoveToExit later puts the target here, which makes his starting place his way out.
    startPosition = Owner().Position();
    startRotation = Owner().Rotation();
    isCounted = true;
    // Both this and the choice of conversation read playerHouse, so the house must be set by now.
    MakeUpHisMind();
    SetRandomDialogueConversation();
    Owner().Get<Trekmont::Walker>()->OnCutOff.Add(this, &Customer::WaitFartherAlong);
    StartSequence(Come());
}

void Customer::MakeUpHisMind() {
    const auto& settings = *GameSettings::Instance;
    const auto& house = *playerHouse;
    const float ratio = (house.isForSale ? settings.sellOfferRatio : settings.rentOfferRatio) / 100;
    // The ratio is a percentage of the worth. For a house worth 100,000 and a ratio of 10, a roll
    // of 0.05 gives a limit of 105,000.
    highestPrice = house.Worth() * (1 + Random::Range(0.0f, ratio));
    customerAccepNormalPriceBargain = house.onSalePrice <= highestPrice;
    // Someone who can't pay the asking price has to haggle; of the others, about half do.
    customerWantBargain = !customerAccepNormalPriceBargain || Random::Range(0, 2) == 0;
    // A customer who would pay the asking price still does so after haggling.
    const float asked = house.onSalePrice;
    // With a limit of 105,000, an asking price of 103,000 is his second offer as it stands, while
    // one of 120,000 brings an offer of 105,000. Neither offer exceeds the asking price.
    customerOfferPrice2 = customerAccepNormalPriceBargain ? asked : std::min(Rounded(highestPrice), asked);
    // The first offer is 3 to 12 percent lower, and the outer limit keeps rounding from lifting it
    // above the second: 105,000 at 0.9 gives 94,500.
    offerPrice = std::min(Rounded(customerOfferPrice2 * Random::Range(0.88f, 0.97f)), customerOfferPrice2);
    randomJobName = Random::Range(0, 3);
    // 12, 18, 24 or 30 days.
    contractDay = Random::RangeInclusive(2, 5) * 6;
}

void Customer::SetRandomDialogueConversation() {
    const bool isMale = housePeopleController->isMale;
    dialogueSystemTrigger->conversation = std::string("Customer") + (playerHouse->isOnRented ? "Rent" : "Buy") +
                                          (isMale ? "Male0" : "Female0") +
                                          std::to_string(Random::RangeInclusive(1, isMale ? 7 : 5));
}

Engine::Sequence Customer::Come() {
    co_await Owner().Get<Trekmont::Walker>()->GoTo(target.Get());
    // Must come before stopped is set. IsHouseVisited looks at all customers including this one,
    // so he would find himself waiting and never call the player.
    if (!IsHouseVisited()) CallPlayer();
    stopped = true;
    housePeopleController->ShowIndicator(true);  // sets him apart from other people on the pavement
    SetInteractionEnabled(true);
}

/// The player may have parked where he wanted to wait.
void Customer::WaitFartherAlong() {
    // Tries half a metre to one side, then to the other, then a metre, up to 4.5. If no place is
    // both reachable and at least Apart from the others' targets, the target stays where it was.
    constexpr float Step = 0.5f, Farthest = 5, Apart = 0.8f;
    const auto others = Engine::Scenes::FindAll<Customer>();
    const auto isTaken = [&](Engine::Vec3 place) {
        return std::ranges::any_of(others, [&](const auto* other) {
            return other != this && other->target && glm::distance(other->target->Position(), place) < Apart;
        });
    };
    Engine::Navigation::UpdateNow();  // or he might choose a place that is about to be cut out as well
    Engine::NavPath way;
    for (float away = Step; away < Farthest; away += Step) {
        for (const float along : {away, -away}) {  // he looks at the house
            const auto place = target->PointToWorld({along, 0, 0});
            const bool isReachable = Engine::Navigation::FindPath(Owner().Position(), place, way);
            // Takes the end of the path that was found, not the place asked for, so that the
            // target lies where he can really stand.
            if (isReachable && !isTaken(way.Corners().back())) return target->SetPosition(way.Corners().back());
        }
    }
}

bool Customer::IsHouseVisited() const {
    return std::ranges::any_of(Engine::Scenes::FindAll<Customer>(),
                               [this](const auto* other) { return other->houseNo == houseNo && other->IsWaiting(); });
}

void Customer::CallPlayer() const {
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage(
        {"TownMap", "Customers at a house", {std::to_string(houseNo)}}, false);
}

void Customer::OnFrame() {
    // The clock stands still while he walks or talks. A conversation begun before lastTalkAfter
    // therefore can't turn into his last one halfway through.
    if (!stopped || movingExit || IsTalking()) return;
    moveToExitTimer += Engine::Time::Delta();
    isBored = moveToExitTimer >= boredAfter;
    // By default he is bored after 60 seconds, leaves after the next conversation from 100 on, and
    // goes unasked at 130.
    randomIfIsBoredHeLeave = moveToExitTimer >= lastTalkAfter;
    if (moveToExitTimer >= leavesAfter) MoveToExit();
}

// --- leaving ------------------------------------------------------------------------------------------------------

void Customer::HouseSoldOrCanceled(int soldHouseNo) {
    if (soldHouseNo == houseNo) MoveExitTheCloseShop();
}

void Customer::MoveExitTheCloseShop() {
    // During a conversation the flag alone is set, and OnConversationOver acts on it.
    goToExitOnConversionComplete = true;
    if (!IsTalking()) MoveToExit();
}

void Customer::CountOut() {
    // Both MoveToExit and OnDestroy come here, but he may be subtracted only once, and not at all
    // if he never set out.
    if (!std::exchange(isCounted, false)) return;
    *CustomerSpawner::currentCustomerCount -= 1;
    // The spawner may already be gone when a scene is taken down.
    if (auto* spawner = CustomerSpawner::Instance()) spawner->AddCustomerCountToSpawnData(houseNo, false);
}

void Customer::MoveToExit() {
    // Several causes can coincide, such as a sale and closing time; the first one wins.
    if (std::exchange(movingExit, true)) return;
    CountOut();
    DisableInteract();
    housePeopleController->ShowIndicator(false);
    // Ends Come if he is still on his way. It has to precede StartSequence, or it would stop Leave
    // as well.
    StopAllSequences();
    target->SetPose(startPosition, startRotation);
    StartSequence(Leave());
}

/// A customer who was turned away needs a moment.
Engine::Sequence Customer::Leave() {
    co_await Engine::Seconds(houseNotSold ? 2 : 1.5f);
    co_await GoAndVanish(Owner(), target);
}

// --- the conversation ---------------------------------------------------------------------------------------------

Engine::Wording Customer::JobName() const {
    constexpr std::array Kinds{"Normal", "Rascal", "Reserved", "Greedy"};
    // A jobType outside these four makes at() throw. The number from 0 to 2 completes the key, as
    // in "JobGreedy2".
    const auto* kind = Kinds.at(static_cast<std::size_t>(housePeopleController->jobType));
    return {"CustomerJobTexts", std::string("Job") + kind + std::to_string(randomJobName)};
}

void Customer::SetupDialogueEvents() {
    Offer("PlayerSellingHouseToCustomer", this, &Customer::HousePurchaseCompleted);
    Offer("PlayerHouseNotSoldToCustomer", this, &Customer::HouseNotSold);
    Offer("CustomerIncreasedThePrice", this, &Customer::CustomerIncreasedThePrice);
}

void Customer::SetDialogueVariables() {
    constexpr float More = 1.05f;  // asked of a customer who accepts the price
    const float asked = playerHouse->onSalePrice;
    // A haggler is met halfway: 1,000 asked and 900 offered give 950. One who accepts is asked for
    // more, here 1,050.
    const float next = Rounded(customerWantBargain ? (asked + offerPrice) / 2 : asked * More);
    SetPrice("PlayerHousePrice", ToInt(asked));
    SetPrice("PlayerNextPrice", ToInt(next));
    SetPrice("CustomerOfferPrice", ToInt(offerPrice));
    SetPrice("CustomerOfferPrice2", ToInt(customerOfferPrice2));
    // Dialogue variables outlive a conversation, so what an earlier customer left in this one, in
    // CustomerAcceptOurBargain and in CustomerPays has to be cleared.
    SetPrice("PlayerMakeBargainPriceHouse", 0);
    auto& variables = Dialogue().variables;
    variables.Set("CustomerWantContractDay", contractDay);
    variables.Set("CustomerWantBargain", customerWantBargain);
    variables.Set("CustomerAccepNormalPriceBargain", customerAccepNormalPriceBargain);
    variables.Set("CustomerAcceptOurBargain", false);
    // Carried over from his own previous conversation, where OnConversationOver read it back.
    variables.Set("CustomerMadeBargain2", customerMadeBargain2);
    variables.Set("CustomerBored", isBored);
    variables.Set("CustomerBoredLeaveAfterTalk", randomIfIsBoredHeLeave);
    variables.Set("CustomerPays", 0);
    variables.Set("CustomerJobNameText", JobName());
    Introduce(playerHouse->houseInfo);
}

int Customer::PriceNow() const {
    const auto& variables = Dialogue().variables;
    // 1 and 2 stand for his first and second offer. Otherwise the price in the dialogue counts,
    // which is the asking price until CustomerIncreasedThePrice replaces it with the player's
    // counter-offer.
    switch (variables.Int("CustomerPays")) {
        case 1: return ToInt(offerPrice);
        case 2: return ToInt(customerOfferPrice2);
        default: return variables.Int("PlayerHousePrice");
    }
}

bool Customer::IsRentNow() const { return !playerHouse->isForSale; }

void Customer::CustomerIncreasedThePrice() {
    const int price = Dialogue().variables.Int("PlayerMakeBargainPriceHouse");
    SetPrice("PlayerHousePrice", price);
    SetPrice("PlayerNextPrice", price);
    SetPrice("PlayerMakeBargainPriceHouse", price);
    // With a limit of 1,046 his second offer can be 1,050, and he must not refuse a sum that he
    // named himself.
    const float most = std::max(highestPrice, customerOfferPrice2);  // his own offer may have been rounded up
    customerAccepOurBargain = static_cast<float>(price) <= most;
    Dialogue().variables.Set("CustomerAcceptOurBargain", customerAccepOurBargain);
    madeBargain = true;
    GAZumo::SendEvent("HouseRentBargain");
}

void Customer::HousePurchaseCompleted() {
    // A repeated event must not sell or let the house twice.
    if (std::exchange(houseSold, true)) return;
    purchasedSound.Play2D();
    // Read from the dialogue variables, so this has to run while they still belong to this
    // conversation.
    const int price = PriceNow();
    auto& market = *HouseMarket::Instance;
    const auto& person = *housePeopleController;
    if (playerHouse->isForSale) market.Sell(*playerHouse, price);
    else market.Let(*playerHouse, price, contractDay, person.characterIndex, person.tenantType);
}

void Customer::OnConversationOver() {
    StopTalk();
    customerMadeBargain2 = Dialogue().variables.Bool("CustomerMadeBargain2");
    // Counted here and not when haggling began, because only now is it known whether it led to a
    // deal.
    if (madeBargain) PlayerStatsManager::Instance->CountBargain(houseSold);
    if (madeBargain && !houseSold) GAZumo::SendEvent("HouseRentBargainSuccessFail");
    if (houseSold || houseNotSold || goToExitOnConversionComplete || randomIfIsBoredHeLeave) MoveToExit();
}

}  // namespace Hollwick
