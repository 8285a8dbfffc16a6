/*
 * Decides what a customer does from entering the shop to vanishing in the street.
 * UpdateMovementStatus() picks the next goal from his wishes, his cart and the free places;
 * SetNewMoveTarget() gives up places he no longer needs and starts the walk; the errand at its end
 * does the work and normally asks for the next decision. One sequence, the activity, runs all
 * this, and a new goal replaces it. Queue places and fitting rooms are claimed before he sets off,
 * and released when he turns to something else or is destroyed.
 */
#include "store/Game/Customer/CustomerShop.h"

#include <algorithm>
#include <utility>

#include "engine/animation/Animator.h"
#include "engine/core/Guard.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Movement/Walker.h"
#include "framework/World/WorldManager.h"
#include "legacy/Utility/ExtensionMethods.h"
#include "store/Game/Customer/CustomerMemory.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"

namespace Velmora::Game {

using Engine::Random;
using Engine::Seconds;
using Engine::Sequence;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;
using enum CustomerWalkStatus;

namespace {

float Chance() { return Random::Range(0.0f, 1.0f); }

}  // namespace

// The walker reports back through two events: a way that is cut off makes him give up his goal,
// and a way that is free again leads to a fresh decision instead of the old errand.
void CustomerShop::OnWake() {
    walker = Owner().Get<Trekmont::Walker>();
    hands = Owner().Get<CustomerHands>();
    animator = Owner().Get<Engine::Animator>();
    walker->goesOnByItself = false;
    walker->OnCutOff.Add(this, &CustomerShop::GiveUpWay);
    walker->OnWayFree.Add(this, &CustomerShop::UpdateMovementStatus);
}

// Wishes for the same product share one entry. The search at a shelf keeps pointers into
// BuyModelList, so the wishes have to be complete before he sets off.
void CustomerShop::AddWish(const Data::Products::ProductData& product) {
    const auto known = std::ranges::find(BuyModelList, product.specialId,
                                         [](const auto& entry) { return entry.productData.specialId; });
    if (known == BuyModelList.end()) BuyModelList.push_back({product, 1});
    else ++known->buyCount;
}

// Starts a new customer; one from a saved game goes through Resume() instead. Half of them will
// want a fitting room and a quarter a mannequin. The walk comes last, as it relies on the exit and
// the opinion set here.
void CustomerShop::Setup(Engine::SceneObject* exit, CustomerSpawnerShop* spawner) {
    custoemerSpawnerShop = spawner;
    exitPoint = exit;
    opinion = CustomerOpinion(customerSpechBubble);
    velmoraGoCompleted = false;
    hands->ShowBasket(false);
    constexpr float TriesOn = 0.5f, AdmiresClothes = 0.25f;
    goFittingRoom = Chance() <= TriesOn;
    goMannequin = Chance() <= AdmiresClothes;
    GoToFirstShelf();
}

void CustomerShop::Destroy() {
    ThrowAllProductsWithNoTime();  // drops what he still has
    if (custoemerSpawnerShop) custoemerSpawnerShop->Forget(*this);
    Owner().Destroy();
}

void CustomerShop::ThrowAllProductsWithNoTime() {
    // Stopped first, or he could go on taking things from a shelf while he drops the others.
    StopSequence(activity);
    hands->ThrowAllProductsWithNoTime();
}

// Otherwise his place in the queue and the fitting room would stay taken by somebody who is gone.
void CustomerShop::OnDestroy() {
    LeaveQueue();
    LeaveFittingRoom();
}

// --- on the way -------------------------------------------------------------------------------------------------

void CustomerShop::SetNewMoveTarget(CustomerWalkStatus status) {
    lastItemTakedPoint = nullptr;  // he is leaving that place
    // Both are released here for every new goal that doesn't need them, so callers needn't do it.
    // A goal that does need one expects currentCashier or currentFittingRoom to be set already, as
    // the cases below use them at once.
    if (status != MovingToCashier && status != MoveNextCashierPoint) LeaveQueue();
    if (status != GoingToFittingRoom) LeaveFittingRoom();
    walkStatus = status;
    switch (status) {
        case None: return Go(nullptr, nullptr);
        case GoingToTheExit: return Go(exitPoint.Get(), &CustomerShop::GoHome);
        case GoToShelf: return Go(currentItemTakePoint.Get(), &CustomerShop::MoveShelfComplete);
        case GoingToMannequin: return Go(currentItemTakePoint.Get(), &CustomerShop::GoToMannequinComplete);
        case GoingToFittingRoom: return Go(&currentFittingRoom->Owner(), &CustomerShop::GoToFittingRoomComplete);
        case MovingToCashier: return Go(currentCashier->PlaceOf(*this), &CustomerShop::GoToCasierCompleted);
        // Whether he is walking is read before Do() stops the current activity. Somebody already
        // on the move doesn't wait for the head of the queue to clear.
        case MoveNextCashierPoint: return Do(MoveUp(walker->IsWalking()));
        case CashierPointsFullMoveRandomShelf:
            currentSelectedShelf = VelmoraController::Instance->GetShelfRandom(Owner(), currentItemTakePoint);
            return Go(currentItemTakePoint.Get(), &CustomerShop::MoveRandomShelfComplete);
    }
}

void CustomerShop::Go(const Engine::SceneObject* place, Errand OnMoveComplete) { Do(GoAndDo(place, OnMoveComplete)); }

// The place is held as a Ref, so that its disappearance can be noticed after the walk.
Sequence CustomerShop::GoAndDo(Engine::Ref<const Engine::SceneObject> place, Errand OnMoveComplete) {
    co_await walker->GoTo(place.Get());
    // Cleared before the errand, which may set a new goal itself. OnFrame() also relies on it to
    // tell the walk to a fitting room from the stay in it.
    walkStatus = None;
    if (!place) co_return UpdateMovementStatus();  // the place disappeared on the way
    co_await (this->*OnMoveComplete)();
}

/// The first in the queue lets the customer who has paid pass, unless that one can't get away.
Sequence CustomerShop::MoveUp(bool isOnTheWay) {
    constexpr float Patience = 2;
    const float latest = Engine::Time::Now() + Patience;
    const auto isMyTurn = [this, latest] {
        return !currentCashier || currentCashier->IsHeadClear() || Engine::Time::Now() >= latest;
    };
    if (!isOnTheWay) co_await Engine::Until(isMyTurn);
    co_await GoAndDo(currentCashier ? currentCashier->PlaceOf(*this) : nullptr, &CustomerShop::GoToCasierCompleted);
}

// Only one activity runs at a time. Errands often get here from inside the sequence that is being
// replaced.
void CustomerShop::Do(Sequence next) {
    StopSequence(activity);
    activity = StartSequence(std::move(next));
}

/// A customer who hasn't seen anything yet doesn't wait at a blocked door. Others soon try something else, unless they
/// are shut in.
void CustomerShop::GiveUpWay() {
    if (walkStatus == GoingToTheExit) return;
    LeaveQueue();  // or nobody behind him would be served
    LeaveFittingRoom();
    if (velmoraGoCompleted) walker->WaitForAvaibleWay(exitPoint.Get());
    else Leave();
}

void CustomerShop::OnFrame() {
    if (IsTurnedAwayAtTheDoor()) Leave();
    // The room was marked as occupied when he chose it, so a cleared mark means that somebody else
    // has released it. This matters only while he is still walking there.
    const bool isRoomTakenAway = currentFittingRoom && !currentFittingRoom->HasCustomer;
    if (walkStatus != GoingToFittingRoom || !isRoomTakenAway) return;
    LeaveFittingRoom();
    UpdateMovementStatus();
}

// Applies until he reaches his first shelf. After that he may finish shopping even if the shop
// closes.
bool CustomerShop::IsTurnedAwayAtTheDoor() const {
    if (velmoraGoCompleted || walkStatus != GoToShelf) return false;
    return VelmoraController::Instance->marketOpenStatus == MarketOpenStatus::Close ||
           WorldManager::Instance->CurrentDayStatus() == DayStatus::DayEnd;
}

bool CustomerShop::IsWalking() const { return walker->IsWalking(); }
const Engine::SceneObject* CustomerShop::Target() const { return walker->Target(); }

// --- what next --------------------------------------------------------------------------------------------------

void CustomerShop::UpdateMovementStatus() {
    // With an empty cart and no register to pay at, shopping is pointless. HasEmptyCashier() also
    // fills in the reasons that WhyNoCashier() reads, so it has to come first.
    if (CustomerCarts().IsEmpty() && !HasEmptyCashier()) {
        opinion.Says(WhyNoCashier());
        return Leave();
    }
    if (TryGoToMannequin() || TryGoToShelf()) return;
    if (CustomerCarts().IsEmpty()) {
        // Somebody already on his way out has been counted and has had his say.
        if (walkStatus != GoingToTheExit) {
            VelmoraReports::AddLeftUnconvincedCustomerCount();
            opinion.LeavesWithNothing();
        }
        return Leave();
    }
    if (!TryGoToFittingRoom() && !TryGoToCashier()) DoWithoutCashier();
}

void CustomerShop::GoToFirstShelf() {
    currentSelectedShelf = VelmoraController::Instance->GetShelfRandom(Owner(), currentItemTakePoint);
    if (currentSelectedShelf) SetNewMoveTarget(GoToShelf);
    else Leave();
}

bool CustomerShop::TryGoToMannequin() {
    constexpr float Later = 0.4f;
    // In 40% of the decisions he puts it off. The wish is cleared only once a mannequin has been
    // found, so he visits one at most but may try several times.
    if (!goMannequin || Chance() <= Later) return false;
    auto* currentSelectedMannequin = VelmoraController::Instance->GetRandomMannequin(Owner(), currentItemTakePoint);
    if (!currentSelectedMannequin) return false;
    goMannequin = false;
    currentSelectedShelf = currentSelectedMannequin;
    SetNewMoveTarget(GoingToMannequin);
    return true;
}

bool CustomerShop::TryGoToShelf() {
    if (!TrySearchModelInShelfAndMove()) return false;
    // There is a shelf with the product but no place for him at it.
    if (!currentItemTakePoint) {
        WaitForPlace();
        return true;
    }
    // He already stands at the right place, so he searches on without walking.
    if (lastItemTakedPoint && lastItemTakedPoint == currentItemTakePoint) {
        Do(SearhItemsInShelf(true));
        return true;
    }
    SetNewMoveTarget(GoToShelf);
    // The flag stays set when nothing is there more than once, and he tries again on the way to
    // the next shelf.
    if (throwRandomProduct && hands->TryThrowRandomProuct()) throwRandomProduct = false;
    return true;
}

/// Sometimes he looks at something else meanwhile, as others may be waiting for the place where he stands.
void CustomerShop::WaitForPlace() {
    constexpr float Patience = 0.7f;  // the chance of waiting there for two more seconds
    if (Chance() < Patience) walker->WaitForAvaibleWay(nullptr);
    else SetNewMoveTarget(CashierPointsFullMoveRandomShelf);
}

/// Products that other customers are standing at come last. Then he waits for a place there, but not for ever: somebody
/// may stay in it.
bool CustomerShop::TrySearchModelInShelfAndMove() {
    constexpr float Restraint = 0.95f;  // the chance of not joining the others yet
    for (const bool mayShare : {false, true}) {
        for (auto& wanted : BuyModelList) {
            if (wanted.buyCount <= 0) continue;
            currentSelectedShelf = VelmoraController::Instance->GetShelfByModelID(wanted.productData.specialId, Owner(),
                                                                                  currentItemTakePoint, mayShare);
            if (currentSelectedShelf) {
                // Without a place TryGoToShelf() calls WaitForPlace(). So when only occupied
                // shelves are left, he joins the others in 5% of cases, waits in 66.5% (0.95 ×
                // 0.7) and strolls to another shelf in 28.5%.
                if (mayShare && Chance() < Restraint) currentItemTakePoint = nullptr;
                return true;
            }
            if (!mayShare) continue;
            // Reached only in the second round, when even a shared place brought no shelf. The
            // whole wish is given up, so he complains once about each product.
            opinion.CannotFind(wanted.productData);
            wanted.buyCount = 0;
        }
    }
    return false;
}

bool CustomerShop::TryGoToFittingRoom() {
    if (!goFittingRoom) return false;
    getFittingRoomInfo = {};  // clears old reasons: the last room may have been packed away
    if (auto* room = VelmoraController::Instance->GetFittingRoom(Owner(), getFittingRoomInfo)) {
        // Finding a room uses up the wish, even if nothing in the cart is for him to try on. If
        // all rooms are full the wish remains, and he may ask again at a later decision.
        goFittingRoom = false;
        if (!CustomerCarts().HasItemFor(gender)) return false;
        // Marked and remembered before he sets off: SetNewMoveTarget() needs the room, and
        // OnFrame() would send him away from one without the mark.
        room->HasCustomer = true;
        currentFittingRoom = room;
        SetNewMoveTarget(GoingToFittingRoom);
        return true;
    }
    const bool impatient = ifFittingRoomPointsFullThrowAllPointsAnGoExit;
    if (!getFittingRoomInfo.hasFittingRoomInScene) {
        opinion.Says(impatient ? "NoDressingRoom_GoExit" : "NoDressingRoom");
    } else if (getFittingRoomInfo.hasCustomerInAllFittingRooms) {
        opinion.Says(impatient ? "TheDressingRoomsAreFull_GoExit" : "TheDressingRoomsArefull");
    } else {
        return false;
    }
    if (impatient) ThrowAllAndLeave();
    // True means that he is already leaving. A patient customer gets false and goes on to the
    // register without trying anything on.
    return impatient;
}

bool CustomerShop::TryGoToCashier() {
    // He gives up his old place before looking, so that he doesn't hold two.
    LeaveQueue();
    CashierCustomerPoint* point = nullptr;
    auto* cashier = GetEmptyCashier(point);
    if (cashier) StandInQueue(*cashier, *point);
    return cashier;
}

void CustomerShop::StandInQueue(CashierController& cashier, CashierCustomerPoint& point) {
    currentCashier = cashier;
    secondsUnserved = 0;
    // He joins before the walk starts, because the walk asks the register for his place.
    cashier.Join(*this, point);
    SetNewMoveTarget(MovingToCashier);
}

/// The next customer in a queue moves to a register where a cashier or the player is idle. At an unstaffed register he
/// waits for the player, but not for ever if there are cashiers, or if the player is serving elsewhere.
bool CustomerShop::TryChangeQueue() {
    constexpr int Patience = 20;
    if (!currentCashier) return false;
    const bool isNext = currentCashier->customersPointHolder.IsNext(*this);
    // secondsUnserved carries over when he moves up in the same queue and starts again at zero in
    // another one.
    const bool isLost = !currentCashier->IsServed() && secondsUnserved >= Patience;
    if (!isNext && !isLost) return false;
    // After 20 unserved seconds any register with a worker will do, even one with customers.
    // Before that, only one that is served and has nobody waiting.
    const auto isBetter = [=](const CashierController& other) {
        return (isLost && other.HasWorker()) || (other.IsServed() && !other.HasCustomer());
    };
    CashierCustomerPoint* point = nullptr;
    auto* cashier = VelmoraController::Instance->FindCashier(isBetter, Owner(), point, getCashierInfo);
    if (!cashier) return false;
    // At the head his goods lie on the counter. They go back into the basket before he leaves, and
    // only after another register has been found, so that a failed search changes nothing.
    if (currentCashier->customersPointHolder.Head() == this) {
        currentCashier->CancelOrder();
        hands->TakeUpGoods();
    }
    LeaveQueue();
    StandInQueue(*cashier, *point);
    return true;
}

void CustomerShop::DoWithoutCashier() {
    constexpr int TooManyToThrow = 5;
    opinion.Says(WhyNoCashier());
    if (!getCashierInfo.hasCashierInScene) {
        walker->WaitForAvaibleWay(exitPoint.Get());
    } else if (ifCashierPointsFullThrowAllPointsAnGoExit && CustomerCarts().GetTotalProductCount() < TooManyToThrow) {
        ThrowAllAndLeave();
    } else {
        SetNewMoveTarget(CashierPointsFullMoveRandomShelf);
    }
}

void CustomerShop::ThrowAllAndLeave() {
    Leave();
    // Started apart from the activity, which is the walk to the exit, so that he drops things
    // while walking.
    StartSequence(hands->ThrowAllProducts());
}

CashierController* CustomerShop::GetEmptyCashier(CashierCustomerPoint*& point) {
    getCashierInfo = {};  // clears old reasons
    auto& velmoraController = *VelmoraController::Instance;
    return velmoraController.GetCashier(Owner(), point, getCashierInfo);
}

bool CustomerShop::HasEmptyCashier() {
    CashierCustomerPoint* any = nullptr;
    return GetEmptyCashier(any);
}

// Reads the reasons left by the last search for a register. With nullptr he says nothing.
const char* CustomerShop::WhyNoCashier() const {
    if (!getCashierInfo.hasCashierInScene) return "NoCashRegister";
    if (getCashierInfo.hasCustomerInAllCashierPoints) return "StoreFull";
    return getCashierInfo.showPointNotWalkableMessage ? "NoWalkablePathToCashRegister" : nullptr;
}

void CustomerShop::LeaveQueue() {
    if (currentCashier) currentCashier->Leave(*this);
}

void CustomerShop::LeaveFittingRoom() {
    if (!currentFittingRoom) return;
    currentFittingRoom->HasCustomer = false;
    currentFittingRoom = nullptr;
}

// --- errands ----------------------------------------------------------------------------------------------------

Sequence CustomerShop::MoveShelfComplete() {
    // From now on a closing shop no longer turns him away, and a blocked way makes him wait
    // instead of leaving at once.
    velmoraGoCompleted = true;
    if (CustomerCarts().IsEmpty() && !HasEmptyCashier()) co_return Leave();
    co_await SearhItemsInShelf(true);
}

Sequence CustomerShop::SearhItemsInShelf(bool playSearchAnim) {
    constexpr float Hesitates = 0.1f, LooksAgain = 0.5f;
    // He looks around once at most. If he finds nothing, the chance of it is 55%: 10% before the
    // search, and half of the other 90% after it.
    const bool looksFirst = playSearchAnim && Chance() <= Hesitates;
    if (looksFirst) co_await LookAround();
    takedItem = false;
    for (auto& wanted : BuyModelList) {
        // One item for each wish in a round. Somebody who wants three of a product comes back here
        // through UpdateMovementStatus() for the second and the third.
        if (wanted.buyCount > 0) co_await SearchItemInCurrentShelf(&wanted);
    }
    if (playSearchAnim && !takedItem && !looksFirst && Chance() <= LooksAgain) co_await LookAround();
    // A round without any wait would otherwise lead straight into the next one within the same
    // frame.
    co_await Engine::NextFrame();
    UpdateMovementStatus();
}

Sequence CustomerShop::SearchItemInCurrentShelf(CustomerBuyItemList* wanted) {
    // The shelf may have been moved or packed away while he was walking, or during an earlier step
    // of the search.
    const bool isThere =
        currentSelectedShelf && currentItemTakePoint && currentSelectedShelf->IsReachedFrom(*currentItemTakePoint);
    const Engine::Ref<ProductsInfo> item =
        isThere ? currentSelectedShelf->GetLastProduct(wanted->productData.specialId) : nullptr;
    if (!item) co_return;
    const auto* price = item->GeneralSaveData();
    if (price && price->IsExpensivePrice()) {
        opinion.FindsTooExpensive(wanted->productData);
        // Gives up all the items wanted of this product, or he would return to the same price
        // again and again.
        wanted->buyCount = 0;
        co_return;
    }
    co_await hands->TakeItemsFromShelfWithAnimation(item, currentSelectedShelf->takeItemAnimType);
    if (!item) co_return;
    lastItemTakedPoint = currentItemTakePoint;
    takedItem = true;
    --wanted->buyCount;
}

Sequence CustomerShop::LookAround() {
    constexpr float waitSeconds_SearchAnim = 4;  // length of the animation
    animator->SetBool("Search", true);
    co_await Seconds(waitSeconds_SearchAnim);
    animator->SetBool("Search", false);
}

Sequence CustomerShop::MoveRandomShelfComplete() {
    co_await Engine::RealSeconds(2);
    UpdateMovementStatus();
}

Sequence CustomerShop::GoToMannequinComplete() {
    co_await Seconds(3);
    UpdateMovementStatus();
}

Sequence CustomerShop::GoToFittingRoomComplete() {
    constexpr int Many = 10;
    constexpr float LikesAll = 0.5f, LikesAllButOne = 0.5f;
    currentFittingRoom->Close();
    co_await Seconds(1);
    if (Chance() > LikesAll) {
        // Worked out before the first item goes, so that exactly ten still count as many. With
        // that many items he leaves two in a quarter of all cases, one in another quarter and none
        // in half.
        const bool two = CustomerCarts().GetTotalProductCount() >= Many && Chance() > LikesAllButOne;
        hands->ThrowRandomProductInFittingRoom(currentFittingRoom.Get());
        if (two) hands->ThrowRandomProductInFittingRoom(currentFittingRoom.Get());
    }
    co_await Seconds(Random::Range(3.0f, 6.0f));
    if (currentFittingRoom) currentFittingRoom->Open();
    LeaveFittingRoom();
    UpdateMovementStatus();
}

/// The register moves him up, and takes his money when he is first. If it disappears, he looks for another one.
Sequence CustomerShop::GoToCasierCompleted() {
    if (TryChangeQueue()) co_return;
    // Only the first in the queue puts his goods on the counter; the others keep their baskets
    // until they have moved up.
    if (currentCashier->customersPointHolder.Head() == this) {
        currentCashier->LayGoods(CustomerCarts());
        hands->ShowBasket(false);
    }
    // Nothing is paid here: the loop keeps him waiting, counts the seconds without service and
    // looks for a better register each second. Being moved up or leaving replaces this sequence.
    while (currentCashier) {
        secondsUnserved = currentCashier->IsServed() ? 0 : secondsUnserved + 1;
        co_await Seconds(1);
        if (TryChangeQueue()) co_return;
    }
    UpdateMovementStatus();
}

void CustomerShop::TakeCartMoney() {
    Engine::Guarded(this, "payment", [this] {
        // Both totals are taken before the cart is cleared below.
        const double total = CustomerCarts().GetTotalPrice();
        const int count = CustomerCarts().GetTotalProductCount();
        Leave();
        opinion.SaysGoodbye();
        hands->ShowBasket(true);
        // The goods are sold. Left in the cart, they would be dropped when he is destroyed.
        hands->customerCart.cart.clear();
        goMannequin = false;  // or he would leave dissatisfied as well
        VelmoraReports::AddSatisFiedCustomerCount();
        VelmoraReports::AddNumberOfProductsSoldCount(count);
        PlayerDatabase::AddNewSkillPoint(8);
        PlayerDatabase::Instance()->Change(total, MoneyPurpose::Sales, false);
    });
}

/// If the player would see him vanish, he first walks on to the end of the street.
Sequence CustomerShop::GoHome() {
    if (custoemerSpawnerShop && ExtensionMethods::IsSeenAt(Owner().Position())) {
        auto& end = custoemerSpawnerShop->EndOfStreet(*exitPoint);
        // Once the end of the street is his exit he vanishes there even if he is seen, or he would
        // be sent to the same place for ever.
        if (exitPoint != &end && VelmoraController::Instance->PointWalkable(Owner(), end)) {
            exitPoint = end;
            co_return Leave();
        }
    }
    Destroy();
    co_return;
}

// --- saving -----------------------------------------------------------------------------------------------------

Engine::ValueList CustomerShop::SaveMembers() {
    auto state = std::make_shared<CustomerMemory>();
    const auto& exits = VelmoraController::Instance->customerShopSpawner->spawnPoints;
    // An exit that isn't in the list gets the index after the last one, which the remainder in
    // Resume() turns into the first: with four exits, 4 becomes 0.
    state->exit = static_cast<int>(std::ranges::find(exits, exitPoint) - exits.begin());
    // Each product is repeated as often as it is still wanted, and AddWish() adds the copies up
    // again. Wishes that are fulfilled or given up leave no trace.
    for (const auto& [product, count] : BuyModelList)
        state->wishes.insert(state->wishes.end(), count, product.specialId);
    state->isLeaving = walkStatus == GoingToTheExit;
    state->velmoraGoCompleted = velmoraGoCompleted;
    state->goFittingRoom = goFittingRoom;
    state->goMannequin = goMannequin;
    state->throwRandomProduct = throwRandomProduct;
    if (const auto* point = currentCashier ? currentCashier->customersPointHolder.PointOf(*this) : nullptr) {
        state->cashierID = currentCashier->CashierID();
        state->place = point->index;
    }
    return {std::static_pointer_cast<Engine::Record>(state)};
}

// Only kept here; Resume() acts on it once the rest of the game is there.
void CustomerShop::LoadMembers(const Engine::ValueList& members) { memory = members.at(0).AsRecord<CustomerMemory>(); }

void CustomerShop::Resume(Trekmont::LoadStep step) {
    if (!memory) return;
    // Reads the memory without using it up, as the later step for people still needs it.
    if (step == Trekmont::LoadStep::Goods) ReturnToQueue();  // before others take their places
    if (step != Trekmont::LoadStep::People) return;
    const auto state = std::exchange(memory, nullptr);
    custoemerSpawnerShop = VelmoraController::Instance->customerShopSpawner;
    custoemerSpawnerShop->Welcome(*this);
    const auto& exits = custoemerSpawnerShop->spawnPoints;
    exitPoint = exits.at(static_cast<std::size_t>(state->exit) % exits.size());
    opinion = CustomerOpinion(customerSpechBubble);
    const auto& catalogue = *ContainerManager::Instance->baseProductsScriptableObjects;
    for (const auto& wish : state->wishes)
        if (const auto* product = catalogue.GetProductDataBySpecialId(wish)) AddWish(*product);
    velmoraGoCompleted = state->velmoraGoCompleted;
    goFittingRoom = state->goFittingRoom;
    goMannequin = state->goMannequin;
    throwRandomProduct = state->throwRandomProduct;

    // The order matters. A customer who was leaving with goods drops them, one who had seen
    // nothing starts again, and one who got his place back walks to it. If he can reach neither a
    // register nor the exit, he waits for a way out; in all other cases he decides afresh.
    if (state->isLeaving) CustomerCarts().IsEmpty() ? Leave() : ThrowAllAndLeave();
    else if (!velmoraGoCompleted) GoToFirstShelf();
    else if (currentCashier) SetNewMoveTarget(MovingToCashier);
    else if (!HasEmptyCashier() && !VelmoraController::Instance->PointWalkable(Owner(), *exitPoint)) GiveUpWay();
    else UpdateMovementStatus();
}

void CustomerShop::ReturnToQueue() {
    for (const auto& cashier : VelmoraController::Instance->cashierList) {
        if (!cashier || cashier->CashierID() != memory->cashierID) continue;
        for (auto& point : cashier->customersPointHolder.customerPoints) {
            // If his old place is blocked or taken he stays without a queue, and Resume() lets him
            // choose again.
            if (point.index != memory->place || !point.pointWalkable || point.HasCustomer()) continue;
            currentCashier = cashier;
            return cashier->Join(*this, point);
        }
    }
}

}  // namespace Velmora::Game
