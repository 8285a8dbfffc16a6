/*
 * Orders products and furniture, lets the truck bring them, and then unpacks, stores, saves or
 * throws them away, mostly to check that no product is lost or doubled. A test usually notes the
 * stock it expects, acts with keys and buttons, and compares it with what lies in the store and
 * with what the game has counted. The count includes an order as soon as it is placed, while the
 * goods themselves turn up only after the truck has unloaded. So tests order first, wait for the
 * truck, and only then look for boxes.
 */
#include "content/furniture/Boxes.h"
#include "content/scenes/Deliveries.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"
#include "framework/Abilities/ICarryController.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "settings/TunewellRunner.h"
#include "store/Game/Buildable/BuildableController.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Cargo/TruckItemSpawner.h"
#include "store/Game/Cargo/TruckManager.h"
#include "store/Game/Cargo/TruckOrdersHolder.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Opener/CardboardOpener.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/TrashBoxController/TrashBoxController.h"
#include "store/Managers/ContainerManager.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"
#include "store/ScriptableObjects/Products/BaseProductsScriptableObjects.h"
#include "store/UI/Shop/ShopCart.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora::Game {
namespace {

using Cargo::ProductCargoBox;
using Cargo::TruckManager;
using Data::Products::ProductData;
using Engine::Scenes;
using Engine::Vec3;

/// Orders come by truck, and are unpacked by hand.
class DeliveryTest : public ShopPlayTest {
protected:
    explicit DeliveryTest(bool withPicture = false) : ShopPlayTest(withPicture) {}

    // Tests take the stock they expect from here on, so the first count has to be finished before
    // they start.
    void SetUp() override {
        ShopPlayTest::SetUp();
        Load("Store");
        PassWelcome();
        Play(1.5f);  // until the first goods are counted
    }

    // Gives the first product in the list that is worn there, so repeated calls with one location
    // mean the same product. If there is none it throws, which ends the test with a failure.
    static const ProductData& Product(ProductsLocation location) {
        for (const auto& entry : ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList)
            if (entry->productData.productsLocation == location) return entry->productData;
        throw std::out_of_range("product");
    }
    static const Data::Furnitures::FurnitureData& Piece(std::string_view name) {
        for (const auto& entry : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList)
            if (entry->furnitureData.name == name) return entry->furnitureData;
        throw std::out_of_range(std::string(name));
    }
    // Puts products and furniture, in any mixture, into one new cart and orders them together. One
    // unit of each is added, in the order of the arguments.
    template <class... Things>
    static void Order(const Things&... things) {
        PC::ShopCart cart;
        const auto add = [&cart](const auto& thing) {
            // Only product data has productsType, so whatever lacks it goes into the cart as
            // furniture. The lambda has to stay generic: with a fixed type, the missing field
            // would be a compile error instead of a "no".
            if constexpr (requires { thing.productsType; }) cart.TryAddCountDress(thing);
            else cart.TryAddCountFurniture(thing);
        };
        (add(things), ...);
        cart.Order();
    }
    // Waits until no truck is coming, which is also true when none was ever called, so order
    // something first.
    void WaitForTruck() {
        ASSERT_TRUE(PlayUntil([] { return !TruckManager::instance->TruckComing(); }, 6));
    }
    template <class T>
    static std::size_t Count() {
        return Scenes::FindAll<T>().size();
    }
    // Filters the displays by type, as shelves and storage boxes share one controller class. The
    // store may have some from the start, so tests compare with an earlier count.
    static std::size_t StorageBoxes() {
        const auto displays = Scenes::FindAll<PlaceableAreaController>();
        return std::ranges::count_if(displays, [](const auto* one) { return one->Is(PlaceableType::StorageBox); });
    }
    // Looks at a point half a unit above the bin's origin, from one unit in front of it. The check
    // of what is hovered makes sure that the next key press is meant for the bin.
    void LookAtBin() {
        const auto& bin = Scenes::FindFirst<TrashBoxController>()->Owner();
        LookAt(bin.Position() + Vec3(0, 0.5f, 0), bin.PointToWorld({0, 0, 1}));
        ASSERT_EQ(Hovered(), &bin);
    }
    // Goes through a whole restart, so references to things in the scene don't outlive it. Tests
    // look up boxes and furniture data again after calling it.
    void SaveAndContinue() {
        SaveAndQuit();
        Restart();
        EnterBy("continue");
    }
};

TEST_F(DeliveryTest, BringsWhatWasOrdered) {
    const auto& shirt = Product(ProductsLocation::UpperBody);
    const auto& shoes = Product(ProductsLocation::Shoes);
    const auto storageBoxes = StorageBoxes();
    Stock expected = Goods();
    // One unit of shirts is a box of 10 and one of shoes a box of 8. Shirts are ordered twice
    // below, so 2 x 10 = 20 are added, and the three product boxes are two of shirts and one of
    // shoes. The mirror comes in its own cardboard, the storage box as itself.
    expected[shirt.specialId] += 20;
    expected[shoes.specialId] += 8;
    Order(shirt, shoes, Piece("Mirror"), Piece("StorageBox01"));
    Play(1);
    Order(shirt);  // comes with the same truck
    // The truck is still on its way, yet both orders are already counted.
    EXPECT_EQ(CountedGoods(), expected);
    WaitForTruck();
    Play(1.5f);
    EXPECT_EQ(Goods(), expected);
    EXPECT_EQ(CountedGoods(), expected);
    EXPECT_EQ(StorageBoxes(), storageBoxes + 1);
    ASSERT_EQ(Count<ProductCargoBox>(), 3U);
    for (const auto* box : Scenes::FindAll<ProductCargoBox>()) {
        // Turns the corners of each product's mesh into the box's own coordinates, where the box
        // reaches half its size to either side of the middle. Nothing may stick out through the
        // walls; the height isn't checked.
        const Vec3 half = Boxes::CargoBoxSize * 0.5f;
        for (const auto& product : box->ProductObject()) {
            for (const auto* part : product->Owner().GetAllInChildren<Engine::MeshRenderer>()) {
                if (!part->mesh) continue;
                const auto& bounds = part->mesh->bounds;
                for (const Vec3 corner : {bounds.min, bounds.max}) {
                    const Vec3 inBox = box->Owner().PointToLocal(part->Owner().PointToWorld(corner));
                    EXPECT_LT(std::abs(inBox.x), half.x) << product->Product().name;
                    EXPECT_LT(std::abs(inBox.z), half.z) << product->Product().name;
                }
            }
        }
    }

    auto* mirror = Scenes::FindFirst<CardboardOpener>();
    ASSERT_TRUE(mirror);
    LookAtBox(mirror->Owner());
    Press("interact 2");
    Play(0.4f);
    // Turns to free floor before opening, as the mirror is placed right from the box. Afterwards
    // the hands are free and the cardboard is gone.
    LookAt({-1, 0, 1.2f}, {-2.6f, 0, 1.2f});
    Press("Open box");
    Play(0.5f);
    Press("Place");
    EXPECT_EQ(Mode(), Inputs::PlayerActionType::Normal);
    EXPECT_EQ(Count<CardboardOpener>(), 0U);
}

TEST_F(DeliveryTest, ShelfLosesItsHighlightWhenThePlayerTurnsAway) {
    auto& slot = EmptySlot("ClothesShelf");
    // With a single product, taking it empties the slot, so while he looks there the slot can show
    // where the product would go back.
    slot.LoadMembers({Product(ProductsLocation::UpperBody).specialId, 1, false});
    LookAtSlot(slot);
    Press("interact 2");
    ASSERT_EQ(Hands().CollectedProductsCount(), 1);
    // Turns him by 150 degrees from where he faces, so that the shelf is well out of sight. Three
    // frames let the game notice, and the check of what is hovered proves it before the highlight
    // is tested.
    Me().lookHandler->SetLook(Me().Owner().Euler().y + 150, 0);
    Frames(3);
    ASSERT_NE(Hovered(), &slot.Owner());
    EXPECT_FALSE(slot.placePointList.front()->Find("hologram"));
    EXPECT_FALSE(slot.Owner().Get<OutlinableZumo>()->IsShown());
}

TEST_F(DeliveryTest, HintWhereAProductBelongsStaysAfterThePlayerLookedThere) {
    auto& shelf = EmptySlot("ClothesShelf");
    shelf.LoadMembers({Product(ProductsLocation::UpperBody).specialId, 3, false});
    LookAtSlot(shelf);
    Press("interact 2");
    Frames(2);
    Me().lookHandler->SetLook(Me().Owner().Euler().y + 150, 0);
    Frames(3);
    ASSERT_NE(Hovered(), &shelf.Owner());
    // Unlike the highlight of the shelf itself, the outline of its sign has to stay while he
    // carries the product, since it shows where to go.
    const auto& sign = *shelf.signInfoOutlinableInfo->Owner().Get<Engine::MeshRenderer>();
    EXPECT_EQ(sign.outline, OutlinableZumo::HelperColour);
}

TEST_F(DeliveryTest, ShelfHintsDisappearWhenTurnedOffInSettings) {
    auto& slot = EmptySlot("ClothesShelf");
    slot.LoadMembers({Product(ProductsLocation::UpperBody).specialId, 3, false});
    LookAtSlot(slot);
    Press("interact 2");
    Frames(2);
    const auto& hint = *slot.signInfoOutlinableInfo;
    EXPECT_TRUE(hint.IsShown()) << "here it belongs";
    // Off and then on again, with the product still in the hands: the hint has to vanish and also
    // to return within two frames, without another look or grab.
    for (const bool value : {false, true}) {
        Tunewell::TunewellRunner::Instance()->SetProductOutlineScreen(value);
        Tunewell::TunewellRunner::CallApplySettingsCallback();
        Frames(2);
        EXPECT_EQ(hint.IsShown(), value) << "at once";
    }
}

TEST_F(DeliveryTest, TutorialPointsAtTheProductBoxNotTheFurniture) {
    Order(Piece("Mirror"));
    // The mirror has to lie there first, so that the tutorial has a wrong box to choose when the
    // shoes arrive.
    WaitForTruck();
    Order(Product(ProductsLocation::Shoes));
    ASSERT_TRUE(PlayUntil([] { return Count<ProductCargoBox>() > 0; }, 10));
    Frames(2);
    const auto goods = Scenes::FindFirst<ProductCargoBox>()->Owner().Position();
    EXPECT_LT(glm::distance(Scenes::FindObject("tutorial: unpack")->Position(), goods), 1);
}

TEST_F(DeliveryTest, EmptiesABoxIntoTheShelves) {
    Order(Product(ProductsLocation::UpperBody));
    WaitForTruck();
    Play(1.5f);
    const Stock expected = Goods();
    // Presses and lets go of E in one go, then watches for 0.6 seconds. It returns false if the
    // prompt disappears while a product box is left; after the last box is gone, a missing prompt
    // is no mistake.
    const auto tapsAndGoesOn = [this] {
        for (const bool down : {true, false}) Engine::Input::FeedKey(Engine::KeyCode::E, down);
        const auto blinks = [this] { return Count<ProductCargoBox>() > 0 && !IsShown("prompt"); };
        return !PlayUntil(blinks, 0.6f);
    };
    // Taking up to 4 at a time, the 10 shirts need at least three ways: 4, 4 and 2. The limit of
    // ten and the check for failures only keep a broken game from looping forever.
    for (int way = 0; way < 10 && Count<ProductCargoBox>() > 0 && !HasFailure(); ++way) {
        LookAtBox(Scenes::FindFirst<ProductCargoBox>()->Owner());
        for (int i = 0; i < 4 && Count<ProductCargoBox>() > 0; ++i) EXPECT_TRUE(tapsAndGoesOn()) << way << ", " << i;
        auto& slot = EmptySlot("ClothesShelf");
        // Puts products down until the hands are empty or the slot is full. Another empty slot is
        // looked for on the next way.
        LookAtSlot(slot);
        while (Hands().CollectedProductsCount() > 0 && slot.HasRoom() && !HasFailure()) EXPECT_TRUE(tapsAndGoesOn());
    }
    EXPECT_EQ(Count<ProductCargoBox>(), 0U);
    // The controller keeps its own list of boxes, which has to forget the emptied one too.
    EXPECT_TRUE(VelmoraController::Instance->productCargoBoxList.empty());
    EXPECT_EQ(Mode(), Inputs::PlayerActionType::Normal);
    EXPECT_EQ(Goods(), expected);
    EXPECT_EQ(CountedGoods(), expected);
}

TEST_F(DeliveryTest, FillsACarriedStorageBox) {
    Order(Product(ProductsLocation::UpperBody));
    WaitForTruck();
    Play(1.5f);
    const Stock expected = Goods();
    // This storage box is made directly and starts empty, so the stock noted before stays right.
    // Ten presses move the ten shirts, and the product box disappears with the last.
    auto& storage = Piece("StorageBox01").prefab->Make({-3, 0, 1.5f});
    storage.Get<Carryable>()->Carry(Me());
    Play(0.4f);
    LookAtBox(Scenes::FindFirst<ProductCargoBox>()->Owner());
    for (int i = 0; i < 10; ++i) {
        Press("interact");
        Play(0.6f);
    }
    EXPECT_EQ(storage.Get<PlaceableInteractInfo>()->PlacedProductsCount(), 10);
    EXPECT_EQ(Count<ProductCargoBox>(), 0U);
    EXPECT_EQ(Goods(), expected);
    EXPECT_EQ(CountedGoods(), expected);
}

TEST_F(DeliveryTest, PaidOrdersSurviveSavingAtAnyMoment) {
    const auto& shirt = Product(ProductsLocation::UpperBody);
    Order(shirt, Product(ProductsLocation::Shoes), Piece("Mirror"));
    // Noted before anything has arrived, so it has to stay the same whether the goods are still
    // ordered or already unloaded.
    const Stock expected = Paid();
    // The moments are uneven so that saving meets the delivery at different stages. Each round
    // goes on from the save of the round before.
    for (const float moment : {0.5f, 2.4f, 2.9f, 0.1f, 3.0f}) {
        SCOPED_TRACE(moment);
        Play(moment);
        SaveAndContinue();
        Play(1);
        EXPECT_EQ(Paid(), expected);
        EXPECT_EQ(CountedGoods(), expected);
    }
    WaitForTruck();
    for (int i = 0; i < 2; ++i) {  // half unpacked, and with a product in the hands
        LookAtBox(Scenes::FindFirst<ProductCargoBox>()->Owner());
        Press("interact");
        Play(0.4f);
        // Saves right after the second press, with no time for that product to settle. Two rounds
        // take 4 products at most, fewer than the 8 in the smaller box, so both boxes must still
        // be there.
        Press("interact");
        SaveAndContinue();
        Play(1.5f);
        EXPECT_EQ(Goods(), expected);
        EXPECT_EQ(CountedGoods(), expected);
        EXPECT_EQ(Count<ProductCargoBox>(), 2U);
        EXPECT_EQ(Scenes::FindFirst<CardboardOpener>()->Furniture(), &Piece("Mirror"));
    }
}

TEST_F(DeliveryTest, WaitsUntilThereIsRoom) {
    const auto& shirt = Product(ProductsLocation::UpperBody);
    // Orders directly, without a cart, to fill the pavement in one delivery of 15 boxes.
    for (int i = 0; i < PC::ShopCart::MostUnits; ++i) TruckManager::AddNewOrder(shirt.specialId, false, true);
    TruckManager::CallTruck();
    WaitForTruck();
    EXPECT_EQ(Count<ProductCargoBox>(), 15U);
    Play(1);
    Engine::NavPath path;
    EXPECT_TRUE(Engine::Navigation::FindPath({-6, 0, 17}, {-6, 0, -13}, path)) << "people walk past";
    EXPECT_TRUE(Engine::Navigation::FindPath({-6, 0, 17}, {-3, 0, 1.5f}, path)) << "and into the shop";

    int told = 0;
    // Listens only after the first truck has unloaded, so what that one may have told earlier
    // isn't counted.
    TruckManager::OnPavementFull.Add(nullptr, [&told] { ++told; });
    Order(Piece("Mirror"));
    WaitForTruck();
    EXPECT_EQ(Count<CardboardOpener>(), 0U);
    EXPECT_FALSE(PlayUntil([] { return TruckManager::instance->TruckComing(); }, 30, 0.1f)) << "for nothing";
    EXPECT_EQ(told, 2) << "once by each truck";
    // Makes room by removing one box. Nothing new is ordered, so the waiting mirror has to come by
    // itself, and its order has to leave the list.
    Scenes::FindFirst<ProductCargoBox>()->Owner().Destroy();
    EXPECT_TRUE(PlayUntil([] { return Count<CardboardOpener>() == 1; }, 20));
    EXPECT_TRUE(TruckManager::instance->Orders().ordersList.empty());
}

TEST_F(DeliveryTest, PlayerThrowsProductsAndStorageBoxesIntoTheBin) {
    Order(Product(ProductsLocation::UpperBody));
    WaitForTruck();
    Play(1.5f);
    const auto total = [] {
        int sum = 0;
        for (const auto& [product, count] : CountedGoods()) sum += count;
        return sum;
    };
    int expected = total();
    LookAtBox(Scenes::FindFirst<ProductCargoBox>()->Owner());
    for (int i = 0; i < 2; ++i) {
        Press("interact");
        Play(0.4f);
    }
    // One press throws away one product: the hands go from 2 to 1 to 0, and the counted total
    // falls by one each time. With empty hands the bin no longer offers "interact".
    for (const int left : {1, 0}) {
        LookAtBin();
        Press("interact");
        Play(1.2f);
        EXPECT_EQ(Hands().CollectedProductsCount(), left);
        EXPECT_EQ(total(), --expected);
    }
    LookAtBin();
    EXPECT_FALSE(IsShown("interact"));
    EXPECT_TRUE(IsShown("interact 2"));

    const auto boxes = StorageBoxes();
    const auto slots = Scenes::FindAll<PlaceableInteractInfo>();
    // Finds a storage box that has something in it; the store has to contain one.
    const auto& full = **std::ranges::find_if(slots, [](const auto* slot) {
        return slot->placeableAreaController->Is(PlaceableType::StorageBox) && slot->TopProduct();
    });
    // Noted before the throw, because the slot is gone together with its box. The total then has
    // to fall by just this number.
    const int inside = full.PlacedProductsCount();
    full.placeableAreaController->Owner().Get<Carryable>()->Carry(Me());
    Play(0.4f);
    LookAtBin();
    Press("interact");
    EXPECT_EQ(Mode(), Inputs::PlayerActionType::Normal);
    Play(1);
    EXPECT_EQ(StorageBoxes(), boxes - 1);
    EXPECT_EQ(total(), expected - inside);
    EXPECT_EQ(CountedGoods(), Goods());
}

// The same fixture with pictures turned on, kept apart so that the other tests run without them.
class DeliveryPictureTest : public DeliveryTest {
protected:
    DeliveryPictureTest() : DeliveryTest(true) {}
};

// Stops at moments worth seeing, and checks nothing beyond what the helpers do.
TEST_F(DeliveryPictureTest, PicturesShowADeliveryFromTruckToBin) {
    const auto& shirt = Product(ProductsLocation::UpperBody);
    const auto& shoes = Product(ProductsLocation::Shoes);
    Order(shirt, shoes, Piece("Mirror"), Piece("StorageBox01"));
    LookAt({-8, 0.8f, 8}, {-5.4f, 0, 1.5f});
    Play(1.6f);
    TakePicture("delivery-arriving");
    WaitForTruck();
    Play(0.5f);
    TakePicture("delivery-unloaded");
    LookAtBox(Scenes::FindFirst<ProductCargoBox>()->Owner());
    TakePicture("delivery-box");
    Press("interact");
    Play(0.4f);
    LookAtBin();
    Press("interact");
    // Short enough to catch the product on its way into the bin; the test of the bin allows 1.2
    // seconds for it.
    Play(0.35f);
    TakePicture("delivery-bin");
}

}  // namespace
}  // namespace Velmora::Game
