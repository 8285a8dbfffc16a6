#include "store/Game/Customer/CustomerShop.h"

#include <utility>

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "framework/Movement/Walker.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"

namespace Velmora::Game {

using Engine::Random;
using Engine::Sequence;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;
using enum CustomerWalkStatus;

void CustomerShop::OnWake() {
    walker = Owner().Get<Trekmont::Walker>();
    animator = Owner().Get<Engine::Animator>();
    walker->OnArrived.Add(this, &CustomerShop::Arrive);
    walker->OnCutOff.Add(this, &CustomerShop::GiveUpWay);
    walker->OnWayFree.Add(this, &CustomerShop::UpdateMovementStatus);
    animator->OnClipEvent.Add(this, &CustomerShop::HearClip);
}

void CustomerShop::OnDestroy() {
    LeaveQueue();
    LeaveFittingRoom();
}

void CustomerShop::Setup(Engine::SceneObject* exit, CustomerSpawnerShop* spawner) {
    custoemerSpawnerShop = spawner;
    exitPoint = exit;
    addedExpensiveXP = addedNoFoundProductXP = velmoraGoCompleted = false;
    ShowBasket(false);
    goFittingRoom = Random::Range(0.0f, 1.0f) <= 0.5f;
    goMannequin = Random::Range(0.0f, 1.0f) <= 0.25f;
    currentSelectedShelf = VelmoraController::Instance->GetShelfRandom(Owner(), currentItemTakePoint);
    if (!currentSelectedShelf) return Leave();
    SetNewMoveTarget(GoToShelf);
}

void CustomerShop::Destroy() {
    ThrowAllProductsWithNoTime();  // whatever he hadn't got rid of yet
    if (custoemerSpawnerShop) custoemerSpawnerShop->Forget(*this);
    Owner().Destroy();
}

// --- on the way -------------------------------------------------------------------------------------------------

bool CustomerShop::IsWalking() const { return walker->IsWalking(); }
const Engine::SceneObject* CustomerShop::Target() const { return walker->Target(); }

void CustomerShop::SetNewMoveTarget(CustomerWalkStatus status) {
    StopSequence(activity);
    lastItemTakedPoint = nullptr;  // out of reach from now on
    if (status != MovingToCashier && status != MoveNextCashierPoint) LeaveQueue();
    if (status != GoingToFittingRoom) LeaveFittingRoom();
    walkStatus = status;
    walker->GoTo(PlaceFor(status));
}

Engine::SceneObject* CustomerShop::PlaceFor(CustomerWalkStatus status) {
    switch (status) {
        case None: return nullptr;
        case GoingToTheExit: return exitPoint.Get();
        case GoToShelf:
        case GoingToMannequin: return currentItemTakePoint.Get();
        case CashierPointsFullMoveRandomShelf:
            currentSelectedShelf = VelmoraController::Instance->GetShelfRandom(Owner(), currentItemTakePoint);
            return currentItemTakePoint.Get();
        case GoingToFittingRoom: return &currentFittingRoom->Owner();
        case MovingToCashier:
        case MoveNextCashierPoint: return currentCashier->customersPointHolder.PointOf(*this)->pointTransform.Get();
    }
    return nullptr;
}

void CustomerShop::Arrive() {
    switch (std::exchange(walkStatus, None)) {
        case None: return;
        case GoingToTheExit: return Destroy();
        case GoToShelf: return MoveShelfComplete();
        case GoingToMannequin: return GoToMannequinComplete();
        case CashierPointsFullMoveRandomShelf: return MoveRandomShelfComplete();
        case GoingToFittingRoom: return GoToFittingRoomComplete();
        case MovingToCashier:
        case MoveNextCashierPoint: return GoToCasierCompleted();
    }
}

void CustomerShop::OnFrame() {
    if (IsTurnedAwayAtTheDoor()) Leave();
}

bool CustomerShop::IsTurnedAwayAtTheDoor() const {
    if (velmoraGoCompleted || walkStatus != GoToShelf) return false;
    return VelmoraController::Instance->marketOpenStatus == MarketOpenStatus::Close ||
           WorldManager::Instance->CurrentDayStatus() == DayStatus::DayEnd;
}

/// Who hasn't seen anything yet doesn't wait at a blocked door.
void CustomerShop::GiveUpWay() {
    if (!velmoraGoCompleted && walkStatus != GoingToTheExit) Leave();
}

void CustomerShop::Do(Sequence next) {
    StopSequence(activity);
    activity = StartSequence(std::move(next));
}

// --- deciding ---------------------------------------------------------------------------------------------------

void CustomerShop::UpdateMovementStatus() {
    if (customerCart.IsEmpty() && !HasEmptyCashier()) {
        SayEntry(WhyNoCashier());
        return Leave();
    }
    if (TryGoToMannequin() || TryGoToShelf()) return;
    if (customerCart.IsEmpty()) return Leave();
    if (!TryGoToFittingRoom() && !TryGoToCashier()) DoWithoutCashier();
}

bool CustomerShop::TryGoToMannequin() {
    if (!goMannequin || Random::Range(0.0f, 1.0f) <= 0.4f) return false;
    auto* mannequin = VelmoraController::Instance->GetRandomMannequin(Owner(), currentItemTakePoint);
    if (!mannequin) return false;
    goMannequin = false;
    currentSelectedShelf = mannequin;
    SetNewMoveTarget(GoingToMannequin);
    return true;
}

bool CustomerShop::TryGoToShelf() {
    if (!TrySearchModelInShelfAndMove()) return false;
    if (lastItemTakedPoint && lastItemTakedPoint == currentItemTakePoint) {
        Do(SearhItemsInShelf(true));
        return true;
    }
    SetNewMoveTarget(GoToShelf);
    if (throwRandomProduct && TryThrowRandomProuct()) throwRandomProduct = false;
    return true;
}

bool CustomerShop::TryGoToFittingRoom() {
    if (!goFittingRoom) return false;
    if (auto* room = VelmoraController::Instance->GetFittingRoom(Owner(), getFittingRoomInfo)) {
        goFittingRoom = false;
        if (!customerCart.HasItemFor(gender)) return false;
        room->HasCustomer = true;
        currentFittingRoom = room;
        SetNewMoveTarget(GoingToFittingRoom);
        return true;
    }
    const bool impatient = ifFittingRoomPointsFullThrowAllPointsAnGoExit;
    if (!getFittingRoomInfo.hasFittingRoomInScene) {
        SayEntry(impatient ? "NoDressingRoom_GoExit" : "NoDressingRoom");
    } else if (getFittingRoomInfo.hasCustomerInAllFittingRooms) {
        SayEntry(impatient ? "TheDressingRoomsAreFull_GoExit" : "TheDressingRoomsArefull");
    } else {
        return false;
    }
    if (!impatient) return false;
    Leave();
    StartSequence(ThrowAllProducts());
    return true;
}

bool CustomerShop::TryGoToCashier() {
    LeaveQueue();
    CashierCustomerPoint* point = nullptr;
    currentCashier = GetEmptyCashier(point);
    if (!currentCashier) return false;
    currentCashier->Join(*this, *point);
    SetNewMoveTarget(MovingToCashier);
    return true;
}

void CustomerShop::DoWithoutCashier() {
    SayEntry(WhyNoCashier());
    constexpr int TooManyToThrow = 5;
    if (!getCashierInfo.hasCashierInScene) {
        walker->WaitForWay(exitPoint.Get());
    } else if (ifCashierPointsFullThrowAllPointsAnGoExit && customerCart.GetTotalProductCount() < TooManyToThrow) {
        Leave();
        StartSequence(ThrowAllProducts());
    } else {
        SetNewMoveTarget(CashierPointsFullMoveRandomShelf);
    }
}

bool CustomerShop::HasEmptyCashier() {
    CashierCustomerPoint* any = nullptr;
    return GetEmptyCashier(any);
}

CashierController* CustomerShop::GetEmptyCashier(CashierCustomerPoint*& point) {
    auto& store = *VelmoraController::Instance;
    if (store.cashierList.empty()) getCashierInfo = {};  // the last one may have been packed away
    return store.GetCashier(Owner(), point, getCashierInfo);
}

void CustomerShop::LeaveQueue() {
    if (currentCashier) currentCashier->Leave(*this);
}

void CustomerShop::LeaveFittingRoom() {
    if (!currentFittingRoom) return;
    currentFittingRoom->HasCustomer = false;
    currentFittingRoom = nullptr;
}

const char* CustomerShop::WhyNoCashier() const {
    if (!getCashierInfo.hasCashierInScene) return "NoCashRegister";
    if (getCashierInfo.hasCustomerInAllCashierPoints) return "StoreFull";
    return getCashierInfo.showPointNotWalkableMessage ? "NoWalkablePathToCashRegister" : nullptr;
}

void CustomerShop::SayEntry(const char* entry) const {
    if (entry) Say(Engine::Localisation::Text("CustomerMessages", entry));
}

void CustomerShop::Say(const std::string& message) const {
    if (customerSpechBubble) customerSpechBubble->ShowMessage(message);
}

}  // namespace Velmora::Game
