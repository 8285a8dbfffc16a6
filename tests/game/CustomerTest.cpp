/*
 * Plays out visits to a small test shop and checks what customers do: which shelves they pick,
 * when they complain, how they queue, pay and leave, and what their speech bubbles show. The
 * fixture loads the floor, opens the shop and switches the spawner off, so a test sets up
 * furniture, stock and prices first and then sends in customers. Game time advances only through
 * Frames, Play and PlayUntil, the last of which stops at a condition or a time limit. Results are
 * read from shared singletons such as the profile, the report and the store controller. A customer
 * who has left is recognised by his Ref turning false.
 */
#include <algorithm>
#include <set>

#include "content/furniture/Furniture.h"
#include "content/people/PersonLook.h"
#include "engine/animation/Animator.h"
#include "engine/app/Application.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "engine/ui/Ui.h"
#include "framework/Input/Focus.h"
#include "framework/Movement/Walker.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "store/Game/Buildable/CanBePutStandPlaceable.h"
#include "store/Game/Customer/RandomCustomerGenerator.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/Furniture/FurnitureInteract.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"
#include "tests/game/ShopFloor.h"

namespace Velmora::Game {
namespace {

using Engine::Random;
using Engine::Ref;
using Engine::Scenes;
using Engine::Vec3;
using ShopFloor::Product;
using ShopFloor::WorldManager;

// The helpers are static because the state they touch lives in the loaded scene and in singletons,
// not in the fixture. Tests can therefore call them from lambdas that capture nothing.
class CustomerTest : public GamePlayTest {
protected:
    // Registers the builder under the name that SetUp loads, so both strings have to stay the
    // same.
    CustomerTest() { AddScene("Floor", ShopFloor::Build); }
    void SetUp() override {
        PlayTest::SetUp();
        // Seeding comes before loading, so random choices made while the scene is built and during
        // the test repeat from run to run.
        Random::Seed(7);
        Load("Floor");
        // The scene gets a few frames to start up before the shop is opened and the spawner is
        // looked up.
        Frames(3);
        ShopFloor::Open();
        Spawner().SetEnabled(false);  // tests create their own customers
    }

    static CustomerSpawnerShop& Spawner() { return ShopFloor::Spawner(); }
    static VelmoraReports& Report() { return *VelmoraController::Instance->customerReports; }
    static PlayerDatabase& Profile() { return *PlayerDatabase::Instance(); }
    // Gives write access to the stored prices of a product, found by its special id rather than
    // its index. The lookup result is dereferenced unchecked, so the product has to be in the
    // holder already.
    static ProductSaveData& Prices(std::size_t product) {
        return *Profile().productsSaveDataHolder.GetProductBySpecialId(Product(product).productData.specialId);
    }
    static void SetPrice(std::size_t product, float price) {
        // The average is pinned to 100, so the prices used with this helper, from 1 to 20, lie far
        // below it and nobody refuses to buy. The test about expensive goods sets twice the
        // average directly instead.
        Prices(product).playerEnteredPrice = price;
        Prices(product).avarageSellPrice = 100;
    }
    /// With exactly this shopping list, and in a good mood.
    CustomerShop& Enter(std::vector<std::pair<std::size_t, int>> wishes, std::size_t figure = 0) {
        // The first spawn point serves twice: the customer is made there, and Setup receives it as
        // well. The figure index chooses who comes, which matters to tests that need a certain
        // kind of person.
        auto& point = *Spawner().spawnPoints.front();
        auto& customer = *CustomerFigures()[figure]->Make(point.Position()).Get<CustomerShop>();
        for (const auto& [product, count] : wishes)
            customer.BuyModelList.push_back({Product(product).productData, count});
        Frames(5);  // by then, furniture that was just put down blocks the way
        // Setup runs last, when the shopping list is complete and the furniture is in the way, so
        // the first decision already rests on the final state of the shop.
        customer.Setup(&point, nullptr);
        return customer;
    }
    // Looks for the localised text inside the bubble instead of comparing the whole, because the
    // bubble also holds a face before or after the words.
    static bool Says(const CustomerShop& customer, const char* entry) {
        const auto& text = customer.customerSpechBubble->speechText->Text();
        return text.find(Engine::Localisation::Text("CustomerMessages", entry)) != std::string::npos;
    }
    /// Eyes at 0 that read the speech bubbles.
    static Engine::SceneObject& AddEyes() {
        // The camera sits at the eye height of a standing person and looks along positive z, which
        // is why the bubble tests place their speakers at positive z.
        auto& eyes = Scenes::Add("eyes");
        eyes.SetPosition({0, 1.65f, 0});
        eyes.Add<Engine::Camera>().priority = 100;
        return eyes;
    }
};

// Two pieces at 10.5 and one at 20 make 41. Four pieces were put out and three are bought, so one
// is left on the shelves and one product object in the scene.
TEST_F(CustomerTest, BuysWhatIsOnTheList) {
    auto& shelf = ShopFloor::AddShelf({-3, 0, 6});
    auto& other = ShopFloor::AddShelf({3, 0, 6});
    ShopFloor::Fill(shelf, 0, 3);
    ShopFloor::Fill(other, 1, 1);
    ShopFloor::AddRegister({0, 0, 10});
    SetPrice(0, 10.5f);
    SetPrice(1, 20);
    const double money = Profile().money;

    const Ref<CustomerShop> customer = Enter({{0, 2}, {1, 1}});
    // The status in the message is read only when the expectation fails, and then the customer
    // still exists, so the dereference is valid.
    EXPECT_TRUE(PlayUntil([&] { return !customer; }, 180)) << "status " << static_cast<int>(customer->WalkStatus());
    // An exact comparison works because 10.5 and the total of 41 have exact binary
    // representations.
    EXPECT_EQ(Profile().money, money + 41);
    EXPECT_EQ(Report().satisfiedCustomer, 1);
    EXPECT_EQ(Report().totalSalesPrice, 41);
    EXPECT_EQ(Report().numberOfProductsSold, 3);
    EXPECT_EQ(shelf.PlacedProductsCount() + other.PlacedProductsCount(), 1);
    EXPECT_EQ(Scenes::FindAll<ProductsInfo>().size(), 1u) << "sold goods are gone";
}

TEST_F(CustomerTest, LooksAtMannequinsAndTakesFromTables) {
    const auto make = [](std::size_t index) -> ProductsInfo& {
        return *Product(index).productData.productPrefab->Make().Get<ProductsInfo>();
    };
    auto& table = *Furniture::Table.Make({-4, 0, 6}).Get<PlaceableAreaController>();
    Furniture::Stage.Make({4, 0, 6});
    auto& mannequin = Furniture::MannequinMan.Make({4, 0.16f, 6});
    // The stage is made first, the mannequin then stands at the same x and z but 0.16 higher, and
    // the connection is checked once both exist.
    mannequin.Get<CanBePutStandPlaceable>()->CheckConnectedPlace();
    mannequin.Get<PlaceableAreaController>()->placeableInteractInfoList.front()->Put(make(0));
    ShopFloor::AddRegister({0, 0, 10});

    // True if the customer is within 1.6 of the thing and faces it. A dot product above 0.8 allows
    // a deviation of about 37 degrees from the direct line.
    const auto looksAt = [](const CustomerShop& customer, const Engine::SceneObject& thing) {
        const Vec3 way = thing.Position() - customer.Owner().Position();
        return glm::length(way) < 1.6f && glm::dot(Engine::Normalized(way), customer.Owner().Forward()) > 0.8f;
    };
    bool hasLooked = false;
    for (int i = 0; i < 30 && !hasLooked; ++i) {  // only some customers look at mannequins
        // The slot is filled again for each customer, since the one before took the product from
        // it.
        table.placeableInteractInfoList.front()->Put(make(0));
        const Ref<CustomerShop> customer = Enter({{0, 1}});
        ASSERT_TRUE(PlayUntil([&] { return !customer->CustomerCarts().IsEmpty(); }, 60));
        // Half a second after the product is in the cart, the customer must still be standing at
        // the table and facing it.
        Play(0.5f);
        EXPECT_TRUE(looksAt(*customer, table.Owner()));
        const auto goesTo = [&](CustomerWalkStatus status) { return customer && customer->WalkStatus() == status; };
        // Ends in either of two ways: he sets off for the mannequin, or he has left without a
        // look. The check for a vanished customer comes first because the status can't be read
        // after that.
        ASSERT_TRUE(PlayUntil([&] { return !customer || goesTo(CustomerWalkStatus::GoingToMannequin); }, 180));
        if (!customer) continue;
        // The status going back to None marks the end of the walk. The second that follows gives
        // him time to turn before his direction is checked.
        ASSERT_TRUE(PlayUntil([&] { return goesTo(CustomerWalkStatus::None); }, 60));
        Play(1);
        EXPECT_TRUE(looksAt(*customer, mannequin));
        hasLooked = true;
    }
    EXPECT_TRUE(hasLooked);
}

// After i customers the set must hold i colours, so the first six differ from each other in what
// they wear on the upper body. A single repeat would leave the set one short at that step.
TEST_F(CustomerTest, CustomersWearDifferentColours) {
    ShopFloor::Fill(ShopFloor::AddShelf({0, 0, 6}), 0, 2);
    Frames(5);
    std::set<std::string> colours;
    for (std::size_t i = 1; i <= 6; ++i) {
        // Spawning by hand works although the spawner is disabled. The newest customer is the last
        // in its list, so back() is the one just made.
        ASSERT_TRUE(Spawner().TrySpawnNewCustomer());
        const auto& looks = *Spawner().SpawnedCustomerList().back()->Owner().Get<RandomCustomerGenerator>();
        const auto& clothes = looks.upperBodyDressSkinnedMeshRenderer->SharedMaterials().front();
        colours.insert(clothes->slots.front().ToHex());
        EXPECT_EQ(colours.size(), i);
    }
}

TEST_F(CustomerTest, NewCustomersGoToFreeShelvesFirst) {
    constexpr std::size_t Shelves = 5;
    // Puts the shelves 2 apart, at x = -4, -2, 0, 2 and 4.
    for (std::size_t i = 0; i < Shelves; ++i) ShopFloor::AddShelf({static_cast<float>(i) * 2 - 4, 0, 6});
    Frames(5);
    std::set<const Engine::SceneObject*> places;
    for (std::size_t i = 1; i <= Shelves + 1; ++i) {
        ASSERT_TRUE(Spawner().TrySpawnNewCustomer());
        places.insert(Spawner().SpawnedCustomerList().back()->Target());
        // Each of the first five customers must choose a target nobody had before. The sixth has
        // to share, so the count stays at min(6, 5) = 5.
        EXPECT_EQ(places.size(), std::min(i, Shelves));
    }
}

// Product 0 is on the shelf at twice the average price, while products 1 and 2 are not in the
// shop. Three unmet wishes lead to two complaints, one for each reason, and skill points fall from
// 50 to 48. Both pieces stay on the shelf.
TEST_F(CustomerTest, CustomerComplainsOnceAboutMissingAndOnceAboutExpensiveProducts) {
    auto& shelf = ShopFloor::AddShelf({0, 0, 6});
    ShopFloor::Fill(shelf, 0, 2);
    ShopFloor::AddRegister({0, 0, 10});
    Prices(0).playerEnteredPrice = Prices(0).avarageSellPrice * 2;
    Profile().skillPoint = 50;

    const Ref<CustomerShop> customer = Enter({{0, 1}, {1, 1}, {2, 1}});
    bool foundExpensive = false;
    EXPECT_TRUE(PlayUntil(
        [&] {
            // The bubble is read at each poll and the result kept, because the message is gone by
            // the time the customer has left. The check of the Ref comes first, since there is no
            // bubble to read after that.
            foundExpensive |= customer && Says(*customer, "TooExpensive");
            return !customer;
        },
        180));
    EXPECT_TRUE(foundExpensive);
    EXPECT_EQ(Profile().skillPoint, 48) << "one for all that was missing, one for all that was too expensive";
    EXPECT_EQ(Report().cantFindProductCustomerCount, 1);
    EXPECT_EQ(Report().findsProductExpensiveCustomerCount, 1);
    EXPECT_EQ(shelf.PlacedProductsCount(), 2);
}

TEST_F(CustomerTest, CustomerTurnsBackWhenTheShopClosesBeforeHeEnters) {
    ShopFloor::AddShelf({0, 0, 12});
    ShopFloor::AddRegister({0, 0, 10});
    const Ref<CustomerShop> customer = Enter({});
    Play(2);
    // The shop closes while he is still on his way. A single frame is enough for him to change to
    // the exit, and ten seconds are enough to be gone.
    VelmoraController::Instance->marketOpenStatus = MarketOpenStatus::Close;
    Frames(1);
    EXPECT_EQ(customer->WalkStatus(), CustomerWalkStatus::GoingToTheExit);
    EXPECT_TRUE(PlayUntil([&] { return !customer; }, 10));
}

// Tells two situations apart: a customer who can't get anywhere waits without complaint, while one
// who merely can't reach a shelf gives that product up and pays for the rest.
TEST_F(CustomerTest, CustomerSkipsAProductWhoseShelfIsBlocked) {
    ShopFloor::Fill(ShopFloor::AddShelf({-3, 0, 4}), 0, 1);
    ShopFloor::Fill(ShopFloor::AddShelf({4, 0, 11}), 1, 1);
    ShopFloor::AddRegister({-4, 0, 10});
    SetPrice(0, 1);
    SetPrice(1, 1);
    const Ref<CustomerShop> customer = Enter({{0, 1}, {1, 1}});
    // Waits until he has one product and is walking towards the next, so that his target is the
    // place at the second shelf.
    ASSERT_TRUE(PlayUntil([&] { return !customer->CustomerCarts().IsEmpty() && customer->IsWalking(); }, 120));
    auto& door = *Scenes::FindObject("door")->Get<Engine::NavObstacle>();
    // An enabled obstacle closes the door. It closes before the pile appears, so he has neither a
    // way to the shelf nor a way out.
    door.SetEnabled(true);
    auto& pile = Scenes::Add("pile");
    // The pile goes wherever he is heading, so the test doesn't depend on which shelf he visited
    // first.
    pile.SetPosition(customer->Target()->Position());
    ShopFloor::AddObstacle(pile, {2.5f, 1, 2.5f});
    Play(15);
    EXPECT_FALSE(customer->IsWalking());
    EXPECT_EQ(Report().cantFindProductCustomerCount, 0) << "he is shut in, and bears it";
    door.SetEnabled(false);
    // With the door open again he can get away, but the shelf is still blocked. He counts as
    // satisfied for the product he bought and also as one who couldn't find something.
    EXPECT_TRUE(PlayUntil([&] { return !customer; }, 120));
    EXPECT_EQ(Report().satisfiedCustomer, 1);
    EXPECT_EQ(Report().cantFindProductCustomerCount, 1);
}

TEST_F(CustomerTest, WalkerGoesOnWhenTheWayIsFreeAgain) {
    // This person gets no CustomerShop here, so the test covers the walker alone, without shopping
    // decisions that could send it off again.
    static const Engine::Template visitor("visitor", [](Engine::SceneObject& object) {
        AddWalkingPerson(object, 0);
        object.Get<Engine::Animator>()->states = ShopperMovements();
    });
    auto& walker = *visitor.Make({0, 0, 4}).Get<Trekmont::Walker>();
    auto& goal = Scenes::Add("goal");
    goal.SetPosition({0, 0, -3});
    walker.GoTo(&goal);
    auto& door = *Scenes::FindObject("door")->Get<Engine::NavObstacle>();
    door.SetEnabled(true);
    // The door lies between the start at z = 4 and the goal at z = -3, so the walker has to stop.
    Play(5);
    EXPECT_FALSE(walker.IsWalking());
    door.SetEnabled(false);
    // GoTo is not called a second time: the walker has to keep its goal while it stands and set
    // off by itself once the door is open.
    EXPECT_TRUE(PlayUntil([&] { return glm::distance(walker.Owner().Position(), goal.Position()) < 0.2f; }, 20));
}

TEST_F(CustomerTest, WaitsForARegister) {
    auto& shelf = ShopFloor::AddShelf({0, 0, 5});
    ShopFloor::Fill(shelf, 0, 1);
    auto& first = ShopFloor::AddRegister({0, 0, 10});
    SetPrice(0, 1);
    const Ref<CustomerShop> customer = Enter({{0, 1}});
    // The register is there until he has his product, so he loses it only when he needs to pay.
    ASSERT_TRUE(PlayUntil([&] { return !customer->CustomerCarts().IsEmpty(); }, 60));
    // The store forgets the register before its object is destroyed, so nobody is sent to one that
    // is about to vanish.
    VelmoraController::Instance->RemoveCashier(first);
    first.Owner().Destroy();
    EXPECT_TRUE(PlayUntil([&] { return Says(*customer, "NoCashRegister"); }, 30));
    // Ten more seconds show that he stands and waits rather than leaving with the message. A new
    // register is then all he needs to pay and count as satisfied.
    Play(10);
    EXPECT_FALSE(customer->IsWalking());
    ShopFloor::AddRegister({3, 0, 10});
    EXPECT_TRUE(PlayUntil([&] { return !customer; }, 60));
    EXPECT_EQ(Report().satisfiedCustomer, 1);
}

TEST_F(CustomerTest, CustomerCarriesOnWhenTheFittingRoomIsRemoved) {
    ShopFloor::Fill(ShopFloor::AddShelf({0, 0, 5}), 0, 9);
    ShopFloor::AddRegister({0, 0, 10});
    SetPrice(0, 1);
    for (int i = 0; i < 12; ++i) {  // every other customer tries something on
        auto& room = Furniture::FittingRoom.Make({5, 0, 8});
        const Ref<CustomerShop> customer = Enter({{0, 1}});
        // He still has the fitting room as his aim but has stopped walking, so he has arrived and
        // is about to go in. Removing the room at this moment is the hardest case for him.
        const auto turnsToIt = [&] {
            return customer->WalkStatus() == CustomerWalkStatus::GoingToFittingRoom && !customer->IsWalking();
        };
        // Three outcomes lead to the next customer: the time runs out, he left without trying
        // anything on, or both. The status is read only while he exists, because the check for
        // that comes first.
        if (!PlayUntil([&] { return !customer || turnsToIt(); }, 120) || !customer) continue;
        room.Destroy();
        EXPECT_TRUE(PlayUntil([&] { return !customer; }, 120));
        return;
    }
    ADD_FAILURE() << "nobody went there";
}

TEST_F(CustomerTest, CustomerPaysWithoutTryingOnWhenHisFittingRoomIsBeingMoved) {
    constexpr std::size_t Impatient = 2;
    ShopFloor::Fill(ShopFloor::AddShelf({0, 0, 5}), 0, 12);
    ShopFloor::AddRegister({0, 0, 10});
    SetPrice(0, 1);
    auto& room = Furniture::FittingRoom.Make({5, 0, 8});
    for (int i = 0; i < 12; ++i) {  // every other customer tries something on
        const Ref<CustomerShop> customer = Enter({{0, 1}}, Impatient);
        const auto goesThere = [&] { return customer->WalkStatus() == CustomerWalkStatus::GoingToFittingRoom; };
        if (!PlayUntil([&] { return !customer || goesThere(); }, 120) || !customer) continue;
        const int satisfied = Report().satisfiedCustomer;
        // The move starts while he is still on his way, so he sets out for a room that is no
        // longer available when he gets there.
        room.Get<Placeable>()->StartMove(false);
        const auto isShut = [&] { return !room.Get<FurnitureInteract>()->InteractionEnabled(); };
        // Stops as soon as the room shuts or he has left. The next check tells which it was: the
        // room must be open, which means nobody went inside.
        EXPECT_TRUE(PlayUntil([&] { return !customer || isShut(); }, 120));
        EXPECT_FALSE(isShut());
        // Compared with the count taken before, because customers who didn't try anything on may
        // already have paid in earlier rounds.
        EXPECT_EQ(Report().satisfiedCustomer, satisfied + 1);
        return;
    }
    ADD_FAILURE() << "nobody went there";
}

TEST_F(CustomerTest, QueuesAndMovesUp) {
    auto& shelf = ShopFloor::AddShelf({0, 0, 4});
    ShopFloor::Fill(shelf, 0, 6);
    auto& cashier = ShopFloor::AddRegister({0, 0, 10}, 3);
    SetPrice(0, 1);
    // With the quick cashier off nobody is served, so the line can fill up and be examined at
    // rest.
    cashier.Owner().Get<ShopFloor::QuickCashier>()->SetEnabled(false);
    std::vector<Ref<CustomerShop>> customers;
    for (int i = 0; i < 3; ++i) customers.emplace_back(Enter({{0, 1}}));
    auto& places = cashier.customersPointHolder.customerPoints;
    // The line is complete when each place has a customer who has stopped within 0.5 of his point.
    // Merely reserving a place while still walking up doesn't count.
    const auto standInLine = [&] {
        return std::ranges::all_of(places, [](auto& place) {
            return place.customer && !place.customer->IsWalking() &&
                   glm::distance(place.customer->Owner().Position(), place.pointTransform->Position()) < 0.5f;
        });
    };
    ASSERT_TRUE(PlayUntil(standInLine, 120));
    EXPECT_EQ(cashier.ItemCountInCasiher(), 1) << "only the first one unloads";
    // Remembered before service starts, since the places are handed on afterwards and this one
    // will then belong to somebody else or to nobody.
    const auto second = places[1].customer;

    cashier.Owner().Get<ShopFloor::QuickCashier>()->SetEnabled(true);
    EXPECT_TRUE(PlayUntil([&] { return places[0].customer == second; }, 5));
    const auto isGone = [](auto& customer) { return !customer; };
    // Waits for all three to leave, after which no place may remain taken.
    EXPECT_TRUE(PlayUntil([&] { return std::ranges::all_of(customers, isGone); }, 120));
    EXPECT_EQ(Report().satisfiedCustomer, 3);
    EXPECT_FALSE(std::ranges::any_of(places, &CashierCustomerPoint::HasCustomer));
}

TEST_F(CustomerTest, QueueMovesUpWhenItsFirstCustomerLeaves) {
    ShopFloor::Fill(ShopFloor::AddShelf({0, 0, 4}), 0, 6);
    auto& cashier = ShopFloor::AddRegister({0, 0, 10}, 3);
    SetPrice(0, 1);
    const Ref<CustomerShop> first = Enter({{0, 1}}), second = Enter({{0, 1}});
    auto& places = cashier.customersPointHolder.customerPoints;
    ASSERT_TRUE(PlayUntil([&] { return places[1].HasCustomer(); }, 120));
    // Whoever is second in line is read from the queue, because the order of arrival need not be
    // the order in which the two entered.
    const auto other = places[1].customer;
    places[0].customer->SetNewMoveTarget(CustomerWalkStatus::GoingToTheExit);
    // No frame passes between the new target and this check, so the queue has to move up within
    // the call itself.
    EXPECT_EQ(places[0].customer, other);
    EXPECT_TRUE(PlayUntil([&] { return !first && !second; }, 120));
    // The one sent away leaves without paying, and only the other counts as satisfied.
    EXPECT_EQ(Report().satisfiedCustomer, 1);
}

TEST_F(CustomerTest, CustomerWhoIsShutInDoesNotHoldUpTheQueue) {
    ShopFloor::Fill(ShopFloor::AddShelf({0, 0, 4}), 0, 6);
    ShopFloor::AddRegister({0, 0, 14}, 3);
    SetPrice(0, 1);
    const Ref<CustomerShop> first = Enter({{0, 1}});
    // He is on his way to the register and so may already have a place in the queue. That is what
    // would hold up others if he kept it while he can't move.
    ASSERT_TRUE(PlayUntil([&] { return first->WalkStatus() == CustomerWalkStatus::MovingToCashier; }, 60));
    Play(2);
    auto& fence = Scenes::Add("fence");
    fence.SetPosition(first->Owner().Position());
    // Four walls make a closed square around him. Each stands 1 from the centre and is 2.5 wide,
    // so it reaches 1.25 to either side, past the outer face of its neighbours at 1 + 0.15 = 1.15,
    // and leaves no gap at the corners.
    for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
        auto& part = fence.AddChild("part");
        part.SetLocalPosition(Engine::FromEuler({0, side, 0}) * Vec3(0, 0, 1));
        part.SetLocalEuler({0, side, 0});
        ShopFloor::AddObstacle(part, {2.5f, 1, 0.3f});
    }
    Play(3);
    const Ref<CustomerShop> second = Enter({{0, 1}});
    // The second customer has to be served and gone while the first is still inside the fence. The
    // first then pays too once it is removed, so giving up his turn must not cost him his
    // purchase.
    EXPECT_TRUE(PlayUntil([&] { return !second; }, 120));
    EXPECT_EQ(Report().satisfiedCustomer, 1);
    fence.Destroy();
    EXPECT_TRUE(PlayUntil([&] { return !first; }, 120));
    EXPECT_EQ(Report().satisfiedCustomer, 2);
}

// Two people head for the same point from 5 away, side by side and 0.6 apart. If each kept making
// way for the other, neither would get close enough to leave, and the 15 seconds would run out.
TEST_F(CustomerTest, CustomersWhoLeaveTogetherDoNotCircleTheExit) {
    auto& exit = *Spawner().spawnPoints.front();
    for (int pair = 0; pair < 12; ++pair) {
        std::vector<Ref<CustomerShop>> both;
        for (const int who : {0, 1}) {
            const Vec3 start = exit.Position() + Vec3(5, 0, who ? 0.3f : -0.3f);
            // The second figure is five further on in the list, wrapping at its end, so the twelve
            // rounds try different pairings. Round 0, for example, starts with figures 0 and 5.
            auto& one =
                *CustomerFigures()[(pair + who * 5) % CustomerFigures().size()]->Make(start).Get<CustomerShop>();
            one.Setup(&exit, nullptr);
            one.SetNewMoveTarget(CustomerWalkStatus::GoingToTheExit);
            both.emplace_back(one);
        }
        // Both have to be gone. The last argument is the time step, here a sixtieth of a second.
        EXPECT_TRUE(PlayUntil([&] { return !both.front() && !both.back(); }, 15, 1 / 60.0f)) << pair;
    }
}

TEST_F(CustomerTest, CustomersChangeRegistersWhenNobodyServesThem) {
    ShopFloor::Fill(ShopFloor::AddShelf({0, 0, 4}), 0, 6);
    auto& theirs = ShopFloor::AddRegister({-3, 0, 10}, 3);
    theirs.Owner().Get<ShopFloor::QuickCashier>()->SetEnabled(false);
    SetPrice(0, 1);
    const Ref<CustomerShop> first = Enter({{0, 1}}), second = Enter({{0, 1}});
    // Goods must already lie on the counter, so that the change of register also has to deal with
    // a customer who has unloaded.
    ASSERT_TRUE(PlayUntil([&] { return theirs.HasItemInCashier() && theirs.HasCustomerInPoints(); }, 120));
    ShopFloor::AddRegister({3, 0, 10}, 3).SetHasWorker(true);
    // A player at the register counts as service, even if nothing is scanned. Forty seconds are
    // longer than the 30 within which the customers must have gone once he leaves.
    theirs.HasPlayer = true;
    Play(40);
    EXPECT_TRUE(theirs.HasItemInCashier()) << "the player serves them";
    theirs.HasPlayer = false;
    EXPECT_TRUE(PlayUntil([&] { return !theirs.HasCustomer(); }, 30));
    // Nothing may stay behind on the old counter. Both then pay at the new register, which shows
    // that the goods went with them.
    EXPECT_FALSE(theirs.HasItemInCashier());
    EXPECT_TRUE(PlayUntil([&] { return !first && !second; }, 60));
    EXPECT_EQ(Report().satisfiedCustomer, 2);
}

// Three people wait at a register that has a worker but makes no progress. A second register
// changes nothing while it is unstaffed; as soon as the player sits there, one customer goes over
// and the others stay.
TEST_F(CustomerTest, NextCustomerGoesToAnIdleCashier) {
    ShopFloor::Fill(ShopFloor::AddShelf({0, 0, 4}), 0, 6);
    auto& busy = ShopFloor::AddRegister({-3, 0, 10}, 3);
    busy.Owner().Get<ShopFloor::QuickCashier>()->SetEnabled(false);
    busy.SetHasWorker(true);
    SetPrice(0, 1);
    for (int i = 0; i < 3; ++i) Enter({{0, 1}});
    // Counts the taken places of a queue. The register is a parameter because both queues are
    // compared.
    const auto countWaiting = [](const CashierController& cashier) {
        return std::ranges::count_if(cashier.customersPointHolder.customerPoints, &CashierCustomerPoint::HasCustomer);
    };
    ASSERT_TRUE(PlayUntil([&] { return busy.HasItemInCashier() && countWaiting(busy) == 3; }, 120));
    auto& players = ShopFloor::AddRegister({3, 0, 10}, 3);
    players.Owner().Get<ShopFloor::QuickCashier>()->SetEnabled(false);
    Play(10);
    EXPECT_EQ(countWaiting(busy), 3) << "nobody sits there";
    players.HasPlayer = true;
    EXPECT_TRUE(PlayUntil([&] { return players.HasItemInCashier(); }, 30));
    // Ten more seconds make sure that nobody else follows: the split has to remain at two and one.
    Play(10);
    EXPECT_EQ(countWaiting(busy), 2) << "he who comes next is soon served there, too";
    EXPECT_EQ(countWaiting(players), 1);
}

TEST_F(CustomerTest, StacksGoodsOnTheCounter) {
    // This shelf stays empty; the goods are on the four shelves made below. At the end it must
    // still have no products.
    auto& shelf = ShopFloor::AddShelf({0, 0, 4});
    // Equal heights of 0.3 make the expected positions on the counter simple multiples.
    for (std::size_t i = 0; i < 4; ++i) Product(i).productData.height = 0.3f;
    for (std::size_t i = 0; i < 4; ++i)
        ShopFloor::Fill(ShopFloor::AddShelf({static_cast<float>(i) * 2 - 4, 0, 6}), i, 1);
    auto& cashier = ShopFloor::AddRegister({0, 0, 10});
    cashier.Owner().Get<ShopFloor::QuickCashier>()->SetEnabled(false);
    for (std::size_t i = 0; i < 4; ++i) SetPrice(i, 1);
    // Product 0 is first on the shopping list but becomes a hat, so the order in which the goods
    // are laid down has to differ from the list: it must come last, as child 3.
    Product(0).productData.productsLocation = Game::ProductsLocation::Hat;
    Enter({{0, 1}, {1, 1}, {2, 1}, {3, 1}});
    ASSERT_TRUE(PlayUntil([&] { return cashier.ItemCountInCasiher() == 4; }, 200));
    const auto& top = *cashier.itemDropStartPoint->Child(3).Get<Game::ProductsInfo>();
    EXPECT_EQ(top.Product().specialId, Product(0).productData.specialId) << "nothing lies on a hat";
    EXPECT_TRUE(shelf.ProductsInfoList().empty());
    // Local positions of the goods in the order of the children. The first two lie at heights 0.3
    // and 0.6, the other two at 0 and 0.3 in a second pile that is 0.35 further along z.
    const Vec3 places[] = {{0, 0.3f, 0}, {0, 0.6f, 0}, {0, 0, 0.35f}, {0, 0.3f, 0.35f}};
    for (std::size_t i = 0; i < 4; ++i) {
        const Vec3 place = cashier.itemDropStartPoint->Child(i).LocalPosition();
        EXPECT_LT(glm::distance(place, places[i]), 0.02f) << i << ": " << place.y << ", " << place.z;
    }
}

TEST_F(CustomerTest, CartAddsUpProductsAndPrices) {
    CustomerCartHolder cart;
    auto& shirt = ShopFloor::MakeProduct(0);
    auto& spare = ShopFloor::MakeProduct(0);
    cart.AddItemToCart(Product(0).productData, 10, &shirt);
    // With one piece of a kind in the cart the result is null, so callers have to expect that.
    EXPECT_EQ(cart.TakeSpareItem(), nullptr) << "nobody parts with the only one";
    cart.AddItemToCart(Product(0).productData, 12, &spare);
    cart.AddItemToCart(Product(1).productData, 5, &ShopFloor::MakeProduct(1));
    // Adding the second shirt at 12 raises the first from 10 to 12 as well: 2 * 12 + 5 = 29.
    EXPECT_EQ(cart.GetTotalPrice(), 29) << "the newest price holds for all of a kind";
    EXPECT_EQ(cart.GetTotalProductCount(), 3);
    // The spare item is the one added first. The total falls by one shirt to 12 + 5 = 17, and the
    // remaining shirt is the next to be taken out.
    EXPECT_EQ(cart.TakeSpareItem(), &shirt);
    EXPECT_EQ(cart.GetTotalPrice(), 17);
    EXPECT_EQ(cart.TakeNextItem(), &spare);
}

TEST_F(CustomerTest, CustomerFetchesProductsFromFreeShelvesFirst) {
    auto& busy = ShopFloor::AddShelf({-3, 0, 6});
    auto& free = ShopFloor::AddShelf({3, 0, 6});
    ShopFloor::Fill(busy, 0, 1);
    ShopFloor::Fill(free, 1, 1);
    ShopFloor::AddRegister({0, 0, 10});
    const Vec3 place = busy.itemTakePoints.front()->Position();
    // Another customer stands exactly on the place in front of the first shelf and is known to the
    // spawner, which makes that shelf the occupied one.
    Spawner().Welcome(*CustomerFigures()[1]->Make(place).Get<CustomerShop>());
    auto& customer = Enter({{0, 1}, {1, 1}});
    // Forces the decision now. Product 0 comes first on the list, but the target must be the shelf
    // with product 1, because nobody stands there.
    customer.UpdateMovementStatus();
    EXPECT_EQ(customer.Target(), free.itemTakePoints.front().Get());
    // Only the product on the occupied shelf is left on the list, so no free shelf can serve as a
    // way round. He may hold back for a while but has to go there within 180 seconds.
    customer.BuyModelList.pop_back();
    customer.UpdateMovementStatus();
    EXPECT_TRUE(PlayUntil([&] { return customer.Target() == busy.itemTakePoints.front().Get(); }, 180, 0.05f))
        << "there is no other place, and he doesn't wait for ever";
}

TEST_F(CustomerTest, CustomersAvoidOccupiedShelvesAndMannequins) {
    // Makes a piece of furniture, puts product 0 into its first slot and returns that slot, whose
    // take points are needed later.
    const auto fill = [](const Engine::Template& furniture, Vec3 place) -> auto& {
        auto& slot = *furniture.Make(place).GetInChildren<PlaceableInteractInfo>();
        slot.Put(*Product(0).productData.productPrefab->Make().Get<ProductsInfo>());
        return slot;
    };
    fill(Furniture::ClothesShelf, {0, 0, 6});
    const auto& mannequin = fill(Furniture::MannequinMan, {6, 0, 6});
    auto& chair = Scenes::Add("chair");
    chair.SetPosition({0.4f, 0, 6.9f});  // somebody sent to its place stands beside it
    ShopFloor::AddObstacle(chair, {0.4f, 1, 0.8f});
    Frames(20);
    auto& store = *VelmoraController::Instance;
    const auto& other = CustomerFigures()[0]->Make({-4, 0, 3});
    const auto& wanted = Product(0).productData.specialId;
    Ref<Engine::SceneObject> place;
    // Both searches return whether there is a place and write it to the last reference they are
    // given. They have to succeed here, or the failures at the end would prove nothing.
    ASSERT_TRUE(store.GetShelfByModelID(wanted, other, place, false));
    ASSERT_TRUE(store.GetRandomMannequin(other, place));

    const auto stand = [](Vec3 where) { Spawner().Welcome(*CustomerFigures()[1]->Make(where).Get<CustomerShop>()); };
    // Every place in front of the mannequin is taken, because a single free one would be enough
    // for the search to succeed.
    for (const auto& point : mannequin.ItemTakePoints()) stand(point->Position());
    // This person stands beside the shelf's own place, where the chair forces people to stand. The
    // shelf must count as occupied even though nobody is exactly on its point.
    stand({-0.3f, 0, 6.75f});
    EXPECT_FALSE(store.GetShelfByModelID(wanted, other, place, false));
    EXPECT_FALSE(store.GetRandomMannequin(other, place));
}

TEST_F(CustomerTest, CustomersSayWhyTheyLeaveEmptyHanded) {
    constexpr int Later = 20;  // by then few customers complain aloud
    WorldManager::Instance->SetTotalDays(Later);
    ShopFloor::AddShelf({0, 0, 6});
    ShopFloor::AddRegister({0, 0, 10});
    for (int i = 0; i < 5; ++i) {
        auto& customer = Enter({{0, 1}});
        // Asks for the decision directly, without letting time pass. The shelf is empty, so each
        // of the five must give the reason at once; were it left to chance, one of them would
        // probably stay silent.
        customer.UpdateMovementStatus();
        EXPECT_TRUE(Says(customer, "ThisProductIsNotAvailable"));
    }
}

TEST_F(CustomerTest, CustomersAtTheSameRailDoNotOverlap) {
    constexpr float Shoulders = 0.55f;
    const auto points = Furniture::Rail.Make({0, 0, 6}).GetInChildren<PlaceableInteractInfo>()->ItemTakePoints();
    Frames(5);
    std::vector<Engine::SceneObject*> people;
    for (const auto& point : points) {
        // People come from the left and the right in turn, and each starts 1 further along z than
        // the last, so that they don't stand in each other's way at the start.
        const float x = people.size() % 2 == 0 ? -4 : 4;
        people.push_back(&CustomerFigures()[1]->Make({x, 0, 3 + static_cast<float>(people.size())}));
        people.back()->Get<Trekmont::Walker>()->GoTo(point.Get());
    }
    Play(15);
    // Goes through all pairs and skips a person compared with himself. Closer than 0.55, two
    // bodies would overlap at the shoulders.
    for (const auto* one : people)
        for (const auto* other : people)
            EXPECT_TRUE(one == other || glm::distance(one->Position(), other->Position()) > Shoulders);
}

TEST_F(CustomerTest, CustomersFaceForwardWhileSteppingAside) {
    std::vector<std::pair<Engine::SceneObject*, float>> people;  // with the direction in which they walk
    // The shelves are 1 wide and centred at x = -1 and 1, so the aisle between them is also 1
    // wide, from -0.5 to 0.5. People who meet there have to step aside.
    for (const float side : {-1.0f, 1.0f})
        ShopFloor::AddObstacle(Scenes::Add("shelf"), {1, 2, 3}).SetPosition({side, 0, 8});
    Frames(20);
    for (int i = 0; i < 8; ++i) {
        // Even numbers walk towards negative z and odd ones towards positive z. Person 0 starts at
        // 8 + 2 = 10 and heads for 2, person 1 starts at 8 - 2.4 = 5.6 and heads for 14, so two
        // groups of four meet in the aisle.
        const float way = i % 2 ? 1.0f : -1.0f, start = 2 + 0.4f * static_cast<float>(i);
        auto& person = CustomerFigures()[1]->Make({0, 0, 8 - way * start}, Engine::LookRotation({0, 0, way}));
        auto& goal = Scenes::Add("goal");
        goal.SetPosition({0, 0, 8 + way * 6});
        person.Get<Trekmont::Walker>()->GoTo(&goal);
        people.emplace_back(&person, way);
    }
    for (int i = 0; i < 120; ++i) {
        Play(0.05f, 0.05f);
        // Checked after each step of 0.05 over six seconds, since a short turn would otherwise go
        // unnoticed. A positive product means that the person faces less than 90 degrees away from
        // his direction.
        for (const auto& [person, way] : people) ASSERT_GT(person->Forward().z * way, 0) << i;
    }
}

/// Products from baskets and the counter are then on the floor, for stockers or the player to pick up.
TEST_F(CustomerTest, CustomersDropEverythingAndLeaveWhenTheReportOpens) {
    auto& shelf = ShopFloor::AddShelf({0, 0, 4});
    ShopFloor::Fill(shelf, 0, 8);
    // Nobody scans anything, so goods that reach the counter stay there and nothing is sold before
    // the report opens.
    ShopFloor::AddRegister({0, 0, 10}).Owner().Get<ShopFloor::QuickCashier>()->SetEnabled(false);
    SetPrice(0, 1);
    Frames(5);
    for (int i = 0; i < 4; ++i) Spawner().TrySpawnNewCustomer();
    // Replaces the random lists: four customers want two each, exactly the eight on the shelf. An
    // empty shelf therefore means that all of them are in customers' hands or on the counter.
    for (const auto& customer : Spawner().SpawnedCustomerList()) customer->BuyModelList = {{Product(0).productData, 2}};
    ASSERT_TRUE(PlayUntil([&] { return shelf.PlacedProductsCount() == 0; }, 120));
    Play(3);
    // The shop closes before the spawner is switched on again, so that no new customers take the
    // place of those who leave.
    VelmoraController::Instance->marketOpenStatus = MarketOpenStatus::Close;
    Spawner().SetEnabled(true);
    UI::DailyReportEvents::OnDailyReportOpen();
    Play(1.3f, 0.1f);  // works at a low frame rate too
    EXPECT_TRUE(Spawner().SpawnedCustomerList().empty());
    EXPECT_TRUE(Scenes::FindAll<CustomerShop>().empty());
    const auto goods = Scenes::FindAll<ProductsInfo>();
    EXPECT_EQ(goods.size(), 8u);
    for (const auto* item : goods) {
        // Each product has to be collectable, visible and free of any parent, so that it doesn't
        // disappear together with a basket or a customer.
        EXPECT_TRUE(item->AisleWorkerCanCollectThis() && item->Owner().IsActive() && !item->Owner().Parent());
        // The goods have to be back at nearly full size, not left shrunk.
        EXPECT_GT(item->Owner().LocalScale().x, 0.9f);
    }
}

/// Also beside the computer and against its screen, not in the air above the mouse.
TEST_F(CustomerTest, DroppedProductsLieFlat) {
    constexpr Vec3 Place{0, 0, 6};
    Furniture::Desk.Make(Place);
    Frames(3);
    for (int i = 0; i < 40; ++i) {
        // Drops each product from above a random spot over the desk, up to 0.8 to the side and 0.4
        // to the front or back, so that some meet the things standing on it.
        const Vec3 above = Place + Vec3(Random::Range(-0.8f, 0.8f), 1.6f, Random::Range(-0.4f, 0.4f));
        auto& product = Product(i % 3).productData.productPrefab->Make(above);
        const auto turn = [] { return Random::Range(0.0f, 360.0f); };
        product.SetEuler({turn(), turn(), turn()});
        product.Get<ProductsInfo>()->MoveTo(ProductPlace::Floor);
        Play(8);
        // The limit of 0.9 lets products lie on the desk or the floor but not come to rest higher
        // up. For the next check either side may face upwards, as the absolute value shows, with a
        // tilt of up to about 37 degrees.
        EXPECT_LT(product.Position().y, 0.9f) << "it floats above the desk, at " << product.Position().x;
        EXPECT_GT(std::abs(product.Up().y), 0.8f) << "it stands on its edge";
        // Removed before the next round, so that products don't pile up on each other.
        product.Destroy();
    }
}

TEST_F(CustomerTest, CustomersKeepTheirCartsWhenTheGameIsLoaded) {
    Load("Store");
    // SetUp prepared the other scene, so opening the shop and stopping the spawner have to be
    // repeated for this one.
    Frames(5);
    ShopFloor::Open();
    Spawner().SetEnabled(false);
    const auto& entry = Product(0).productData;
    const Engine::Template& recipe = *entry.productPrefab;
    // Counts products that lie about freely: without a parent, with an active collider and not far
    // below the floor. Goods in a cart must not be among them, either before or after loading.
    const auto countLoose = [] {
        return std::ranges::count_if(Scenes::FindAll<ProductsInfo>(), [](auto* item) {
            return !item->Owner().Parent() && item->productBoxCollider->Enabled() && item->Owner().Position().y > -1;
        });
    };
    // Taken before anything is added, because the store may already contain loose products. One
    // more is made below, which gives the before + 1 expected at the end.
    const auto before = countLoose();
    const Ref<CustomerShop> customer = Enter({{0, 2}});
    SetPrice(0, 1);
    recipe.Make();
    constexpr Vec3 Furnished[] = {{-6, 0, 1}, {-6, 0, 8}, {2, 0, 8}, {8, 0, 5}};
    for (const Vec3 place : Furnished) Furniture::Stool.Make(place);
    ASSERT_TRUE(PlayUntil([&] { return customer->CustomerCarts().GetTotalProductCount() == 2; }, 120));
    Play(2);
    ASSERT_TRUE(Spawner().TrySpawnNewCustomer());
    // Only the customer from the spawner is counted, since Enter sets one up without it. After
    // loading the number must still be 1: restored customers are not new visitors.
    EXPECT_EQ(Report().totalCustomerCount, 1);
    auto& levels = *Trekmont::LevelManager::Instance();
    levels.SaveGame();
    // Saving has to be complete before the load that reads it back.
    FinishSaving();
    levels.LoadGame();
    ASSERT_TRUE(PlayUntil([&] { return !levels.IsLoading(); }, 10));
    // Each stool must block its spot again after loading: there may be no walkable point within
    // 0.05 of it.
    for (const Vec3 place : Furnished) EXPECT_FALSE(Engine::Navigation::Nearest(place, 0.05f)) << "nobody walks there";
    EXPECT_EQ(Report().totalCustomerCount, 1);
    std::vector<int> carts;
    for (const auto& one : Spawner().SpawnedCustomerList())
        carts.push_back(one->CustomerCarts().GetTotalProductCount());
    // Both customers come back in their old order, one with two products and one with an empty
    // cart.
    EXPECT_EQ(carts, (std::vector{2, 0}));
    Play(2);
    // After two seconds the one loose product is the only addition, so the two in the cart were
    // neither dropped nor duplicated.
    EXPECT_EQ(countLoose(), before + 1);
}

TEST_F(CustomerTest, CustomersComeMoreOftenAsTheDaysGoBy) {
    // Shortest and longest are the bounds in seconds for the wait between the first and second
    // customer of the day.
    struct Row {
        int day, ads;
        float shortest, longest;
    };
    ShopFloor::AddShelf({0, 0, 6});
    // Two ads shorten the wait by a tenth: 12.96 * 0.9 = 11.66 and 15.25 * 0.9 = 13.73. Later days
    // shorten it too, down to about five seconds on day 200.
    for (const auto& [day, ads, shortest, longest] : {Row{0, 0, 12.96f, 15.25f},
                                                      {0, 2, 11.66f, 13.73f},
                                                      {36, 0, 5.63f, 7.01f},
                                                      {41, 0, 5.63f, 6.48f},
                                                      {200, 0, 4.39f, 5.19f}}) {
        ShopFloor::WorldManager::Instance->SetTotalDays(day);
        Spawner().AdsCount = ads;
        Spawner().SetEnabled(true);
        // Day and ads are set and the spawner is running before the new day is announced, so the
        // first waiting time already depends on them.
        ShopFloor::WorldManager::OnNextDayStarted();
        const auto count = [] { return Report().totalCustomerCount; };
        const int before = count();
        ASSERT_TRUE(PlayUntil([&] { return count() > before; }, 3)) << "the first one comes soon";
        float waited = 0;
        // Counts time in frames of 0.02 seconds from the first customer's arrival until the next
        // one. The limit of 20 lies above the longest wait in the table, so a missing customer
        // fails the check below instead of looping for ever.
        for (; count() == before + 1 && waited < 20; waited += 0.02f) Frames(1);
        // The small tolerances make up for measuring in whole frames.
        EXPECT_GE(waited, shortest - 0.03f) << "day " << day;
        EXPECT_LE(waited, longest + 0.05f) << "day " << day;
        Spawner().SetEnabled(false);
    }
}

TEST_F(CustomerTest, CustomersMostlyWantProductsTheShopHas) {
    // Only product 3 is in the shop, so each wish for anything else is one that can't be met.
    ShopFloor::Fill(ShopFloor::AddShelf({0, 0, 6}), 3, 1);
    Frames(2);
    auto& customer = Enter({});
    int offered = 0, wishes = 0;
    for (const auto& [day, most] : {std::pair{0, 3}, {12, 7}, {80, 19}}) {
        ShopFloor::WorldManager::Instance->SetTotalDays(day);
        int longest = 0;
        for (int i = 0; i < 300; ++i) {
            // Each call must replace the previous list. If it only added to it, products would
            // occur twice and the lengths would exceed the maximum for the day.
            Spawner().SetCustomerBuyModelList(customer);
            int length = 0;
            std::set<std::string> different;
            for (const auto& entry : customer.BuyModelList) {
                length += entry.buyCount;
                different.insert(entry.productData.specialId);
                if (entry.productData.specialId == Product(3).productData.specialId) offered += entry.buyCount;
            }
            // A product may be wanted several times but only as a count in one entry, so there are
            // as many ids as entries.
            EXPECT_EQ(different.size(), customer.BuyModelList.size());
            EXPECT_GE(length, 1);
            longest = std::max(longest, length);
            wishes += length;
        }
        // The longest of 300 lists must reach the maximum exactly, not merely stay below it. The
        // fixed seed keeps this from depending on luck.
        EXPECT_EQ(longest, most) << "day " << day;
    }
    // Counts pieces over all three days rather than lists: about 95 in 100 have to be of the
    // product on the shelf.
    EXPECT_NEAR(static_cast<double>(offered) / wishes, 0.95, 0.02);
}

TEST_F(CustomerTest, SpeaksOneMessageAtATime) {
    auto& bubble = *AddSpeechBubble(Scenes::Add("somebody")).Get<UI::CustomerSpeechBubble>();
    const auto shown = [&] { return bubble.speechTextParent->Owner().IsActive(); };
    EXPECT_FALSE(shown());
    bubble.ShowMessage("first");
    Play(8);
    bubble.ShowMessage("second, and longer");
    EXPECT_EQ(bubble.speechText->Text().find("second"), 0u) << "the face comes last";
    // The bubble fits its current text with 40 to spare in width, so a longer message has to widen
    // it.
    EXPECT_NEAR(bubble.speechTextParent->size.x, bubble.speechText->PreferredSize().x + 40, 0.1f);
    // By now 19.5 seconds have passed since the first message but only 11.5 since the second. The
    // bubble is still there, so a new message starts the time afresh; it is gone by 12.5.
    Play(11.5f);
    EXPECT_TRUE(shown());
    Play(1);
    EXPECT_FALSE(shown());
    Engine::Localisation::Select("ar");
    bubble.ShowMessage({"CustomerMessages", "StoreFull"});
    EXPECT_EQ(bubble.speechText->Text().find("<color"), 0u) << "in Arabic, the face comes first";
}

TEST_F(CustomerTest, SpeechBubbleIsReadableAtAnyDistance) {
    AddEyes();
    auto& speaker = Scenes::Add("somebody");
    auto& bubble = *AddSpeechBubble(speaker).Get<UI::CustomerSpeechBubble>();
    bubble.ShowMessage({"CustomerMessages", "StoreFull"});
    // Moves the speaker, checks that the bubble lies within the left, right and lower edges of the
    // screen and returns its height in pixels. The bubble is centred on the canvas, so its corners
    // are half its size from the middle.
    const auto sizeAt = [&](Vec3 place) {
        speaker.SetPosition(place);
        Frames(2);
        const auto& canvas = *bubble.Owner().Get<Engine::Canvas>();
        const Engine::Vec2 half = bubble.speechTextParent->size * 0.5f, middle = canvas.worldSize * 0.5f;
        const auto from = canvas.ToScreen(middle - half), to = canvas.ToScreen(middle + half);
        const auto screen = Engine::Application::ScreenPixels();
        EXPECT_GE(std::min(from.x, from.y), 0) << place.x << ", " << place.z;
        EXPECT_LE(to.x, screen.x) << place.x << ", " << place.z;
        return to.y - from.y;
    };
    const float most = sizeAt({0, 0, 2});
    // Closer than 2 the bubble must not grow any more, to within a pixel, even if the speaker
    // stands to one side.
    for (const Vec3 near : {Vec3(0, 0, 0.5f), {0.3f, 0, 0.6f}, {-0.7f, 0, 1.2f}}) EXPECT_NEAR(sizeAt(near), most, 1);
    const float farther = sizeAt({0, 0, 8});
    EXPECT_LT(farther, most * 0.7f);
    EXPECT_NEAR(sizeAt({0, 0, 16}), farther, 1) << "no smaller than can be read";

    const auto isShownAt = [&](Vec3 place) {
        speaker.SetPosition(place);
        Frames(2);
        return bubble.Owner().Get<Engine::Canvas>()->Enabled();
    };
    EXPECT_TRUE(isShownAt({1, 0, 2}));
    // At x = 4 and z = 2 he is about 63 degrees off the line of sight and so out of view.
    EXPECT_FALSE(isShownAt({4, 0, 2})) << "nobody is there whose words these could be";
    for (const float aside : {0.0f, 1.1f, -1.1f}) {
        EXPECT_TRUE(isShownAt({aside, 0, 2}));
        const float speaks = Engine::Camera::WorldToScreen({aside, 1.7f, 2})->x;
        // The bubble may shift, but its tail has to point within 10 pixels of the speaker's own
        // position on screen.
        EXPECT_NEAR(bubble.tail->ScreenPosition().x, speaks, 10) << "not at somebody beside him";
    }
    EXPECT_TRUE(isShownAt({0, 0, 2}));
    constexpr float UpToHisFace = 1.5f;  // the words would seem to be the other person's
    for (const auto& [layer, high] :
         {std::pair{Engine::Layers::Wall, 3.0f}, {Engine::Layers::People, 3}, {Engine::Layers::People, UpToHisFace}}) {
        auto& between = Scenes::Add("between");
        between.SetLayer(layer);
        // The box stands on the ground halfway between the eyes and the speaker. Its centre is at
        // half its height, so a height of 1.5 reaches from 0 to 1.5.
        between.SetPosition({0, high / 2, 1});
        between.Add<Engine::BoxCollider>().SetSize({0.4f, high, 0.1f});
        EXPECT_FALSE(isShownAt({0, 0, 2})) << layer << ", " << high;
        // Taken away again, so that the next round tests its own obstacle and not this one.
        between.SetActive(false);
    }
    Scenes::Add("controls").Add<Trekmont::Focus>();
    // Nothing stands between them any more, so the focus taken by a pause screen is what has to
    // hide the bubble.
    const auto screen = Trekmont::Focus::Take(Trekmont::Focus::Mode::Pause);
    EXPECT_FALSE(isShownAt({0, 0, 2}));
}

TEST_F(CustomerTest, SpeechBubbleAvoidsReservedScreenAreas) {
    AddEyes();
    auto& speaker = Scenes::Add("somebody");
    auto& bubble = *AddSpeechBubble(speaker).Get<UI::CustomerSpeechBubble>();
    bubble.ShowMessage({"General2", "StorageFull"});
    auto& lesson = *Engine::Ui::AddObject(Engine::Ui::AddScreen("page"), "lesson").Get<Engine::Rect>();
    lesson.Owner().Add<Trekmont::UISystem::ReservedScreenArea>();
    for (const float side : {0.0f, 1.0f}) {
        // Puts the area in the upper left corner first and then in the upper right; the horizontal
        // offset is 24 or 24 - 48 = -24, so it keeps the same distance from either edge.
        lesson.At({side, 1}, {24 - 48 * side, -126}).Sized(340, 120);
        for (float x = -2; x <= 2; x += 0.2f) {
            speaker.SetPosition({x, 0, 2.2f});
            Frames(2);
            const auto& board = *bubble.Owner().Get<Engine::Canvas>();
            // Hiding is an accepted way to avoid the area, so only visible bubbles are measured.
            if (!board.Enabled()) continue;
            const Engine::Vec2 middle = board.ToScreen(board.worldSize * 0.5f);
            const auto corner = board.ToScreen((board.worldSize - bubble.speechTextParent->size) * 0.5f);
            // The gap on each axis: the distance of the centres minus half of both sizes. With
            // centres 300 apart and half widths of 100 and 170, it is 30. Two rectangles are apart
            // if the gap is positive on at least one axis, hence the maximum below.
            const auto apart =
                glm::abs(middle - lesson.ScreenPosition()) - (middle - corner) - lesson.LayoutSize() * 0.5f;
            EXPECT_GT(std::max(apart.x, apart.y), 0) << x;
        }
    }
}

TEST_F(CustomerTest, CentralSpeechBubbleHidesOverlappingBubbles) {
    auto& eyes = AddEyes();
    std::vector<const Engine::Canvas*> boards;
    // The first two stand close enough for their bubbles to overlap, the third well to the side.
    // At a distance of 4, their directions are about -4, 4 and 27 degrees.
    for (const float x : {-0.3f, 0.3f, 2.0f}) {
        auto& speaker = Scenes::Add("somebody");
        speaker.SetPosition({x, 0, 4});
        auto& board = AddSpeechBubble(speaker);
        board.Get<UI::CustomerSpeechBubble>()->ShowMessage("Far too dear!");
        boards.push_back(board.Get<Engine::Canvas>());
    }
    // Turns the eyes and returns one character per bubble, x for visible and - for hidden.
    const auto read = [&](float yaw) {
        eyes.SetEuler({0, yaw, 0});
        Frames(1);
        std::string shown;
        for (const auto* board : boards) shown += board->Enabled() ? 'x' : '-';
        return shown;
    };
    Frames(2);
    EXPECT_EQ(read(-5), "x-x");
    // At 0.5 degrees the second speaker is already slightly nearer to the centre, yet the first
    // keeps his bubble. Without this margin the two would flicker when the view moves a little.
    EXPECT_EQ(read(0.5f), "x-x") << "a breath changes nothing";
    // At 8 degrees the second is about 4 degrees off and the first about 12, which is clear enough
    // to switch. Going back to -0.5 must not undo it.
    EXPECT_EQ(read(8), "-xx");
    EXPECT_EQ(read(-0.5f), "-xx");
}

/// Whatever the player does to the shop meanwhile, nobody stays for ever, and nothing stays reserved for customers who
/// have left.
class CustomerDayTest : public CustomerTest, public testing::WithParamInterface<int> {};

TEST_P(CustomerDayTest, AllCustomersLeaveAfterADayOfRearrangedFurniture) {
    // Replaces the seed from SetUp, so each parameter value gives a different but repeatable day.
    Random::Seed(static_cast<std::uint64_t>(GetParam()));
    std::vector<Engine::SceneObject*> furniture;
    for (int i = 0; i < 12; ++i) {
        // Three rows of four shelves: number 5, for example, stands at x = 3.5 - 6 = -2.5 and z =
        // 6. The same formula puts them back at the end of the day.
        auto& shelf = ShopFloor::AddShelf({static_cast<float>(i % 4) * 3.5f - 6, 0, 3 + static_cast<float>(i / 4) * 3});
        ShopFloor::Fill(shelf, static_cast<std::size_t>(i % 5), 12);
        // Keeps the root object, so that moving a piece later moves all of it and not just the
        // part with the shelf component.
        furniture.push_back(&shelf.Owner().Root());
    }
    for (std::size_t i = 0; i < 5; ++i) Prices(i).playerEnteredPrice = Prices(i).avarageSellPrice;
    ShopFloor::AddRegister({-4, 0, 12});
    ShopFloor::AddRegister({4, 0, 12}, 2);
    for (const float z : {5.0f, 8.0f}) Furniture::FittingRoom.Make({9, 0, z}, Engine::FromEuler({0, 270, 0}));
    auto& door = *Scenes::FindObject("door")->Get<Engine::NavObstacle>();
    ShopFloor::WorldManager::Instance->SetTotalDays(20);

    // 150 steps of two seconds make 300 seconds of play. A customer is added at every other step
    // while there are fewer than 30.
    for (int step = 0; step < 150; ++step) {
        if (step % 2 == 0 && Spawner().SpawnedCustomerList().size() < 30) Spawner().TrySpawnNewCustomer();
        if (step % 5 == 0) {  // also right on top of people, and in their way
            auto& piece = *furniture[static_cast<std::size_t>(Random::Range(0, 12))];
            piece.SetPose({Random::Range(-8.0f, 7.0f), 0, Random::Range(1.0f, 11.0f)},
                          Engine::FromEuler({0, Random::Range(0.0f, 360.0f), 0}));
        }
        // Shuts the door for the last six of each 25 steps, twelve seconds at a time, so people
        // are caught both inside and outside.
        door.SetEnabled(step % 25 > 18);
        Play(2, 0.05f);
    }
    EXPECT_GT(Report().satisfiedCustomer, 5);

    // The door opens and the shelves return to their rows before the final wait, so anyone who
    // still stays is held by his own state and not by the furniture.
    door.SetEnabled(false);
    for (int i = 0; i < 12; ++i) {
        furniture[static_cast<std::size_t>(i)]->SetPose(
            {static_cast<float>(i % 4) * 3.5f - 6, 0, 3 + static_cast<float>(i / 4) * 3}, Engine::NoRotation);
    }
    const bool allLeft = PlayUntil([] { return Spawner().SpawnedCustomerList().empty(); }, 400, 0.05f);
    // Names each customer who is left with place, status and cart, since the bare fact that
    // somebody stayed wouldn't show where he got stuck.
    for (const auto* customer : Scenes::FindAll<CustomerShop>()) {
        const Vec3 place = customer->Owner().Position();
        ADD_FAILURE() << "still at " << place.x << ", " << place.z << ", status "
                      << static_cast<int>(customer->WalkStatus()) << ", walking " << customer->IsWalking() << ", items "
                      << customer->CustomerCarts().GetTotalProductCount();
    }
    EXPECT_TRUE(allLeft);
    // An empty shop isn't enough: a place in a queue or a fitting room still marked as taken would
    // keep later customers from using it.
    for (const auto& cashier : VelmoraController::Instance->cashierList) {
        for (const auto& place : cashier->customersPointHolder.customerPoints) EXPECT_FALSE(place.HasCustomer());
    }
    for (const auto& room : VelmoraController::Instance->fittingrooms) EXPECT_FALSE(room->HasCustomer);
}
// The upper bound is excluded, so the seeds are 1 to 4.
INSTANTIATE_TEST_SUITE_P(Seeds, CustomerDayTest, testing::Range(1, 5));

}  // namespace
}  // namespace Velmora::Game
