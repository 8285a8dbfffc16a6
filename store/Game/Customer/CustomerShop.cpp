#include "store/Game/Customer/CustomerShop.h"

#include <utility>

#include "engine/animation/AnimationClip.h"
#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/navigation/NavAgent.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/text/Localisation.h"
#include "framework/World/WorldManager.h"
#include "legacy/Utility/ExtensionMethods.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"

namespace Velmora::Game {

using Engine::Random;
using Engine::Sequence;
using Engine::Vec3;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;
using enum CustomerWalkStatus;

void CustomerShop::OnWake() {
    agent = Owner().Get<Engine::NavAgent>();
    animator = Owner().Get<Engine::Animator>();
    agent->updatePosition = agent->updateRotation = false;  // he goes where his feet carry him
    if (animator->model) {
        const auto walk = animator->model->clips.find("Walk");
        if (walk != animator->model->clips.end() && walk->second->speed > 0) clipPace = walk->second->speed;
    }
    animator->OnMoved.Add(this, &CustomerShop::FollowFeet);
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
    target = currentItemTakePoint;
    SetNewMoveTarget(GoToShelf);
}

void CustomerShop::Destroy() {
    ThrowAllProductsWithNoTime();  // whatever he hadn't got rid of yet
    if (custoemerSpawnerShop) custoemerSpawnerShop->Forget(*this);
    OnMoveComplete = nullptr;
    Owner().Destroy();
}

// --- walking ----------------------------------------------------------------------------------------------------

void CustomerShop::SetNewMoveTarget(CustomerWalkStatus status) {
    StopSequence(activity);
    OnMoveComplete = nullptr;
    lastItemTakedPoint = nullptr;  // out of reach from now on
    Walk(false);
    if (status != MovingToCashier && status != MoveNextCashierPoint) LeaveQueue();
    if (status != GoingToFittingRoom) LeaveFittingRoom();

    switch (status) {
        case None: target = nullptr; break;
        case GoingToTheExit:
            target = exitPoint;
            OnMoveComplete = &CustomerShop::Destroy;
            break;
        case GoToShelf: OnMoveComplete = &CustomerShop::MoveShelfComplete; break;
        case MoveNextCashierPoint:
            if (!MoveUpInQueue()) return SetNewMoveTarget(CashierPointsFullMoveRandomShelf);
            [[fallthrough]];
        case MovingToCashier: OnMoveComplete = &CustomerShop::GoToCasierCompleted; break;
        case CashierPointsFullMoveRandomShelf:
            currentSelectedShelf = VelmoraController::Instance->GetShelfRandom(Owner(), currentItemTakePoint);
            target = currentItemTakePoint;
            OnMoveComplete = &CustomerShop::MoveRandomShelfComplete;
            break;
        case GoingToFittingRoom:
            if (!customerCart.HasItemFor(gender)) {
                LeaveFittingRoom();
                return UpdateMovementStatus();
            }
            target = currentFittingRoom ? &currentFittingRoom->Owner() : nullptr;
            OnMoveComplete = &CustomerShop::GoToFittingRoomComplete;
            break;
        case GoingToMannequin:
            target = currentItemTakePoint;
            OnMoveComplete = &CustomerShop::GoToMannequinComplete;
            break;
    }
    walkStatus = status;
    Walk(true);
}

void CustomerShop::Walk(bool value) {
    walking = value;
    animator->SetBool("Walk", value);
    if (!value) agent->Stop();
}

void CustomerShop::OnFrame() {
    if (!walking) return;
    if (target && IsTurnedAwayAtTheDoor()) return Leave();
    if (!HasWayToTarget()) {
        const bool gaveUp = walkStatus == GoingToTheExit;
        if (target && !velmoraGoCompleted && !gaveUp) return Leave();
        return Do(WaitForWay());
    }
    agent->SetDestination(target->Position());
    Turn();
    if (!HasArrived()) return;
    Walk(false);
    target = nullptr;
    if (const auto arrived = std::exchange(OnMoveComplete, nullptr)) (this->*arrived)();
}

bool CustomerShop::HasWayToTarget() { return target && ExtensionMethods::NavmeshPathCompleted(Owner(), *target, path); }

bool CustomerShop::HasArrived() const {
    constexpr float Near = 0.4f;  // squared
    const Vec3 way = target->Position() - Owner().Position();
    return !agent->HasPath() && glm::dot(way, way) <= Near;
}

bool CustomerShop::IsTurnedAwayAtTheDoor() const {
    if (velmoraGoCompleted || walkStatus != GoToShelf) return false;
    return VelmoraController::Instance->marketOpenStatus == MarketOpenStatus::Close ||
           WorldManager::Instance->CurrentDayStatus() == DayStatus::DayEnd;
}

/// Towards the next corner, or past whoever is in the way.
void CustomerShop::Turn() {
    const Vec3 velocity = agent->Velocity();
    animator->SetFloat("Pace", glm::length(velocity) / clipPace);
    Vec3 way = velocity == Vec3(0) ? agent->SteeringTarget() - Owner().Position() : velocity;
    way.y = 0;
    if (Engine::Normalized(way) == Vec3(0)) return;
    Owner().SetRotation(Engine::Slerp(Owner().Rotation(), Engine::LookRotation(way), Engine::Time::Delta() * 10));
}

void CustomerShop::FollowFeet() {
    if (!walking) return;
    // As far as the clip steps, but where the agent wants to go: turning takes a moment, and others are in the way.
    const float stride = glm::length(animator->RootStep());
    const Vec3 place = Owner().Position() + Engine::Normalized(agent->Velocity()) * stride;
    agent->SetNextPosition({place.x, agent->NextPosition().y, place.z});
    Owner().SetPosition(agent->NextPosition());  // which stays out of the furniture
}

void CustomerShop::Do(Sequence next) {
    StopSequence(activity);
    activity = StartSequence(std::move(next));
}

Sequence CustomerShop::WaitForWay() {
    Walk(false);
    do {
        co_await Engine::Seconds(2);
        co_await StepOut();
    } while (target && !HasWayToTarget());
    UpdateMovementStatus();
}

Sequence CustomerShop::StepOut() {
    constexpr float Far = 5;
    if (Engine::Navigation::Nearest(Owner().Position(), 0.1f)) co_return;
    const auto free = Engine::Navigation::Nearest(Owner().Position(), Far);
    if (!free) co_return;
    while (Owner().Position() != *free) {
        Owner().SetPosition(Engine::MoveTowards(Owner().Position(), *free, clipPace * Engine::Time::Delta()));
        co_await Engine::NextFrame();
    }
    agent->Warp(*free);
}

// --- deciding ---------------------------------------------------------------------------------------------------

void CustomerShop::UpdateMovementStatus() {
    if (customerCart.IsEmpty() && !HasEmptyCashier()) {
        SayEntry(WhyNoCashier());
        return Leave();
    }
    if (TryGoToMannequin() || TryGoToShelf()) return;
    if (customerCart.IsEmpty()) return Leave();
    if (!TryGoToFittingRoom()) GoToCashierOrWander();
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
    target = currentItemTakePoint;
    SetNewMoveTarget(GoToShelf);
    if (throwRandomProduct && TryThrowRandomProuct()) throwRandomProduct = false;
    return true;
}

bool CustomerShop::TryGoToFittingRoom() {
    if (!goFittingRoom) return false;
    if (auto* room = VelmoraController::Instance->GetFittingRoom(Owner(), getFittingRoomInfo)) {
        goFittingRoom = false;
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

void CustomerShop::GoToCashierOrWander() {
    LeaveQueue();
    CashierCustomerPoint* point = nullptr;
    currentCashier = GetEmptyCashier(point);
    if (currentCashier) {
        TakeQueuePoint(*point);
        return SetNewMoveTarget(MovingToCashier);
    }
    SayEntry(WhyNoCashier());
    constexpr int TooManyToThrow = 5;
    if (!getCashierInfo.hasCashierInScene) {
        target = exitPoint;
        Do(WaitForWay());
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

bool CustomerShop::FreeQueuePoints() {
    if (!currentCashier) return false;
    bool held = false;
    for (auto& point : currentCashier->customersPointHolder.customerPoints) {
        if (point.customer != this) continue;
        point.hasCustomer = false;
        point.customer = nullptr;
        held = true;
    }
    return held;
}

void CustomerShop::LeaveQueue() {
    if (FreeQueuePoints() && !currentCashier->HasCustomerInPoints()) currentCashier->SetHasCustomer(false);
}

void CustomerShop::TakeQueuePoint(CashierCustomerPoint& point) {
    point.hasCustomer = true;
    point.customer = this;
    target = point.pointTransform;
    currentCashier->SetHasCustomer(true);
}

bool CustomerShop::MoveUpInQueue() {
    FreeQueuePoints();
    auto* point = currentCashier ? currentCashier->customersPointHolder.GetEmptyPoint() : nullptr;
    if (point) TakeQueuePoint(*point);
    return point;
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
