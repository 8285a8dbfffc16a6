#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/Sequence.h"
#include "store/Game/Customer/CustomerBuyItemList.h"
#include "store/Game/Customer/CustomerCartHolder.h"
#include "store/Game/Customer/CustomerGetCashierPointInfo.h"
#include "store/Game/Customer/CustomerGetFittingRoomInfo.h"
#include "store/Game/Customer/CustomerWalkStatus.h"

namespace Engine {
class Animator;
}
namespace Trekmont {
class Walker;
}
namespace Velmora::UI {
class CustomerSpeechBubble;
}

namespace Velmora::Game {

class CashierController;
class CustomerSpawnerShop;
class FittingRoom;
class MetalBasket;
class PlaceableInteractInfo;
struct CashierCustomerPoint;

/// One shopper. He comes with a list, looks for what is on it, may try clothes on, queues, pays and leaves where he
/// came from. After everything he does he decides anew what to do next, so the shop may change around him at any time.
class CustomerShop : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> handPoint;
    Engine::Ref<MetalBasket> metalBasket;
    Engine::Ref<UI::CustomerSpeechBubble> customerSpechBubble;
    PersonType gender = PersonType::Man;
    /// Drops one product on the way, once.
    bool throwRandomProduct = false;
    // Who has no patience leaves everything on the floor and goes.
    bool ifCashierPointsFullThrowAllPointsAnGoExit = false;
    bool ifFittingRoomPointsFullThrowAllPointsAnGoExit = false;

    /// What he came for.
    std::vector<CustomerBuyItemList> BuyModelList;

    const CustomerCartHolder& CustomerCarts() const { return customerCart; }
    CustomerWalkStatus WalkStatus() const { return walkStatus; }
    bool IsWalking() const;
    const Engine::SceneObject* Target() const;
    Engine::SceneObject* ExitPoint() const { return exitPoint.Get(); }

    /// The first thing after the shopping list is written.
    void Setup(Engine::SceneObject* exitPoint, CustomerSpawnerShop* spawner);
    /// Sends him off. The register calls it, too, to move the queue up.
    void SetNewMoveTarget(CustomerWalkStatus status);
    void UpdateMovementStatus();
    /// Pays and leaves. The register has freed his place before, and removes the goods on its counter afterwards.
    void TakeCartMoney();
    /// The shop is closed for the night: all that he has falls to the floor.
    void ThrowAllProductsWithNoTime();
    void Destroy();

    void OnWake() override;
    void OnFrame() override;
    void OnDestroy() override;

private:
    // --- on the way ---------------------------------------------------------------------------------------------
    Engine::SceneObject* PlaceFor(CustomerWalkStatus status);
    void Arrive();
    void GiveUpWay();
    bool IsTurnedAwayAtTheDoor() const;
    /// Begins something that takes time, and ends what he was doing.
    void Do(Engine::Sequence activity);

    // --- deciding -----------------------------------------------------------------------------------------------
    bool TryGoToMannequin();
    bool TryGoToShelf();
    /// Also true when he gives up because all rooms are taken.
    bool TryGoToFittingRoom();
    bool TryGoToCashier();
    void DoWithoutCashier();
    /// With the place in its queue that is free for him.
    CashierController* GetEmptyCashier(CashierCustomerPoint*& point);
    bool HasEmptyCashier();
    void LeaveQueue();
    void LeaveFittingRoom();
    void Leave() { SetNewMoveTarget(CustomerWalkStatus::GoingToTheExit); }
    void Say(const std::string& message) const;
    void SayEntry(const char* entry) const;
    const char* WhyNoCashier() const;

    // --- at a place ---------------------------------------------------------------------------------------------
    void MoveShelfComplete();
    void MoveRandomShelfComplete();
    void GoToMannequinComplete();
    void GoToFittingRoomComplete();
    void GoToCasierCompleted();
    bool TrySearchModelInShelfAndMove();
    Engine::Sequence SearhItemsInShelf(bool playSearchAnim);
    Engine::Sequence SearchItemInCurrentShelf(CustomerBuyItemList* wanted);
    Engine::Sequence TakeItemsFromShelfWithAnimation(CustomerBuyItemList* wanted);
    Engine::Sequence LookAround();
    Engine::Sequence LookBriefly();
    Engine::Sequence LookAtMannequin();
    Engine::Sequence TryOn();
    Engine::Sequence Queue();
    /// Too dear for him: see ProductSaveData::IsExpensivePrice.
    void Refuse(CustomerBuyItemList& wanted);
    void MissProduct(CustomerBuyItemList& wanted);
    /// Disappointment costs the player once a customer, and only so often a day.
    bool TakesBlame(bool& alreadyTaken) const;
    void HearClip(const std::string& event);
    void HandAnimationTakeModel();
    void HandAnimationRemoveItemFromHand();

    // --- goods --------------------------------------------------------------------------------------------------
    void ShowBasket(bool value);
    void UnloadCart();
    bool TryThrowRandomProuct();
    void ThrowRandomProductInFittingRoom();
    Engine::Sequence ThrowAllProducts();
    void ThrowProuct(ProductsInfo& product);
    void LetGo(ProductsInfo& product);

    Engine::Ref<Trekmont::Walker> walker;
    Engine::Ref<Engine::Animator> animator;

    CustomerWalkStatus walkStatus = CustomerWalkStatus::None;
    Engine::Ref<Engine::SceneObject> exitPoint;
    Engine::SequenceHandle activity;

    Engine::Ref<PlaceableInteractInfo> currentSelectedShelf;  // also a mannequin's slot
    Engine::Ref<Engine::SceneObject> currentItemTakePoint;    // where he stands for it
    Engine::Ref<Engine::SceneObject> lastItemTakedPoint;
    Engine::Ref<FittingRoom> currentFittingRoom;  // kept free for him
    Engine::Ref<CashierController> currentCashier;

    CustomerCartHolder customerCart;
    Engine::Ref<ProductsInfo> inHandModel;
    CustomerGetFittingRoomInfo getFittingRoomInfo;
    CustomerGetCashierPointInfo getCashierInfo;
    Engine::Ref<CustomerSpawnerShop> custoemerSpawnerShop;

    bool goFittingRoom = false;
    bool goMannequin = false;
    bool velmoraGoCompleted = false;  // has been at a shelf
    bool takedItem = false;           // at this shelf
    bool takedItemFromShelf = false;  // the hand has closed
    bool addedExpensiveXP = false;
    bool addedNoFoundProductXP = false;
    std::string notFoundProductMessage;
    std::string productExpensiveMessage;
};

}  // namespace Velmora::Game
