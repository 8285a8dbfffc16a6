#include "content/furniture/Boxes.h"
#include "content/furniture/Furniture.h"
#include "engine/core/Random.h"
#include "engine/scene/Template.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Office/Workers/AisleWorker.h"
#include "store/Game/Office/Workers/CustomerPoint.h"
#include "store/Game/Office/Workers/StorageWorker.h"
#include "store/Game/Office/Workers/WorkerHands.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora::Game {
namespace {

using Engine::Scenes;
using Engine::Vec3;

class StaffTest : public ShopPlayTest {
protected:
    void SetUp() override {
        GamePlayTest::SetUp();
        Load("Store");
        Engine::Random::Seed(3);
        PassWelcome();
        Play(2);
        waitingPoint = Scenes::Add("waiting point").Add<CustomerPoint>();
        waitingPoint->Owner().SetPosition({5.6f, 0, 8});
    }

    template <class Trade>
    Trade& Hire(const std::shared_ptr<Data::BaseWorkersScriptableObject>& trade, std::size_t who = 0) {
        const auto& data = trade->allWorkerDataList.at(who)->workerData;
        auto& worker = *data.workerPrefab->Make({-2.6f, 0, 1.5f}).template Get<Trade>();
        worker.workerData = &data;
        worker.IdlePoints = {waitingPoint};
        worker.ThrowProductsPoint = waitingPoint->Owner();
        worker.Setup();
        return worker;
    }
    AisleWorker& HireStocker(std::size_t who = 0) {
        return Hire<AisleWorker>(ContainerManager::Instance->baseAisleWorkerData, who);
    }
    StorageWorker& HireStorageWorker(std::size_t who = 0) {
        return Hire<StorageWorker>(ContainerManager::Instance->baseStorageWorkerData, who);
    }
    static PlaceableInteractInfo& AddStorageBox(float x) {
        return *Furniture::StorageBox.Make({x, 0, 4.3f}).GetInChildren<PlaceableInteractInfo>();
    }
    static void Deliver(const Data::Products::ProductData& product, Vec3 place) {
        auto& box = *Boxes::CargoBox.Make(place).Get<Cargo::ProductCargoBox>();
        for (int i = 0; i < product.GetMarketBuyCount(); ++i) box.SpawnProductAndSave(*product.productPrefab, product);
    }
    /// Clears a shelf; its label stays.
    static PlaceableInteractInfo& SellOut() {
        auto& slots = VelmoraController::Instance->placeableInteractList;
        auto& slot = **std::ranges::find_if(slots, [](const auto& one) { return one->PlacedProductsCount() > 3; });
        while (auto* product = slot.TopProduct()) {
            slot.Take(*product);
            product->Owner().Destroy();
        }
        return slot;
    }

    Engine::Ref<CustomerPoint> waitingPoint;
};

TEST_F(StaffTest, BringsDeliveriesToTheShelves) {
    auto& shelf = SellOut();
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    Deliver(*products.GetProductDataBySpecialId(shelf.LastProductSpecialId()), {0, 0, 2});
    AddStorageBox(6);
    Frames(2);
    const auto goods = Goods();
    HireStorageWorker();
    HireStocker();
    EXPECT_TRUE(PlayUntil([&] { return !shelf.HasRoom(); }, 120, 0.05f)) << shelf.PlacedProductsCount();
    EXPECT_TRUE(VelmoraController::Instance->productCargoBoxList.empty());
    EXPECT_EQ(Goods(), goods);
}

}  // namespace
}  // namespace Velmora::Game
