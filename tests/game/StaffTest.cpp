/*
 * Lets hired staff work in the real store and checks where the goods end up. Storage workers empty
 * delivered cargo boxes into storage boxes, and aisle workers carry from there or from the floor
 * to the shelves. The tests set up a shortage, litter or an obstacle, hire somebody, and play on
 * until a condition holds or time runs out. Others interfere midway by moving furniture, taking a
 * box away or sending him to rest. The long random runs compare the number of goods after each
 * event, and the last test takes pictures.
 */
#include "content/furniture/Boxes.h"
#include "content/furniture/Furniture.h"
#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Label.h"
#include "framework/Movement/Walker.h"
#include "store/Game/Buildable/BuildableController.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Office/Workers/CarryProductToShelfData.h"
#include "store/Game/Office/Workers/CustomerPoint.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/Office/Workers/WorkerChairController.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/PlaceableController/PlaceableInteract.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/ScriptableObjects/Workers/WorkerData.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"
#include "store/UI/Shop/ShopCart.h"
#include "tests/game/ShopFloor.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora::Game {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using enum WorkerType;

class StaffTest : public ShopPlayTest {
protected:
    // Calls GamePlayTest directly, so the steps below decide how the store is opened. The
    // advertiser is in place before the scene loads, and the seed is set after loading, so that
    // numbers drawn meanwhile don't shift the later ones.
    void SetUp() override {
        GamePlayTest::SetUp();
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        Load("Store");
        Engine::Random::Seed(3);
        PassWelcome();
        Play(2);
    }

    // Takes applicant number "who" from the list of the trade; at() throws if there are not so
    // many. The result is the last one in the spawned list, which relies on HireWorker adding the
    // new worker at once. Don't use the reference after Dismiss.
    static WorkerBase& Hire(WorkerType trade, std::size_t who = 0) {
        const auto& catalogue = *ContainerManager::Instance;
        const auto& applicants =
            trade == WorkerType::AisleWorker ? catalogue.baseAisleWorkerData : catalogue.baseStorageWorkerData;
        auto& staff = Managers::WorkersManager::Instance()->WorkersSaveDataHolder();
        staff.HireWorker(applicants->allWorkerDataList.at(who)->workerData, trade);
        return *VelmoraController::Instance->spawnedWorkerList.back();
    }
    static void Dismiss(const WorkerBase& worker) {
        Managers::WorkersManager::Instance()->WorkersSaveDataHolder().DismissalWorker(*worker.workerData,
                                                                                      worker.saveData->workerType);
    }
    // An x beyond 4.5 lies in the storage room, on the other side of the wall from the shop.
    static PlaceableInteractInfo& AddStorageBox(float x) {
        return *Furniture::StorageBox.Make({x, 0, 4.3f}).GetInChildren<PlaceableInteractInfo>();
    }
    // Fills one cargo box with as many pieces as a single order of this product has.
    static void Deliver(const Data::Products::ProductData& product, Vec3 place) {
        auto& box = *Boxes::CargoBox.Make(place).Get<Cargo::ProductCargoBox>();
        for (int i = 0; i < product.GetMarketBuyCount(); ++i) box.SpawnProductAndSave(*product.productPrefab, product);
    }
    // Finds the first slot with at least four products. The scene must have one, as the result is
    // used without a check.
    static PlaceableInteractInfo& FullShelf() {
        auto& slots = VelmoraController::Instance->placeableInteractList;
        return **std::ranges::find_if(slots, [](const auto& one) { return one->PlacedProductsCount() > 3; });
    }
    /// Empties a shelf; its label stays.
    static PlaceableInteractInfo& SellOut() {
        auto& slot = FullShelf();
        // CustomerTakedProduct has to come first: it takes the product off the slot, so that the
        // next round finds another one on top. The slot still knows its last product, which tests
        // use to order the same again.
        while (auto* product = slot.TopProduct()) {
            slot.CustomerTakedProduct(*product);
            product->Owner().Destroy();
        }
        return slot;
    }
};

TEST_F(StaffTest, WorkersBringDeliveriesToTheShelves) {
    auto& shelf = SellOut();
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    Deliver(*products.GetProductDataBySpecialId(shelf.LastProductSpecialId()), {0, 0, 2});
    AddStorageBox(6);
    // Two frames let the sold products disappear and the new boxes settle before the goods are
    // counted for comparison.
    Frames(2);
    const auto goods = Goods();
    Hire(StorageWorker);
    Hire(AisleWorker);
    // Allows up to 120 seconds of play in coarse steps of 0.05, which keeps long waits quick.
    EXPECT_TRUE(PlayUntil([&] { return !shelf.HasRoom(); }, 120, 0.05f)) << shelf.PlacedProductsCount();
    EXPECT_TRUE(VelmoraController::Instance->productCargoBoxList.empty());
    // The same number as before: on the way from box to box to shelf nothing was lost or doubled.
    EXPECT_EQ(Goods(), goods);
}

TEST_F(StaffTest, WorkersUseTheTopBoxOfAStack) {
    constexpr float BoxHeight = 0.25f;
    auto& shelf = SellOut();
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    const auto& product = *products.GetProductDataBySpecialId(shelf.LastProductSpecialId());
    // Three empty boxes at heights 0, 0.25 and 0.5, with the fourth on top at 0.75. That one
    // already holds a product of the kind the shelf needs.
    for (int i = 0; i < 3; ++i) Furniture::StorageBox.Make({6, BoxHeight * static_cast<float>(i), 4.3f});
    auto& top = *Furniture::StorageBox.Make({6, BoxHeight * 3, 4.3f}).GetInChildren<PlaceableInteractInfo>();
    top.Put(*product.productPrefab->Make().Get<ProductsInfo>());
    Deliver(product, {0, 0, 2});
    Hire(StorageWorker);
    Hire(AisleWorker);
    EXPECT_TRUE(PlayUntil([&] { return !shelf.HasRoom(); }, 120, 0.05f)) << shelf.PlacedProductsCount();
}

TEST_F(StaffTest, WorkersDoNotStandInsideEachOther) {
    const auto& product = AllGoods().front()->Product();
    Deliver(product, {0, 0, 2});
    AddStorageBox(6);
    Play(1.5f);
    const auto& one = Hire(StorageWorker);
    // Another applicant from the same list, so that two different people go to the one cargo box.
    const auto& other = Hire(StorageWorker, 1);
    // The status stays at the cargo box while he works there, and a missing target means that he
    // has arrived. Both must hold for the two at the same moment, or the distance would say
    // little.
    const auto unpacks = [](const WorkerBase& worker) {
        return worker.LastWalkStatus() == AisleWalkStatus::CargoBox && !worker.Target();
    };
    ASSERT_TRUE(PlayUntil([&] { return unpacks(one) && unpacks(other); }, 40, 0.05f));
    EXPECT_GT(glm::distance(one.Owner().Position(), other.Owner().Position()), 0.5f);
}

TEST_F(StaffTest, WorkerPicksUpProductsFromTheFloor) {
    AddStorageBox(6);
    // A copy, so that the loop below doesn't depend on the shelf's own list, which changes as
    // products leave it.
    const auto goods = FullShelf().ProductsInfoList();
    Play(1.5f);
    auto& stocker = Hire(AisleWorker);
    for (const auto& product : goods) {
        product->MoveTo(ProductPlace::Floor);
        product->Owner().SetPosition({Engine::Random::Range(-3.0f, 3.0f), 1, Engine::Random::Range(1.0f, 7.0f)});
    }
    // An empty floor is not enough: with the last product still in his hands the task isn't
    // finished.
    const auto isTidy = [] { return VelmoraController::Instance->productsListInGrouncd.empty(); };
    EXPECT_TRUE(PlayUntil([&] { return isTidy() && stocker.CarryProductsData().IsEmpty(); }, 200, 0.05f));
}

TEST_F(StaffTest, WorkerTakesARestAfterAnErrorInHisTask) {
    // There is no storage box in this test, so he wants to speak, and the bubble is taken from
    // him. His task then fails with an error, and he must go to rest instead of staying stuck in
    // it.
    ExpectError("task");
    auto& stocker = Hire(AisleWorker);
    stocker.customerSpeechBubble = nullptr;  // he wants to say that there is no box
    EXPECT_TRUE(PlayUntil([&] { return stocker.LastWalkStatus() == AisleWalkStatus::IdlePoint_Rest; }, 5));
}

TEST_F(StaffTest, PassingWorkerDoesNotBlockThePlayerFromAShelf) {
    Deliver(ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList.front()->productData,
            {0, 0, 2});
    AddStorageBox(6);
    auto& worker = Hire(StorageWorker);
    ASSERT_TRUE(PlayUntil([&] { return worker.PassesBy(); }, 20));
    LookAtSlot(FullShelf());
    for (float aside = -0.6f; aside < 0.6f; aside += 0.05f) {
        // Puts him 0.65 in front of the player, between player and shelf, and shifts him from left
        // to right in steps of 0.05.
        worker.Owner().SetPosition(Me().Owner().PointToWorld({aside, 0, 0.65f}));
        Frames(1);
        // Checked again at each step, because the shelf has to stay within reach while he passes,
        // and a worker who has stopped would be another case.
        ASSERT_TRUE(worker.PassesBy());
        ASSERT_TRUE(Hovered() && Hovered()->Get<PlaceableInteractInfo>()) << aside;
    }
}

/// Otherwise it would be dropped in the storage room, picked up, and dropped again.
TEST_F(StaffTest, WorkersTakeOnlyProductsThatHaveAPlaceToGo) {
    // Searches all staff, since the second half of the test has several of them.
    const auto throwsSomething = [] {
        return std::ranges::any_of(VelmoraController::Instance->spawnedWorkerList, [](const auto& worker) {
            return worker->LastWalkStatus() == AisleWalkStatus::ProductThrowPoint;
        });
    };
    const auto& products = ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList;
    const auto& litter = products.back()->productData;  // no display has any
    auto& nearlyFull = AddStorageBox(6);
    // Loaded with one less than its capacity, so of the three pieces on the floor one fits and two
    // have to stay.
    nearlyFull.LoadMembers({litter.specialId, nearlyFull.PlaceableAreaCapacity() - 1, false});
    for (const float x : {-1.0f, 0.0f, 1.0f})
        litter.productPrefab->Make({x, 0.5f, 2}).Get<ProductsInfo>()->MoveTo(ProductPlace::Floor);
    const auto& stocker = Hire(AisleWorker);
    // Expected never to happen, so the full 60 seconds are played. Meanwhile the box is filled and
    // he complains about the rest.
    EXPECT_FALSE(PlayUntil(throwsSomething, 60, 0.05f));
    EXPECT_FALSE(nearlyFull.HasRoom());
    EXPECT_EQ(VelmoraController::Instance->productsListInGrouncd.size(), 2u);
    const auto& said = stocker.customerSpeechBubble->speechText->Text();
    EXPECT_NE(said.find(Engine::Localisation::Text("General2", "LitterStays")), std::string::npos) << said;

    AddStorageBox(7);  // for the dropped products
    // Two more boxes for two left pieces of one kind and three deliveries of other kinds: the
    // litter needs one box, which leaves one for a delivery. The remaining workers must not pick
    // up what they couldn't put away.
    AddStorageBox(8);
    for (std::size_t i = 0; i < 3; ++i) Deliver(products[i]->productData, {static_cast<float>(i) - 1, 0, 4});
    Play(1.5f);
    for (std::size_t i = 0; i < 3; ++i) Hire(StorageWorker, i);
    EXPECT_FALSE(PlayUntil(throwsSomething, 60, 0.05f));
    EXPECT_LT(VelmoraController::Instance->productCargoBoxList.size(), 3u) << "there was room for one";
}

TEST_F(StaffTest, WorkerRestsOnAChairWhenToldTo) {
    auto& shelf = SellOut();
    auto& box = AddStorageBox(6);
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    const auto& product = *products.GetProductDataBySpecialId(shelf.LastProductSpecialId());
    // Five is what he takes in one go, so the condition below catches him with everything in his
    // arms, before the first is on the shelf.
    for (int i = 0; i < 5; ++i) box.Put(*product.productPrefab->Make().Get<ProductsInfo>());
    const auto& chair = *Furniture::Chair.Make({2, 0, 2}).Get<WorkerChairController>();

    auto& stocker = Hire(AisleWorker);
    ASSERT_TRUE(PlayUntil([&] { return stocker.CarryProductsData().stack.Count() == 5; }, 60, 0.05f));
    // The same call sends him to rest and, further down, back to work.
    stocker.OnInteract(Me());
    const auto sits = [&] { return stocker.Owner().Get<Engine::Animator>()->GetBool("Sit"); };
    EXPECT_TRUE(PlayUntil(sits, 60, 0.05f));
    EXPECT_TRUE(stocker.CarryProductsData().IsEmpty()) << "first he finishes";
    EXPECT_EQ(shelf.PlacedProductsCount(), 5);
    EXPECT_TRUE(chair.HasWorker());
    // Left alone he stays seated; the long wait makes sure that he doesn't get up by himself.
    Play(40, 0.05f);
    EXPECT_TRUE(sits());
    // Gives him something to do again. Without the second OnInteract he would still be resting, so
    // the call comes after the products have fallen.
    for (int i = 0; i < 5; ++i) shelf.TopProduct()->MoveTo(ProductPlace::Floor);
    Frames(10);
    stocker.OnInteract(Me());
    EXPECT_TRUE(PlayUntil([&] { return !stocker.CarryProductsData().IsEmpty(); }, 30, 0.05f));
    EXPECT_FALSE(chair.HasWorker());
}

TEST_F(StaffTest, WorkerDoesNotSitDownOnAChairBehindAWall) {
    constexpr float Wall = 4.5f;  // between the shop and the storage room
    // Stands 0.2 from the wall on the shop's side and is turned by 90 degrees, so a place next to
    // it may well be on the other side.
    Furniture::Chair.Make({Wall - 0.2f, 0, 6.9f}, Engine::FromEuler({0, 90, 0}));
    auto& stocker = Hire(AisleWorker);
    stocker.OnInteract(Me());
    ASSERT_TRUE(PlayUntil([&] { return stocker.Owner().Get<Engine::Animator>()->GetBool("Sit"); }, 60, 0.05f));
    EXPECT_LT(stocker.Owner().Position().x, Wall) << "he would slide through it";
}

TEST_F(StaffTest, IdleWorkerMakesRoomForFurniture) {
    auto& stocker = Hire(AisleWorker);
    stocker.OnInteract(Me());
    // Resting without a target means that he has arrived; while he walks there he would be out of
    // the way anyway.
    const auto rests = [&] { return stocker.LastWalkStatus() == AisleWalkStatus::IdlePoint_Rest && !stocker.Target(); };
    ASSERT_TRUE(PlayUntil(rests, 60, 0.05f));
    Play(1);
    const Vec3 place = stocker.Owner().Position();
    // The player stands 1.5 in front of him and looks at his feet, so that the shelf in hand is
    // aimed at the very spot he stands on.
    LookAt(place, place + stocker.Owner().Forward() * 1.5f);
    auto& shelf = *Furniture::ClothesShelf.Make({2, 0, 2}).Get<Placeable>();
    shelf.StartMove(true);
    Play(3);
    Press("Place");
    // Placing works although he was in the way, and afterwards he must have kept more than 0.5
    // away from the shelf.
    EXPECT_TRUE(shelf.IsPlaced());
    Play(5);
    EXPECT_GT(glm::distance(stocker.Owner().Position(), shelf.Owner().Position()), 0.5f);
}

TEST_F(StaffTest, WorkerTurnsBackWhenThePlayerPicksUpTheProductFirst) {
    AddStorageBox(6);
    auto& litter = *FullShelf().TopProduct();
    Play(1.5f);
    const auto& stocker = Hire(AisleWorker);
    litter.MoveTo(ProductPlace::Floor);
    // Far from the storage room, which leaves time for the player to be quicker.
    litter.Owner().SetPosition({-3, 1, 1});
    const auto comesForIt = [&] { return stocker.LastWalkStatus() == AisleWalkStatus::GoGetTheProductOnTheFloor; };
    ASSERT_TRUE(PlayUntil(comesForIt, 20, 0.05f));
    // From here on he walks towards something that is no longer on the floor. Ten frames are
    // enough for him to give it up.
    litter.productInteractable->OnInteract(Me());
    Frames(10);
    EXPECT_FALSE(comesForIt());
}

TEST_F(StaffTest, WorkerTakesNothingFromABoxThePlayerHasPickedUpInFrontOfHim) {
    const auto& shelf = SellOut();
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    const auto& product = *products.GetProductDataBySpecialId(shelf.LastProductSpecialId());
    auto& inside = AddStorageBox(6.5f);
    // Put in at once, so that the three lie in the box from the start and don't have to travel
    // there first.
    for (int i = 0; i < 3; ++i) inside.Put(*product.productPrefab->Make().Get<ProductsInfo>(), Arrival::AtOnce);
    Play(1.5f);
    const auto& box = inside.Owner().Root();
    LookAt(box.Position(), box.Position() + Vec3(1, 0, 0));
    const auto& stocker = Hire(AisleWorker);
    // Still walking, as he has a target, but less than 0.7 away. That is the last moment before he
    // would reach into the box.
    const auto isClose = [&] {
        return stocker.LastWalkStatus() == AisleWalkStatus::StorageBox && stocker.Target() &&
               glm::distance(stocker.Owner().Position(), stocker.Target()->Position()) < 0.7f;
    };
    ASSERT_TRUE(PlayUntil(isClose, 60, 0.05f));
    box.Get<Carryable>()->Carry(Me());
    // Eight seconds are plenty for him to arrive and take something if he still could.
    Play(8, 0.05f);
    EXPECT_EQ(inside.PlacedProductsCount(), 3);
}

/// By then he is in front of the shelf, with empty hands.
TEST_F(StaffTest, WorkerTakesNothingFromABoxThePlayerCarries) {
    auto& shelf = SellOut();
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    const auto& product = *products.GetProductDataBySpecialId(shelf.LastProductSpecialId());
    const auto& rack = Furniture::StorageShelf.Make({6, 0, 4.3f});
    // Puts a box on the rack's board, given in the rack's own space. CheckConnectedPlace ties it
    // to the rack, which a box made by the template doesn't have to be yet.
    const auto addBox = [&]() -> PlaceableInteractInfo& {
        auto& box = Furniture::StorageBox.Make(rack.PointToWorld({0.285f, 1.03f, 0}));
        box.Get<CanBePutStandPlaceable>()->CheckConnectedPlace();
        auto& inside = *box.GetInChildren<PlaceableInteractInfo>();
        for (int i = 0; i < 3; ++i) inside.Put(*product.productPrefab->Make().Get<ProductsInfo>(), Arrival::AtOnce);
        return inside;
    };
    auto& taken = addBox();
    Play(1.5f);
    auto& stocker = Hire(AisleWorker);
    const auto comesForIt = [&] { return stocker.LastWalkStatus() == AisleWalkStatus::StorageBox; };
    // Stops as soon as he has set out, which is earlier than in the test before: the box goes
    // while he is still far from it.
    ASSERT_TRUE(PlayUntil(comesForIt, 60, 0.05f));
    auto& box = taken.Owner().Root();
    box.Get<Carryable>()->Carry(Me());
    Play(1, 0.05f);
    EXPECT_FALSE(stocker.Owner().Get<Trekmont::Walker>()->IsWalking()) << "he wonders where it is";
    Play(20, 0.05f);
    EXPECT_EQ(taken.PlacedProductsCount(), 3) << "they are in the player's arms";

    // A new box in the same spot shows that he hasn't given up for good. The three on the shelf
    // must come from this one, as the first still has its own.
    addBox();
    ASSERT_TRUE(PlayUntil(comesForIt, 60, 0.05f));
    EXPECT_TRUE(PlayUntil([&] { return shelf.PlacedProductsCount() == 3; }, 60, 0.05f));
}

TEST_F(StaffTest, BoxesMovedWithTheirShelfAreReachableAgain) {
    constexpr Vec3 Shop{-2, 0, 4}, StorageRoom{7, 0, 4.3f};
    auto& rack = Furniture::StorageShelf.Make(Shop);
    auto& box = Furniture::StorageBox.Make(rack.PointToWorld({0.285f, 1.03f, 0}));
    box.Get<CanBePutStandPlaceable>()->CheckConnectedPlace();
    const auto& known = VelmoraController::Instance->storageboxList_InStorageArea;
    const auto& goods = *box.GetInChildren<PlaceableInteractInfo>();
    const auto isReached = [&] { return goods.IsReachedFrom(*goods.ItemTakePoints().front()); };
    // There and back: first into the storage room, then to the shop again, so that both joining
    // and leaving the list of storage boxes are tried.
    for (const auto place : {StorageRoom, Shop}) {
        auto& shelf = *rack.Get<Placeable>();
        shelf.StartMove(false);
        rack.SetPosition(place);
        // While the rack is on the move its box must not be a goal for staff.
        EXPECT_FALSE(isReached());
        // The player's hands are freed before OnPlace, since the rack is put down here by code and
        // not by a key.
        Me().GetModule<BuildableController>()->HandOver();
        shelf.OnPlace();
        Play(1.5f);
        EXPECT_LT(glm::distance(box.Position(), rack.Position()), 1.5f);
        EXPECT_TRUE(isReached());
        // Exactly once in the storage room and not at all in the shop: a second entry after a move
        // would be counted as well.
        EXPECT_EQ(std::ranges::count(known, Engine::Ref(goods)), place == Shop ? 0 : 1);
    }
}

/// Staff come and go, furniture moves, doors are blocked; still no products are lost, and no places stay reserved.
class StaffDaysTest : public StaffTest, public testing::WithParamInterface<int> {};

TEST_P(StaffDaysTest, WorkersNeverLoseAnyProducts) {
    // Replaces the seed from SetUp, so that each parameter gives its own run, which can be
    // repeated.
    Engine::Random::Seed(static_cast<std::uint64_t>(GetParam()));
    using Engine::Random;
    for (const float x : {5.8f, 6.6f, 7.4f}) AddStorageBox(x);
    auto& wall = Scenes::Add("wall in the door");
    wall.SetPosition({4.6f, 0, 6});
    // Stands in the doorway and is switched on and off below, cutting the storage room off while
    // people are on their way.
    ShopFloor::AddObstacle(wall, {0.6f, 2, 2.2f});
    Play(1.5f);
    const auto& products = AllGoods();
    Deliver(products.front()->Product(), {0, 0, 2});
    Deliver(products.back()->Product(), {-5.5f, 0, 3});
    // Counted after the deliveries; nothing is bought or sold from here on, so this number must
    // hold to the end.
    const auto goods = Goods();
    const auto& staff = VelmoraController::Instance->spawnedWorkerList;
    for (int i = 0; i < 150; ++i) {
        // The upper end is not included, so this gives 0 to 11: 0 and 1 hire, 2 dismisses, 3 and 4
        // send to rest or work, 5 and 6 switch the wall, 7 to 9 throw down a product, 10 and 11
        // just let time pass. Without staff, 2 to 4 switch the wall too.
        const int event = Random::Range(0, 12);
        auto* somebody = staff.empty()
                             ? nullptr
                             : staff[static_cast<std::size_t>(Random::Range(0, static_cast<int>(staff.size())))].Get();
        if (event < 2) {
            Hire(Random::Range(0, 2) ? AisleWorker : StorageWorker, static_cast<std::size_t>(Random::Range(0, 4)));
        } else if (somebody && event < 3) {
            Dismiss(*somebody);
        } else if (somebody && event < 5) {
            somebody->OnInteract(Me());
        } else if (event < 7) {
            wall.Get<Engine::NavObstacle>()->SetEnabled(Random::Range(0, 2) == 0);
        } else if (auto* product = AllGoods()[static_cast<std::size_t>(Random::Range(0, 200))]; event < 10) {
            // Takes only a product that a slot really holds, not one in somebody's arms or already
            // on the floor.
            if (product->placeableInteractInfo && product->placeableInteractInfo->Holds(*product))
                product->MoveTo(ProductPlace::Floor);
        }
        Play(Random::Range(0.2f, 6.0f), 0.05f);
        // Stops at the first difference, so the failing round shows which event lost something.
        ASSERT_EQ(Goods(), goods);
    }
    // Dismissed in the middle of whatever they are doing, which is where goods in their hands and
    // places kept for them could be left behind.
    while (!staff.empty()) {
        Dismiss(*staff.front());
        Frames(1);
    }
    Play(3);  // things that fell out of the building return
    // With nobody employed, a point that is still full or a slot that is still switched off was
    // reserved by someone who has gone.
    for (const auto* point : Scenes::FindAll<CustomerPoint>()) EXPECT_FALSE(point->IsFull());
    for (const auto* slot : Scenes::FindAll<PlaceableInteract>()) EXPECT_TRUE(slot->InteractionEnabled());
    for (const auto* product : AllGoods()) {
        // Nobody is there to carry anything, so a product still in hands would be out of reach for
        // good.
        EXPECT_NE(product->Place(), ProductPlace::Hands);
        EXPECT_GT(product->Owner().Position().y, -0.5f) << product->Owner().name << " fell out of the world";
    }
}
// Four runs with the seeds 0 to 3, of 150 events each.
INSTANTIATE_TEST_SUITE_P(Weeks, StaffDaysTest, testing::Range(0, 4));

/// Pictures to be judged by eye: from in front of him, slightly to the side.
class StaffPictureTest : public StaffTest {
protected:
    // Tries directions from slightly aside to right behind him until one is clear. If all are
    // blocked, the last one, from behind, is used anyway.
    void Film(const WorkerBase& worker, const std::string& name) {
        const auto& him = worker.Owner();
        const Vec3 chest = him.PointToWorld({0, 1.05f, 0});
        Vec3 eye{0};
        for (const float angle : {30.0f, -30.0f, 75.0f, -75.0f, 130.0f, -130.0f, 180.0f}) {
            const Vec3 way = him.Rotation() * Engine::FromEuler({0, angle, 0}) * Vec3(0, 0.3f, 1);
            // The direction is a little longer than 1 because of its rise of 0.3, so the eye is
            // about 2.2 away. The check reaches 2.4, to keep the camera clear of walls.
            eye = chest + way * 2.1f;
            // People and goods may be in the line of sight, as they belong in the picture, and his
            // own body would block it otherwise.
            constexpr auto Opaque =
                Engine::RaycastLayers & ~Engine::MaskOf(Engine::Layers::People, Engine::Layers::Product);
            if (!Engine::Physics::SphereCast(chest, 0.15f, Engine::Normalized(way), 2.4f, Opaque)) break;
        }
        if (!camera) {
            auto& object = Scenes::Add("camera");
            // One camera is made for the first picture and then moved. Its priority of 10 is meant
            // to put it before the store's own.
            object.Add<Engine::Camera>().priority = 10;
            camera = object;
        }
        camera->SetPose(eye, Engine::LookRotation(chest - eye));
        // A frame has to pass before the picture, so that it is drawn from the new position.
        Frames(1);
        TakePicture(name);
    }
    // Takes one picture per unit of "seconds" with 0.8 seconds of play after each: 35 gives 35
    // pictures, numbered from 0, over about 28 seconds.
    void Watch(const WorkerBase& worker, const std::string& name, float seconds) {
        for (int i = 0; static_cast<float>(i) < seconds; ++i) {
            Film(worker, name + "-" + std::to_string(i));
            Play(0.8f, 0.05f);
        }
    }

    Engine::Ref<Engine::SceneObject> camera;
};

TEST_F(StaffPictureTest, WorkersAreShownAtWork) {
    auto& shelf = SellOut();
    const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
    Deliver(*products.GetProductDataBySpecialId(shelf.LastProductSpecialId()), {0, 0, 2});
    AddStorageBox(6);
    Frames(2);
    // The storage worker is filmed first, so that by the time the stocker is hired there can be
    // goods in the storage box for him to fetch.
    Watch(Hire(StorageWorker), "staff-storage", 35);
    Watch(Hire(AisleWorker), "staff-stocker", 40);
}

}  // namespace
}  // namespace Velmora::Game
