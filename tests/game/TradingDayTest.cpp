/*
 * Plays the shop through a day of trade, and through repeated quitting, while keeping its own
 * books beside those of the game. BeginGame and the first count of the goods set the starting
 * values, ServeCustomer changes them with each sale, and CheckAccounts compares them with the game
 * after each stage. Trade moves time on and serves whoever has put goods on the counter. Goods
 * that are merely moved, thrown or carried must leave the books as they are.
 */
#include <algorithm>
#include <set>

#include "content/furniture/Furniture.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Template.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/UI/StartNextDay/EndOfDayReport.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora::Game {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Inputs::PlayerActionType;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

/// A first day of trade, played by hand from the first screen to the next morning.
class TradingDayTest : public ShopPlayTest {
protected:
    /// No loose product may be hidden, shrunk or out of reach.
    static void CheckLooseGoods() {
        for (const auto* product : AllGoods()) {
            if (product->placeableInteractInfo && product->placeableInteractInfo->Holds(*product)) continue;
            const auto& object = product->Owner();
            const bool isReachedFor = product->Place() == ProductPlace::Chosen;
            const bool isScanned = product->Place() == ProductPlace::Bag;
            // These goods are on their way in a hand, into the bag or with a customer, so their
            // size and place are allowed to differ.
            if (isReachedFor || isScanned || object.GetInParents<CustomerShop>()) continue;
            const bool hangs = object.Parent();  // in a fitting room, where the player aims at the hook
            EXPECT_TRUE(object.IsActive() && (hangs || product->productBoxCollider->Enabled())) << object.name;
            EXPECT_GT(object.LocalScale().x, 0.9f) << object.name;
            // Allows heights from -0.1 to 2.3 metres, so anything that fell through the floor or
            // hangs too high is found.
            EXPECT_LT(std::abs(object.Position().y - 1.1f), 1.2f) << object.name;
        }
    }
    /// From the balance that players see.
    int WholeSales() const { return static_cast<int>(Profile().money.Whole() - std::floor(morning)); }
    /// The scene, the stock counter, the report and the balance must agree.
    void CheckAccounts() {
        EXPECT_EQ(Goods(), expected);
        EXPECT_EQ(CountedGoods(), expected);
        EXPECT_EQ(Report().numberOfProductsSold, sold);
        // The report counts whole dollars. The exact balance is compared on the next line, to a
        // tenth of a cent, as the sums are added up in floating point.
        EXPECT_EQ(Report().totalSalesPrice, WholeSales());
        EXPECT_NEAR(Profile().money, money, 0.001);
    }

    void BeginGame() {
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        EnterBy("new game");
        PassWelcome();
        int number = 0;
        for (auto& price : Profile().productsSaveDataHolder.productsList) {
            // Each fourth product costs twice its average price and the others 35 cents more than
            // theirs: with an average of 10, that is 20 or 10.35. The dear ones are there for
            // customers to complain about.
            const bool isDear = ++number % 4 == 0;
            price.playerEnteredPrice = isDear ? price.avarageSellPrice * 2 : price.avarageSellPrice + 0.35f;
        }
        money = morning = Profile().money;
    }
    /// Creates a box with two more of the product on that display.
    PlaceableInteractInfo& Deliver(const PlaceableInteractInfo& slot, Vec3 place) {
        auto& box = *Furniture::StorageBox.Make(place).Get<PlaceableInteractInfo>();
        // The slot must hold a product, since the kind for the box is read from the one on top.
        box.LoadMembers({slot.TopProduct()->Product().specialId, 2, false});
        return box;
    }
    static PlaceableInteractInfo& FilledSlot(const char* furniture) {
        for (auto* slot : Scenes::FindAll<PlaceableInteractInfo>())
            if (slot->TopProduct() && slot->placeableAreaController->Owner().name == furniture) return *slot;
        // A display that is missing or empty ends the test with its name instead of a null pointer
        // later.
        throw std::out_of_range(furniture);
    }
    /// Makes room on the display, takes one from the box, fills up and throws the rest on the floor.
    void Restock(PlaceableInteractInfo& slot, PlaceableInteractInfo& box) {
        // With five on the display, one is taken, which leaves four, and another comes from the
        // box, which makes two in the hands. One or both are then put back, depending on the room,
        // so the display ends with at least five. The total does not change, wherever the last one
        // lands.
        const int before = slot.PlacedProductsCount();
        LookAtSlot(slot);
        Press("interact 2");
        ASSERT_EQ(Hands().CollectedProductsCount(), 1);
        EXPECT_EQ(slot.PlacedProductsCount(), before - 1);
        const Vec3 place = box.Owner().Position();
        LookAt(place + Vec3(0, 0.15f, 0), place - Vec3(0, 0, 1));
        Press("interact 2");
        ASSERT_EQ(Hands().CollectedProductsCount(), 2);
        Play(0.6f);
        LookAtSlot(slot);
        for (int i = 0; i < 2 && slot.HasRoom(); ++i) {
            Press("interact");
            Play(0.6f);
        }
        EXPECT_GE(slot.PlacedProductsCount(), before);
        // With empty hands there is nothing to throw. Either way the player must be back in the
        // normal mode, or the next display could not be used.
        if (Hands().CollectedProductsCount() > 0) Press("Throw");
        EXPECT_EQ(Mode(), PlayerActionType::Normal);
    }
    void ServeCustomer() {
        Play(0.5f, 0.05f);
        double total = 0;
        // The goods and their prices are noted before the scanning, which takes them off the
        // counter.
        const auto goods = Register().CounterProducts();
        for (const auto* product : goods) {
            total += product->CurrentPlayerSellPrice;
            // A kind that is sold out is removed, because an entry with zero would make the books
            // differ from a count in which the kind does not occur.
            if (--expected[product->Product().specialId] == 0) expected.erase(product->Product().specialId);
        }
        ScanAll();
        Press("Take money");
        Frames(2);
        sold += static_cast<int>(goods.size());
        money += total;
    }
    void Trade(float seconds) {
        // Stops at the end of the day, after the given time or at the first failure. The time
        // spent in ServeCustomer is not counted, so a busy stretch lasts longer than the given
        // seconds. The states of the customers are sampled each tenth of a second.
        const auto closes = [] { return WorldManager::Instance->CurrentDayStatus() == DayStatus::DayEnd; };
        for (float passed = 0; passed < seconds && !closes() && !HasFailure(); passed += 0.1f) {
            Play(0.1f, 0.1f);
            for (const auto* customer : Scenes::FindAll<CustomerShop>()) seen.insert(customer->WalkStatus());
            if (Register().HasItemInCashier()) ServeCustomer();
        }
    }

    Stock expected;
    int sold = 0;
    double money = 0, morning = 0;
    std::set<CustomerWalkStatus> seen;
};

TEST_F(TradingDayTest, EveryPieceAndCentIsAccountedFor) {
    BeginGame();
    ASSERT_TRUE(WalkTo({-3, 0, 1.5f}, 10));
    constexpr const char* Displays[] = {"ClothesShelf", "Rail", "MannequinWoman", "ShoeShelf", "HatShelf"};
    std::vector<PlaceableInteractInfo*> boxes;
    for (const char* display : Displays) {
        // The boxes stand 0.7 metres apart, from -1.5 to 1.3, in the order of the displays, so the
        // same index later finds the box for each display.
        const float x = -1.5f + 0.7f * static_cast<float>(boxes.size());
        boxes.push_back(&Deliver(FilledSlot(display), {x, 0, 1.2f}));
    }
    Play(1.5f);  // until they are counted
    // The deliveries are part of the starting stock. From here on, only sales may change it.
    expected = Goods();
    for (std::size_t i = 0; i < boxes.size(); ++i) {
        SCOPED_TRACE(Displays[i]);
        Restock(FilledSlot(Displays[i]), *boxes[i]);
    }
    CheckAccounts();

    auto& shelf = *Scenes::FindObject("Rail");
    const Vec3 place = shelf.Position();
    // The rail is picked up, turned and put down a little further forward together with its goods,
    // none of which may get lost on the way.
    LookAtSlot(FilledSlot("Rail"));
    Press("interact 3");
    LookAt(place + shelf.Forward() * 0.4f, shelf.PointToWorld({0, 0, 1.5f}));
    Press("Rotate");
    Play(0.5f);
    Press("Place");
    Play(0.5f);
    EXPECT_EQ(Mode(), PlayerActionType::Normal);
    EXPECT_GT(glm::distance(shelf.Position(), place), 0.1f);
    CheckAccounts();

    Engine::Random::Seed(1);  // on this day, somebody finds a price too high
    OpenShop();
    SitDown();
    Trade(600);
    // Each of these stages must have been seen at least once, so that the accounts are not right
    // merely because hardly anything happened.
    for (const auto way : {CustomerWalkStatus::GoToShelf, CustomerWalkStatus::GoingToFittingRoom,
                           CustomerWalkStatus::MovingToCashier, CustomerWalkStatus::GoingToTheExit}) {
        EXPECT_TRUE(seen.contains(way)) << static_cast<int>(way);
    }
    EXPECT_GT(sold, 5);
    EXPECT_GT(Report().findsProductExpensiveCustomerCount, 0);
    CheckAccounts();

    Press("Leave");
    Press("day report");
    ASSERT_TRUE(PlayUntil([this] { return IsShown("start next day"); }, 5));
    const auto& report = *Scenes::FindFirst<UI::EndOfDayReport>();
    EXPECT_EQ(report.totalSaledPriceText->Text(), "+" + Engine::FormatDollars(WholeSales()));
    EXPECT_EQ(report.newBalanceText->Text(), Engine::FormatDollars(Profile().money.Whole()));
    CheckAccounts();
    const Vec3 evening = Me().Owner().Position();
    Press("start next day");
    FinishSaving();
    Play(3);
    EXPECT_EQ(WorldManager::Instance->CurrentDayStatus(), DayStatus::WaitingForDayStart);
    EXPECT_LT(glm::distance(Me().Owner().Position(), evening), 0.5f) << "he stays where he is";
    // Sales are measured from the balance of the morning, so the new day needs a new starting
    // point before the accounts are checked.
    morning = Profile().money;
    CheckAccounts();
    CheckLooseGoods();
}

/// At different moments, with products in baskets, in fitting rooms and on the counter.
TEST_F(TradingDayTest, GoodsAndMoneySurviveQuittingAtAnyMoment) {
    BeginGame();
    Play(1.5f);
    expected = Goods();
    OpenShop();
    SitDown();
    // Each round trades, quits, restarts and continues. The books live in the test and not in the
    // game, so they carry over the restart and show what the saved game lost or doubled.
    for (unsigned seed = 1; seed <= 8; ++seed) {
        SCOPED_TRACE(seed);
        Engine::Random::Seed(seed);
        Trade(Engine::Random::Range(10.0f, 60.0f));
        // Time goes on with nobody at work on the register, so goods can gather on the counter
        // before the game is left.
        Play(Engine::Random::Range(0.0f, 30.0f), 0.1f);
        const auto unpaid = Register().CounterProducts();
        // The product is scanned but not paid for, so it still belongs to the stock in the books.
        if (!unpaid.empty()) Tap(*unpaid.back());  // on its way into the bag
        CheckAccounts();
        if (Mode() == PlayerActionType::ManageCashRegister) Press("Leave");
        SaveAndQuit();
        Restart();
        // The advertiser is set again after the restart and before the game is entered, as in
        // BeginGame.
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        EnterBy("continue");
        CheckAccounts();
        CheckLooseGoods();
        // After a failure the books and the game have parted, and further rounds would only repeat
        // the same error.
        if (HasFailure()) return;
        SitDown();
    }
}

}  // namespace
}  // namespace Velmora::Game
