#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/navigation/Navigation.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Office/FloorArea.h"
#include "store/Game/Office/MarketOpenStatus.h"
#include "store/Game/Office/ProductsStockCountListHolder.h"

namespace Velmora::Game::Cargo {
class ProductCargoBox;
}

namespace Velmora::Game::Music {
class MusicManager;
}
namespace Velmora::Game {

class CashierController;
class CustomerSpawnerShop;
class FittingRoom;
class OfficeSignCustomizeController;
class OfficeUpgrade;
class PlaceableInteractInfo;
class ProductsInfo;
class VelmoraReports;
class WorkerBase;
class WorkerChairController;
struct CashierCustomerPoint;
struct CustomerGetCashierPointInfo;
struct CustomerGetFittingRoomInfo;

/// Knows what stands in the shop, and tells customers and workers where to go. Furniture registers here while it is
/// placed. Each answer is a random place that the person can walk to, at displays preferably one where nobody else
/// stands.
class VelmoraController : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    static constexpr int WakePriority = -5;  // before the furniture, which registers itself
    inline static Engine::Ref<VelmoraController> Instance;

    MarketOpenStatus marketOpenStatus = MarketOpenStatus::Close;

    Engine::Ref<Music::MusicManager> musicManager;
    Engine::Ref<CustomerSpawnerShop> customerShopSpawner;
    Engine::Ref<OfficeUpgrade> officeUpgrade;
    Engine::Ref<OfficeSignCustomizeController> officeSignCustomizeController;
    Engine::Ref<Engine::SceneObject> itemSpawnPoint;  // where things that fell out of the world return to

    std::vector<FloorArea> storageAreas;  // where storage boxes serve the workers

    /// Never null.
    std::shared_ptr<VelmoraReports> customerReports;
    ProductsStockCountListHolder productsStockCountListHolders;

    std::vector<Engine::Ref<FittingRoom>> fittingrooms;
    std::vector<Engine::Ref<CashierController>> cashierList;
    std::vector<Engine::Ref<PlaceableInteractInfo>> placeableInteractList;
    std::vector<Engine::Ref<PlaceableInteractInfo>> mannequinPlaceableInteractList;
    std::vector<Engine::Ref<PlaceableInteractInfo>> storageboxList_InStorageArea;
    std::vector<Engine::Ref<Cargo::ProductCargoBox>> productCargoBoxList;
    std::vector<Engine::Ref<WorkerChairController>> workerChairList;
    std::vector<Engine::Ref<WorkerBase>> spawnedWorkerList;
    std::vector<Engine::Ref<ProductsInfo>> productsListInGrouncd;

    VelmoraController();

    bool IsStorageArea(Engine::Vec3 place) const;

    // Adding twice, and removing what was never added, is harmless.
    void AddFittingRoom(FittingRoom& room);
    void RemoveFittingRoom(FittingRoom& room);
    void AddCashier(CashierController& cashier);
    void RemoveCashier(CashierController& cashier);
    void AddPlaceableArea(PlaceableInteractInfo& slot);
    void RemovePlaceableArea(PlaceableInteractInfo& slot);
    void AddMannequinPlaceableArea(PlaceableInteractInfo& slot);
    void RemoveMannequinPlaceableArea(PlaceableInteractInfo& slot);
    void AddStorageBoxPlaceableArea(PlaceableInteractInfo& slot);
    void RemoveStorageBoxPlaceableArea(PlaceableInteractInfo& slot);
    void AddWorkerChair(WorkerChairController& chair);
    void RemoveWorkerChair(WorkerChairController& chair);
    void AddSpawnedWorker(WorkerBase& worker);
    void RemoveSpawnedWorker(WorkerBase& worker);

    // Each of these returns none if nothing fits; otherwise `currentItemTakePoint` becomes the place to stand.
    using Person = const Engine::SceneObject;
    using Point = Engine::Ref<Engine::SceneObject>;
    PlaceableInteractInfo* GetShelfRandom(Person& customer, Point& currentItemTakePoint);
    PlaceableInteractInfo* GetShelfRandom(Person& customer);
    /// A mannequin that wears something.
    PlaceableInteractInfo* GetRandomMannequin(Person& customer, Point& currentItemTakePoint);
    /// With `mayShare`, somebody else may stand there already.
    PlaceableInteractInfo* GetShelfByModelID(const std::string& productSpecialId, Person& customer,
                                             Point& currentItemTakePoint, bool mayShare = true);
    FittingRoom* GetFittingRoom(Person& customer, CustomerGetFittingRoomInfo& fittingRoomInfo);
    /// One customer in five tries the player's own register first. The point isn't taken yet; it stays valid as long as
    /// the register's list of points.
    CashierController* GetCashier(Person& customer, CashierCustomerPoint*& currentCashierCustomerPoint,
                                  CustomerGetCashierPointInfo& customerGetCashierPointInfo);
    /// The same, but only among the registers that `isWanted` accepts.
    CashierController* FindCashier(const std::function<bool(const CashierController&)>& isWanted, Person& customer,
                                   CashierCustomerPoint*& point, CustomerGetCashierPointInfo& info);
    bool HasFittingRoom() const { return !fittingrooms.empty(); }
    bool PointWalkable(Person& customer, const Engine::SceneObject& point);
    /// Whether the person can go to that point, and reach the slot from there.
    bool CanReach(Person& person, const PlaceableInteractInfo& slot, const Engine::SceneObject& point);
    /// Puts free points first, and otherwise keeps the order.
    void PutFreeFirst(std::vector<Point>& points, Person& person) const;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;

private:
    using Slots = std::vector<Engine::Ref<PlaceableInteractInfo>>;
    /// Returns a test for a point: whether another customer or worker stands there, or is on his way.
    std::function<bool(const Engine::SceneObject&)> IsTaken(Person& person) const;
    template <class Fits>
    PlaceableInteractInfo* FindSlot(Slots& slots, Person& customer, Point& currentItemTakePoint, Fits fits,
                                    bool mayShare = true);

    Engine::NavPath path;  // reused by all searches
};

}  // namespace Velmora::Game
