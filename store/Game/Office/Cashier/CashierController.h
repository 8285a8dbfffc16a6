#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Office/Cashier/CashierCustomerPointsHolder.h"

namespace Velmora::Data {
struct WorkerData;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game {

class CashierInteract;
class CustomerCartHolder;
class MetalBasket;
class Placeable;
class ProductsInfo;

/// A register with its queue. The customer at the head lays his goods on the counter; the player or a hired cashier
/// scans them into the bag and takes the money.
class CashierController : public Engine::Component, public Trekmont::ISaveableComponent, public Trekmont::IResumable {
public:
    Engine::Ref<Engine::SceneObject> playerPoint;  // where the player sits
    Engine::Ref<Engine::SceneObject> workerPoint;  // where a hired cashier sits; a child of the register
    Engine::Ref<MetalBasket> metalBasket;
    Engine::Ref<Engine::SceneObject> shoppingBagParent;  // shown while goods lie on the counter
    Engine::Ref<Engine::SceneObject> shoppingBagProductEnterPoint;
    Engine::Ref<Engine::SceneObject> customerStopPointsParent;
    CashierCustomerPointsHolder customersPointHolder;
    Engine::Ref<Engine::SceneObject> itemDropStartPoint;  // the goods on the counter are below it
    bool HasPlayer = false;                               // the player sits here

    /// With the price at the time the customer took it.
    Engine::Event<const Data::Products::ProductData&, double> OnModelScanned;
    Engine::Event<> OnCustomerExit;
    /// A customer has laid his goods on the counter.
    Engine::Event<> OnItemAdded;

    /// For recipes: builds the queue from the children of `customerStopPointsParent`.
    void SetupPoints();

    /// He takes that place in the queue, and gives up his old one.
    void Join(CustomerShop& customer, CashierCustomerPoint& point);
    /// The customers behind him move up.
    void Leave(const CustomerShop& customer);
    /// Where he queues; none when he doesn't.
    const Engine::SceneObject* PlaceOf(const CustomerShop& customer);
    /// The customer who was first before has stepped out of the queue.
    bool IsHeadClear() const;
    /// A customer is in the queue, or on the way there.
    bool HasCustomer() const { return customersPointHolder.HasCustomer(); }
    /// Behind the one at the head.
    bool HasCustomerInPoints() const { return customersPointHolder.HasCustomer(1); }

    /// The customer at the head unloads his cart: in a pile, and in a second one behind it if the first gets too high.
    void LayGoods(const CustomerCartHolder& cart);
    void ItemsAddedCashier();
    /// An order lies on the counter.
    bool HasItemInCashier() const { return !CounterProducts().empty(); }
    /// How many are still to be scanned.
    int ItemCountInCasiher() const;
    /// The topmost one; none if all are scanned.
    ProductsInfo* NextToScan() const;
    /// All that lies on the counter, scanned or not.
    std::vector<ProductsInfo*> CounterProducts() const;
    /// Puts a product from the counter into the bag and onto the bill.
    void Scan(ProductsInfo& product);
    void MoveProductToShoppingBagPoint(ProductsInfo& product);
    virtual void TakeMoneyFromCustomer();

    /// The customer at the head takes his goods back.
    void CancelOrder();

    void PlayerEnterCashier();

    bool IsServed() const { return HasPlayer || hasWorker; }
    /// A hired cashier sits here.
    bool HasWorker() const { return hasWorker; }
    void SetHasWorker(bool value);
    const Data::WorkerData* HiredWorker() const;
    void SpawnCashierAiOnBuy(const Data::WorkerData& workerData, bool isTodayFree = false);
    void DismissalWorker();

    /// -1 until it is first placed in the shop.
    int CashierID() const { return cashierID; }
    void SetCashierID(int value) { cashierID = value; }

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void Resume(Trekmont::LoadStep step) override;
    void OnWake() override;
    void OnEnable() override;

private:
    void MoveUp();
    /// After a load, everything is in the cart: puts scanned products back into the bag, and the others back in their
    /// places.
    void ContinueOrder();
    /// That a customer is at the register, and perhaps somebody who serves him.
    void TellTutorial() const;
    /// Call it when the queue or the order has changed: an occupied register can't be moved.
    void UpdateOffers() const;
    void SpawnCashierAI();
    /// Adds the cashier's wage, once a day.
    void AddDailySalaryPrice();
    void CloseBag();
    void BeginDay();

    Engine::Ref<CashierInteract> cashierInteract;
    Engine::Ref<Placeable> placeable;
    Engine::Ref<Engine::SceneObject> currentWorker;
    Engine::Ref<CustomerShop> lastAtHead;
    std::string workerScriptableObjectSpecialId;
    Engine::ValueList savedOrder;  // until its customer is back: each product, its place, and whether it was scanned
    int cashierID = -1;
    bool hasWorker = false;
    bool addedDailySalaryPrice = false;  // not saved, as the total isn't either
    bool todayIsFree = false;            // the cashier was hired by watching a video
    bool wasPlayersSeat = false;         // the player sat here in the game being loaded
};

}  // namespace Velmora::Game
