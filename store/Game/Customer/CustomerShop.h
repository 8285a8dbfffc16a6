#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Sequence.h"
#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Customer/CustomerBuyItemList.h"
#include "store/Game/Customer/CustomerGetCashierPointInfo.h"
#include "store/Game/Customer/CustomerGetFittingRoomInfo.h"
#include "store/Game/Customer/CustomerHands.h"
#include "store/Game/Customer/CustomerOpinion.h"
#include "store/Game/Customer/CustomerWalkStatus.h"

namespace Engine {
class Animator;
}
namespace Trekmont {
class Walker;
}

namespace Velmora::Game {

class CashierController;
class CustomerMemory;
class CustomerSpawnerShop;
class FittingRoom;
class PlaceableInteractInfo;
struct CashierCustomerPoint;

/// One shopper. He comes with a list, looks for what is on it, may try clothes on, queues, pays and leaves the way he
/// came. After each step he decides anew what to do next. So the shop may change around him at any time, and a saved
/// game only has to store who he is and what he has.
class CustomerShop : public Engine::Component, public Trekmont::ISaveableComponent, public Trekmont::IResumable {
public:
    Engine::Ref<UI::CustomerSpeechBubble> customerSpechBubble;
    PersonType gender = PersonType::Man;
    /// Drops one product along the way.
    bool throwRandomProduct = false;
    // Impatient customers drop everything on the floor and leave.
    bool ifCashierPointsFullThrowAllPointsAnGoExit = false;
    bool ifFittingRoomPointsFullThrowAllPointsAnGoExit = false;

    /// His shopping list.
    std::vector<CustomerBuyItemList> BuyModelList;

    CustomerHands& Hands() const { return *hands; }
    const CustomerCartHolder& CustomerCarts() const { return hands->customerCart; }
    CustomerWalkStatus WalkStatus() const { return walkStatus; }
    bool IsWalking() const;
    const Engine::SceneObject* Target() const;
    Engine::SceneObject* ExitPoint() const { return exitPoint.Get(); }

    /// Adds one item to the list.
    void AddWish(const Data::Products::ProductData& product);
    /// Call it once the shopping list is written.
    void Setup(Engine::SceneObject* exitPoint, CustomerSpawnerShop* spawner);
    /// Sends him somewhere. The register also calls it to move the queue up.
    void SetNewMoveTarget(CustomerWalkStatus status);
    void UpdateMovementStatus();
    /// Pays and leaves. The register frees his place before that, and removes the products on its counter afterwards.
    void TakeCartMoney();
    /// The shop closes for the night: everything he has falls to the floor.
    void ThrowAllProductsWithNoTime();
    void Destroy();

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void Resume(Trekmont::LoadStep step) override;
    void OnWake() override;
    void OnFrame() override;
    void OnDestroy() override;

private:
    /// What he does at a place. It ends with the next decision.
    using Errand = Engine::Sequence (CustomerShop::*)();

    // --- on the way ---------------------------------------------------------------------------------------------
    void Go(const Engine::SceneObject* place, Errand OnMoveComplete);
    Engine::Sequence GoAndDo(Engine::Ref<const Engine::SceneObject> place, Errand OnMoveComplete);
    Engine::Sequence MoveUp(bool isOnTheWay);
    /// Starts something that takes time, and stops what he was doing.
    void Do(Engine::Sequence activity);
    void Leave() { SetNewMoveTarget(CustomerWalkStatus::GoingToTheExit); }
    void GiveUpWay();
    bool IsTurnedAwayAtTheDoor() const;

    // --- what next ----------------------------------------------------------------------------------------------
    void GoToFirstShelf();
    bool TryGoToMannequin();
    bool TryGoToShelf();
    void WaitForPlace();
    bool TrySearchModelInShelfAndMove();
    /// Also true if he leaves because all rooms are taken.
    bool TryGoToFittingRoom();
    bool TryGoToCashier();
    bool TryChangeQueue();
    void DoWithoutCashier();
    void ThrowAllAndLeave();
    /// Sets `point` to his place in its queue.
    CashierController* GetEmptyCashier(CashierCustomerPoint*& point);
    bool HasEmptyCashier();
    const char* WhyNoCashier() const;
    void StandInQueue(CashierController& cashier, CashierCustomerPoint& point);
    void LeaveQueue();
    void LeaveFittingRoom();
    void ReturnToQueue();

    // --- errands ------------------------------------------------------------------------------------------------
    Engine::Sequence MoveShelfComplete();
    Engine::Sequence SearhItemsInShelf(bool playSearchAnim);
    Engine::Sequence SearchItemInCurrentShelf(CustomerBuyItemList* wanted);
    Engine::Sequence LookAround();
    Engine::Sequence MoveRandomShelfComplete();
    Engine::Sequence GoToMannequinComplete();
    Engine::Sequence GoToFittingRoomComplete();
    Engine::Sequence GoToCasierCompleted();
    Engine::Sequence GoHome();

    Engine::Ref<Trekmont::Walker> walker;
    Engine::Ref<CustomerHands> hands;
    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<CustomerSpawnerShop> custoemerSpawnerShop;
    CustomerOpinion opinion;

    CustomerWalkStatus walkStatus = CustomerWalkStatus::None;
    Engine::SequenceHandle activity;
    Engine::Ref<Engine::SceneObject> exitPoint;
    Engine::Ref<PlaceableInteractInfo> currentSelectedShelf;  // may be a mannequin's slot
    Engine::Ref<Engine::SceneObject> currentItemTakePoint;    // where he stands to reach it
    Engine::Ref<Engine::SceneObject> lastItemTakedPoint;
    Engine::Ref<FittingRoom> currentFittingRoom;  // reserved for him
    Engine::Ref<CashierController> currentCashier;
    CustomerGetFittingRoomInfo getFittingRoomInfo;
    CustomerGetCashierPointInfo getCashierInfo;

    int secondsUnserved = 0;  // in this queue
    bool goFittingRoom = false;
    bool goMannequin = false;
    bool velmoraGoCompleted = false;               // has been at a shelf
    bool takedItem = false;                        // at this shelf
    std::shared_ptr<const CustomerMemory> memory;  // from a saved game, until he resumes
};

}  // namespace Velmora::Game
