/*
 * Plays the shop for a number of days and compares the game's books with the shopkeeper's own. The
 * test body fixes the order of a day: office work, up to six rounds of StockUp, Trade until the
 * last customer has left, then CheckBooks, WriteDiary and Sleep. Purchases, wages and paid orders
 * all change `money`, from which Spare works out what he may still spend, while the profit of the
 * day before limits hiring. Counts of ordered and of placed furniture are kept apart, and the
 * latter are the indices into ShopPlan.
 */
#include <cstdlib>
#include <fstream>
#include <optional>
#include <ranges>
#include <set>

#include "engine/core/Random.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "framework/Movement/Walker.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Cargo/TruckItemSpawner.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/Office/Workers/StockSearch.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Managers/GameSettings.h"
#include "store/ScriptableObjects/Brands/BaseBrandsScriptableObjects.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/UI/Shop/PriceTag.h"
#include "store/UI/Shop/ProductsSettingsUI_LeftPanel.h"
#include "tests/game/BookTotal.h"
#include "tests/game/ShopPlan.h"
#include "tests/game/ShopkeeperPlayTest.h"

namespace Velmora::Game {
namespace {

using Engine::Random;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

/// Lives by his shop, with staff, and buys everything that makes it larger or finer. Each morning he pays his bills,
/// then buys what he can afford of the next brand, new rooms and staff worth their wages, and orders until nothing is
/// missing or his spare money is gone. Then he serves his customers. Every evening he compares his books with the
/// game's. SHOPKEEPER_DAYS sets the number of days; build/shopkeeper.csv shows his progress.
class ShopkeeperTest : public ShopkeeperPlayTest {
protected:
    void SetUp() override {
        ShopPlayTest::SetUp();
        // Set before the scene is loaded, so that the shop starts with the scripted advertiser.
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        Load("Store");
        PassWelcome();
        // A fixed seed makes the random choices from here on repeatable, among them the prices in
        // SetAPrice.
        Random::Seed(1);
        Play(1.5f, Frame);
        // His accounts start from the game's state once. From here on they follow his own
        // bookings, so a difference later shows a mistake on one side.
        money = Profile().money;
        goods = Goods();
        diary.open("build/shopkeeper.csv");
        // These columns must keep the order in which WriteDiary writes them. The last three stay
        // away on a day without a wish.
        diary
            << "day,minutes,level,money,profit,sales,supplies,wages,rent,staff,came,paid,wished,sold,complaints,stock,"
               "bought,next wish,its price,days until then\n";
    }

    // For failure messages; the height is left out.
    static std::string Where(Vec3 place) { return "at " + std::to_string(place.x) + ", " + std::to_string(place.z); }

    /// Money left after the next payments.
    double Spare() const { return money - 150 - Wages(); }

    // --- the office -------------------------------------------------------------------------------------------------
    void BuyBrand() {
        // Brands are bought in the order of the list. The first locked one decides: if its level
        // or price is out of reach, he saves for it and doesn't look at later ones.
        for (const auto& entry : ContainerManager::Instance->baseBrandsScriptableObjects->allBrandsDataList) {
            const auto& brand = entry->brandsData;
            if (Profile().brandsSaveHolder.IsBrandUnlocked(brand.name)) continue;
            // A brand for 1000 needs 1200 to spare, so that something is left for its goods.
            const double withFirstGoods = brand.unlockPrice * 1.2;
            if (Profile().level < brand.unlockLevel || Spare() < withFirstGoods) return;
            Open("Shop", "Brands");
            Press("unlock");
            return Invest(brand.unlockPrice, brand.name);
        }
    }
    void BuyRoom(bool warehouse) {
        const auto& upgrade = *VelmoraController::Instance->officeUpgrade;
        const auto& areas = warehouse ? upgrade.warehouseAreas : upgrade.shopAreas;
        // The level is the number of areas already bought and therefore the index of the next one.
        const auto next = static_cast<std::size_t>(warehouse ? upgrade.warehouseAreaLevel : upgrade.shopAreaLevel);
        // All areas are bought.
        if (next >= areas.size()) return;
        const auto& area = areas[next];
        if (Profile().level < area.unlockLevel || Spare() < area.unlockPrice) return;
        Open("Store manager", warehouse ? "Warehouse" : nullptr);
        Press("use");
        Invest(area.unlockPrice, warehouse ? "storage room" : "room");
    }
    /// First a cashier for each counter but his own, then people who save him steps.
    void Hire() {
        const auto isFree = [](const auto& one) { return !one->HasWorker(); };
        // One register without a worker is kept for himself: with two free ones he hires a
        // cashier, with one he doesn't. Each call hires at most one.
        if (std::ranges::count_if(VelmoraController::Instance->cashierList, isFree) > 1)
            HireFrom("Cashiers", [](double) { return true; });
        if (!HasStorage()) return;
        constexpr double Share = 0.15;
        // Wages may take less than 15 percent of the last noted profit: with a profit of 1000 and
        // wages of 100, a newcomer must cost less than 50. Before the first diary entry the profit
        // is 0 and nobody qualifies. Wages are summed anew at each call, so a stocker hired just
        // before already counts for the storage workers.
        const auto isCheap = [this](double salary) { return Wages() + salary < Share * profit; };
        HireFrom("Stockers", isCheap);
        HireFrom("Storage workers", isCheap);
    }
    /// Before that level he only buys what fits on the displays.
    static bool HasStorage() { return Profile().level >= 7; }

    /// A little below or above the price that customers expect.
    void SetAPrice() {
        Open("Prices");
        auto& prices = Profile().productsSaveDataHolder.productsList;
        // A reference into the profile, so that the last check sees the price that the panel has
        // stored.
        auto& price = prices[static_cast<std::size_t>(Random::Range(0, static_cast<int>(prices.size())))];
        // If a locked product is drawn, no price changes today.
        if (!price.isUnlocked) return;
        const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
        auto& panel = *Scenes::FindFirst<PC::ProductsSettingsUI_LeftPanel>();
        panel.ActiveSelect(*products.GetProductDataBySpecialId(price.specialId));
        // Rounded to cents, as the price is entered as text: an expected 20 with a factor of 1.07
        // becomes 21.40.
        const float wish = std::round(price.avarageSellPrice * Random::Range(0.9f, 1.14f) * 100) / 100;
        panel.inputField->SetText(PC::PriceTag::WritePlain(wish));
        Press("set price");
        EXPECT_NEAR(price.playerEnteredPrice, wish, 0.001);
    }

    // --- orders -----------------------------------------------------------------------------------------------------
    static PC::ItemShopCartUI& Cart() { return *Scenes::FindFirst<PC::ItemShopCartUI>(); }
    // Throws for an unknown name, so callers can use the result without a test.
    static const FurnitureData& Piece(std::string_view name) {
        for (const auto& entry : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList)
            if (entry->furnitureData.name == name) return entry->furnitureData;
        throw std::out_of_range(std::string(name));
    }

    /// Whether it is nearly sold out, and there is a place for it.
    bool IsMissing(const ProductData& product) {
        const int stock = VelmoraController::Instance->productsStockCountListHolders.GetStockCount(product.specialId);
        // While he orders in the morning, soldToday still holds the sales of the day before, as
        // Trade clears it later. With 3 sold, he orders below a stock of 10; with none sold, below
        // 4.
        if (stock >= 4 + 2 * soldToday[product.specialId]) return false;
        // What sells may also go into storage. Anything else has to fit on a display.
        if (soldToday[product.specialId] > 0 && StorageFor(product)) return true;
        // DisplayFor needs a real piece, so one is made for the question. It must be destroyed
        // again, or it would be counted as stock.
        auto& sample = product.productPrefab->Make();
        const bool fits = DisplayFor(*sample.Get<ProductsInfo>());
        sample.Destroy();
        return fits;
    }
    // An empty box will do, or one that has room and already holds this product.
    static bool StorageFor(const ProductData& product) {
        return std::ranges::any_of(VelmoraController::Instance->storageboxList_InStorageArea, [&](const auto& box) {
            const auto* top = box->TopProduct();
            return !top || (top->Product().specialId == product.specialId && box->HasRoom());
        });
    }
    // What is in the cart so far. The price includes the delivery cost of each unit.
    struct Bill {
        double price = 0;
        int units = 0;
    };
    template <class Thing>
    bool AddToCart(Bill& bill, double price, const Thing& thing, void (PC::ItemShopCartUI::*button)(const Thing&)) {
        // Added for each unit, so that the bill equals what the game will charge: something for 50
        // counts as 52.
        constexpr int Cargo = 2;
        // `money` goes down after the purchase, so the bill so far has to be held against Spare
        // here. A refused thing leaves both the cart and the bill unchanged.
        if (bill.units >= PC::ShopCart::MostUnits || bill.price + price + Cargo > Spare()) return false;
        (Cart().*button)(thing);
        bill.price += price + Cargo;
        ++bill.units;
        return true;
    }
    void ChooseFurniture(Bill& bill) {
        const auto add = [&](const FurnitureData& piece) {
            const bool fits = AddToCart(bill, piece.marketPrice, piece, &PC::ItemShopCartUI::AddToCartFurniture);
            if (fits) Note(piece.name);
            return fits;
        };
        // Remembered as soon as it is in the cart. From then on IsLuxury turns it down, so it
        // isn't chosen twice.
        if (const auto* luxury = NextLuxury(); luxury && add(*luxury)) luxuries.insert(luxury->specialId);
        const auto& shelf = Piece("Storage shelf");
        // Boxes that wait for their shelf would fill the pavement, and it couldn't be delivered any more.
        const int places = ShopPlan::BoxPlaces() + ShopPlan::BoxesOnAShelf * shelvesPlaced;
        // A shelf is ordered once all places for boxes are used up, counting the shelves that
        // already stand. If one is still on its way, boxes can't reach the new number of places,
        // so no second shelf is ordered.
        if (boxes == places && Profile().level >= shelf.unlockLevel && ShopPlan::StorageShelf(shelves))
            shelves += add(shelf);
        // At most four boxes in one order. With one added storage room there are 25 places on the
        // floor, and 33 after the first shelf is up.
        for (int i = 0; HasStorage() && i < 4 && boxes < places; ++i) boxes += add(Piece("StorageBox01"));
        const auto& counter = Piece("Checkout counter");
        // The reserve of half the counter's price keeps him able to buy goods afterwards.
        if (counters < CountersWanted() && profit > 1000 && Spare() > 1.5 * counter.marketPrice)
            counters += add(counter);
        if (const auto* display = MissingDisplay()) add(*display);
    }
    /// The last brands first, as they have the highest prices.
    void ChooseGoods(Bill& bill) {
        for (const auto& entry :
             std::views::reverse(ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList)) {
            const auto& product = entry->productData;
            const int pack = product.GetMarketBuyCount();
            // Locked products and those with enough stock are passed over.
            if (!Profile().productsSaveDataHolder.IsUnlocked(product.specialId) || !IsMissing(product)) continue;
            const double price = product.marketPrice * static_cast<float>(pack);
            // Booked when ordered and not when delivered, because Paid counts the pieces in open
            // orders too.
            if (AddToCart(bill, price, product, &PC::ItemShopCartUI::AddToCartDress)) goods[product.specialId] += pack;
        }
    }
    /// False if he wants nothing more, or can't afford it.
    bool Order() {
        Open("Shop");
        Bill bill;
        // Furniture comes first, so goods get what is left of the units and the money.
        ChooseFurniture(bill);
        ChooseGoods(bill);
        // The computer stays on this page; StockUp leaves it through GetUp in either case.
        if (bill.units == 0) return false;
        Press("open cart");
        Frames(2);
        Press("buy");
        Press("close cart");
        // Comes after the purchase, because it compares the balance at the end.
        SpendMoney(bill.price);
        return true;
    }
    bool StockUp() {
        Use();
        // Each visit to the computer may add one worker of each kind, so hiring is tried again
        // with every load.
        Hire();
        const bool ordered = Order();
        GetUp();
        // The delivery has to be over before he looks for boxes to unpack.
        EXPECT_TRUE(PlayUntil([] { return !Cargo::TruckManager::instance->TruckComing(); }, 20, Frame));
        Play(1, Frame);
        // Furniture goes before goods, so that FillDisplays can already use the new displays.
        SetUpFurniture();
        FillDisplays();
        // False ends the rounds in the test body: nothing was ordered, or something failed.
        return ordered && !HasFailure();
    }
    /// The next piece that makes the shop finer; he buys each once.
    const FurnitureData* NextLuxury() const {
        for (const auto& entry : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList) {
            const auto& piece = entry->furnitureData;
            // The first match in the list wins. He needs more than twice the price to spare, so
            // one for 2000 is bought above 4000.
            if (IsLuxury(piece) && Profile().level >= piece.unlockLevel && Spare() > 2 * piece.marketPrice)
                return &piece;
        }
        return nullptr;
    }
    // Counters and storage furniture are ordered by rules of their own in ChooseFurniture,
    // whatever they cost.
    bool IsLuxury(const FurnitureData& piece) const {
        constexpr int Costs = 1500;
        return piece.marketPrice >= Costs && piece.furnitureCategory != FurnitureCategory::CashierStand &&
               piece.furnitureCategory != FurnitureCategory::Storage &&
               piece.furnitureCategory != FurnitureCategory::StorageShelf && !luxuries.contains(piece.specialId);
    }
    /// A display of the kind that is nearly full, if there is room for one more.
    const FurnitureData* MissingDisplay() const {
        // `placed` is the index of the next free place in the plan. Without such a place no
        // display is bought.
        if (!ShopPlan::Display(placed)) return nullptr;
        for (const auto& entry : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList) {
            const auto& piece = entry->furnitureData;
            if (piece.name != "Clothes shelf" && piece.name != "Shoe shelf" && piece.name != "Hat shelf") continue;
            if (Profile().level < piece.unlockLevel) continue;
            // Reads the type from the prefab, so no piece has to be made for it.
            const auto type = piece.prefab->Prototype().Get<PlaceableAreaController>()->placeableAreaPropertyData;
            const auto slots = Scenes::FindAll<PlaceableInteractInfo>();
            const auto free = std::ranges::count_if(slots, [&](const auto* slot) {
                return !slot->TopProduct() && slot->placeableAreaController->Is(type.placeableType);
            });
            // With four or more empty slots of this type, the next kind is looked at.
            if (free < 4) return &piece;
        }
        return nullptr;
    }

    // --- the shop floor ---------------------------------------------------------------------------------------------
    void MoveBoxes() {
        for (Engine::Ref<PlaceableAreaController> box : Refs(Scenes::FindAll<PlaceableAreaController>())) {
            // Boxes that already stand in storage stay where they are, so this can run after each
            // delivery.
            if (!box->Is(PlaceableType::StorageBox) ||
                VelmoraController::Instance->IsStorageArea(box->Owner().Position()))
                continue;
            // The floor is filled first, then the shelves that have been set up.
            const bool isShelved = boxesPlaced >= ShopPlan::BoxPlaces();
            // The remaining boxes wait outside until a later call finds a new shelf.
            if (isShelved && boxesShelved >= ShopPlan::BoxesOnAShelf * shelvesPlaced) return;
            PickUp(box->Owner());
            Keys::CarryActivePlaceableModeButtonClickEvent();
            Play(0.5f, Frame);
            // The index moves on even if the box then doesn't fit; the failure is reported below.
            const auto place = isShelved ? ShopPlan::BoxOnShelf(boxesShelved++) : ShopPlan::Box(boxesPlaced++);
            // A shelf is filled from its front in the south, at a distance of 0.8. Boxes on the
            // floor are put down from 1 to the north.
            const auto from = Vec3(place.x, 0, place.z + (isShelved ? -0.8f : 1));
            EXPECT_TRUE(PutDown(place, from)) << "no room for a box " << Where(place);
        }
    }
    // The second counter needs shop area level 2, since ShopPlan::Counter places it in the second
    // area, and also player level 11.
    int CountersWanted() const {
        if (Profile().level < Piece("Checkout counter").unlockLevel) return 0;
        return VelmoraController::Instance->officeUpgrade->shopAreaLevel < 2 || Profile().level < 11 ? 1 : 2;
    }
    void SetUpFurniture() {
        MoveBoxes();
        for (Engine::Ref<CardboardOpener> box : Refs(Scenes::FindAll<CardboardOpener>())) {
            // Its cardboard is removed from the scene, so it takes no place in the plan and isn't
            // found again by the next call.
            if (luxuries.contains(box->Furniture()->specialId)) {  // he unpacks these after work
                box->Owner().Destroy();
                continue;
            }
            const bool isCounter = box->Furniture()->furnitureCategory == FurnitureCategory::CashierStand;
            const bool isForBoxes = box->Furniture()->furnitureCategory == FurnitureCategory::StorageShelf;
            // A reference to the count of this kind: it picks the place in the plan and goes up
            // once the piece was put down.
            int& count = isCounter ? countersPlaced : isForBoxes ? shelvesPlaced : placed;
            const auto place = isCounter    ? std::optional(ShopPlan::Counter(count))
                               : isForBoxes ? ShopPlan::StorageShelf(count)
                                            : ShopPlan::Display(count);
            // Ends the whole call: this piece and those after it stay packed.
            if (!place) return;
            // PutDown turns the front towards him, so this side decides which way the piece faces:
            // counters and storage shelves to the south, displays to the north.
            const auto from = *place + Vec3(0, 0, isCounter ? -1.5f : isForBoxes ? -1 : 1.5f);
            PickUp(box->Owner());
            Look(*place, from);
            Keys::Carry_OpenClose_ButtonClickEvent();  // unpacks it: its front turns towards him
            Play(0.5f, Frame);
            EXPECT_TRUE(PutDown(*place, from)) << "no room " << Where(*place);
            ++count;
            // Checked after each piece, so that a failure points to the one that blocked the way.
            CheckWays();
        }
    }
    /// Checks that customers can reach everything.
    void CheckWays() {
        auto& shop = *VelmoraController::Instance;
        Play(1, Frame);
        // The ways are worked out for his own body, so he first goes to the spot where
        // SendCustomer places people.
        LookAt({-4, 1, 1.5f}, {-6, 0, 1.5f});
        for (const auto& slot : shop.placeableInteractList) {
            // One reachable point at each slot is enough.
            EXPECT_TRUE(std::ranges::any_of(
                slot->ItemTakePoints(), [&](const auto& point) { return shop.CanReach(Me().Owner(), *slot, *point); }))
                << "nobody reaches what stands " << Where(slot->placeableAreaController->Owner().Position());
        }
        for (const auto& desk : shop.cashierList)
            for (const auto& point : desk->customersPointHolder.customerPoints)
                EXPECT_TRUE(point.index > 2 ||
                            (point.pointWalkable && shop.PointWalkable(Me().Owner(), *point.pointTransform)))
                    << "no way to place " << point.index << " at the register " << Where(desk->Owner().Position());
    }

    // --- customers --------------------------------------------------------------------------------------------------
    static CashierController* FreeRegister() {
        // Null when each register has a worker; then Trade lets him just watch the shop.
        for (auto* desk : Scenes::FindAll<CashierController>())
            if (!desk->HasWorker()) return desk;
        return nullptr;
    }
    void Serve(CashierController& desk) {
        // The order has to be noted before it is paid, as NoteOrders books what it saw earlier.
        NoteOrders();
        while (auto* product = desk.NextToScan()) {
            desk.Scan(*product);
            // Pass instead of Play, so that sales at the other registers are noted during his
            // scanning.
            Pass(ToScan);
        }
        Keys::CashierCompleteOrderButtonClickEvent();
        Pass(ToTakeMoney);
    }
    /// Until the last customer has left.
    void Trade() {
        // The numbers of the day before were needed for the morning's orders and are cleared here,
        // before the first customer.
        soldToday.clear();
        wished = 0;
        arrivals.clear();
        stops.clear();
        OpenShop();
        ASSERT_EQ(WorldManager::Instance->CurrentDayStatus(), DayStatus::DayStarted);
        // Chosen once, after hiring is done, and kept until closing.
        auto* seat = FreeRegister();
        if (seat) SitDown(*seat);
        // After closing time the customers still inside are served to the end.
        const auto isOver = [] {
            return WorldManager::Instance->CurrentDayStatus() == DayStatus::DayEnd &&
                   Scenes::FindAll<CustomerShop>().empty();
        };
        constexpr float BetweenRounds = 5;
        float round = 0;
        // A failure ends the day early, as the ASSERTs in the checks below leave just their own
        // function.
        while (!isOver() && !HasFailure()) {
            if (seat && seat->HasItemInCashier()) Serve(*seat);
            else Pass(1);
            // The checks on customers and staff run about every 5 seconds, and not after each
            // scan.
            if (Engine::Time::UnscaledNow() < round) continue;
            round = Engine::Time::UnscaledNow() + BetweenRounds;
            if (IsShown("goodbye button")) Press("goodbye button");  // the tutorial is over, and he goes on serving
            LookAfterCustomers();
            LookAfterStaff();
        }
        // Books orders that were paid since the last look, before the books are compared.
        NoteOrders();
        if (seat) Press("Leave");
    }
    void LookAfterCustomers() {
        constexpr float LongVisit = 900;
        for (const auto* customer : Scenes::FindAll<CustomerShop>()) {
            const auto& person = customer->Owner();
            // try_emplace keeps the first arrival time, and isNew makes sure that each customer's
            // wishes are added once.
            const auto [arrival, isNew] = arrivals.try_emplace(person.InstanceId(), Engine::Time::Now());
            if (isNew)
                for (const auto& wish : customer->BuyModelList) wished += wish.buyCount;
            const auto who =
                Where(person.Position()) + ", status " + std::to_string(static_cast<int>(customer->WalkStatus()));
            // A customer who stands still may do so; one who counts as walking must get ahead.
            ASSERT_LT(StuckFor(person, !customer->IsWalking()), LongStop) << "walks against something " << who;
            ASSERT_LT(Engine::Time::Now() - arrival->second, LongVisit) << "never leaves " << who;
        }
    }
    void LookAfterStaff() {
        for (const auto& worker : VelmoraController::Instance->spawnedWorkerList) {
            const bool walks = worker->Owner().Get<Trekmont::Walker>()->IsWalking();
            // A worker may rest when he neither walks nor has work. Otherwise he has to change his
            // place within LongStop.
            ASSERT_LT(StuckFor(worker->Owner(), !walks && !HasWorkFor(*worker)), LongStop)
                << worker->workerData->name << (walks ? " walks against something " : " has work, but rests ")
                << Where(worker->Owner().Position());
        }
    }
    static constexpr float LongStop = 60;  // seconds; idle workers look for work every few seconds
    /// Seconds that somebody has been in one place without a reason to rest.
    float StuckFor(const Engine::SceneObject& person, bool mayRest) {
        constexpr float Step = 0.15f;
        const Stop here{Engine::Time::Now(), person.Position()};
        // Somebody seen for the first time starts at 0 seconds.
        auto& stop = stops.try_emplace(person.InstanceId(), here).first->second;
        // The distance is measured from the noted place and not from the last look, so slow but
        // steady movement adds up and restarts the clock. Trembling within 0.15 doesn't.
        if (mayRest || glm::distance(here.place, stop.place) > Step) stop = here;
        return here.since - stop.since;
    }
    static bool HasWorkFor(const WorkerBase& worker) {
        const StockSearch search(worker.Owner());
        // Workers of this type fill shelves. The others are judged by cargo boxes whose product
        // can go into storage.
        if (worker.saveData->workerType == WorkerType::AisleWorker) return bool(search.GetHalfEmptyShelf());
        return std::ranges::any_of(VelmoraController::Instance->productCargoBoxList, [&](const auto& box) {
            const auto* top = box->GetProduct();
            if (!top) return false;
            const auto& kind = top->Product().specialId;
            // Both must hold: free storage for this product, and a box that this worker's search
            // finds.
            return StockSearch::GetFreeStorageCount(kind) > 0 && search.FindEmptyStorageBox(kind);
        });
    }

    // --- the evening ------------------------------------------------------------------------------------------------
    void CheckBooks() {
        EXPECT_NEAR(Profile().money, money, 0.01);
        // `morning` was read before the bills were paid, so the booked total must explain the
        // whole change since then. Wages still owed are paid later, in Sleep.
        EXPECT_EQ(BookTotal(), Profile().money.Whole() - morning);
        // Counts the pieces in the scene and those in open orders; the next line asks the game's
        // own count. Each must match his accounts for every product.
        EXPECT_EQ(Paid(), goods);
        EXPECT_EQ(CountedGoods(), goods);
        // The last customer is gone, so no register or fitting room may still be taken.
        for (const auto* desk : Scenes::FindAll<CashierController>()) EXPECT_FALSE(desk->HasCustomer());
        for (const auto* room : Scenes::FindAll<FittingRoom>()) EXPECT_FALSE(room->HasCustomer);
    }

    // --- the diary --------------------------------------------------------------------------------------------------
    struct Wish {
        std::string name;
        int level;
        double price;
    };
    // What is still to be bought: locked brands, further areas and luxuries he doesn't have.
    std::vector<Wish> Wishes() const {
        std::vector<Wish> wishes;
        for (const auto& entry : ContainerManager::Instance->baseBrandsScriptableObjects->allBrandsDataList) {
            const auto& brand = entry->brandsData;
            if (!Profile().brandsSaveHolder.IsBrandUnlocked(brand.name))
                wishes.push_back({brand.name, brand.unlockLevel, double(brand.unlockPrice)});
        }
        const auto& upgrade = *VelmoraController::Instance->officeUpgrade;
        // The level is the index of the first area not yet bought, and names count from 1: at
        // level 2 the list starts with "room 3".
        const auto add = [&](const auto& areas, int level, const char* name) {
            for (auto i = static_cast<std::size_t>(level); i < areas.size(); ++i)
                wishes.push_back({name + std::to_string(i + 1), areas[i].unlockLevel, double(areas[i].unlockPrice)});
        };
        add(upgrade.shopAreas, upgrade.shopAreaLevel, "room ");
        add(upgrade.warehouseAreas, upgrade.warehouseAreaLevel, "storage room ");
        for (const auto& entry : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList) {
            const auto& piece = entry->furnitureData;
            if (IsLuxury(piece)) wishes.push_back({piece.name, piece.unlockLevel, double(piece.marketPrice)});
        }
        return wishes;
    }
    /// At today's rate of earnings.
    double DaysUntil(const Wish& wish) const {
        // Starts below zero by the points he already has: from level 3 to 5 he needs the points of
        // levels 3 and 4, less those.
        double experience = -Profile().skillPoint;
        for (int level = Profile().level; level < wish.level; ++level)
            experience += Settings::GameSettings::Instance->SkillPointsFrom(level);
        // At least 1 in the divisor, so that a day without experience doesn't divide by zero.
        const double forLevel = wish.level > Profile().level ? experience / std::max(1, Report().totalEarnedXpDay) : 0;
        // The longer of both waits counts, and it is at least 0. A wish for 3000 with 1000 to
        // spare and a profit of 500 takes 4 days.
        return std::max({0.0, forLevel, (wish.price - Spare()) / std::max(1.0, profit)});
    }
    void WriteDiary(int day) {
        const auto& report = Report();
        const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
        // Sold pieces are charged below at their market price. Supplies and investments stay out,
        // so a day of large orders doesn't look like a loss.
        profit = report.totalSalesPrice - Wages() - rent;
        for (const auto& [id, count] : soldToday) profit -= count * products.GetProductDataBySpecialId(id)->marketPrice;
        const int complaints = report.cantFindProductCustomerCount + report.findsProductExpensiveCustomerCount;
        // The list of purchases has commas of its own, so it is put in quotes. The exchange
        // empties it for the next day.
        diary << day << ',' << std::lround((Engine::Time::Now() - began) / 60) << ',' << Profile().level << ','
              << std::lround(money) << ',' << std::lround(profit) << ',' << report.totalSalesPrice << ','
              << -report.supplyExpenses << ',' << Wages() << ',' << rent << ',' << staff.size() << ','
              << report.totalCustomerCount << ',' << report.satisfiedCustomer << ',' << wished << ',' << Sum(soldToday)
              << ',' << complaints << ',' << Sum(goods) << ",\"" << std::exchange(bought, "") << '"';
        // Asked after the new profit is known, because DaysUntil divides by it.
        const auto wishes = Wishes();
        // Up to day 89 something must be left to buy.
        EXPECT_TRUE(day >= 90 || !wishes.empty()) << "nothing left to save for";
        if (!wishes.empty()) {
            const auto next =
                std::ranges::min_element(wishes, {}, [this](const auto& wish) { return DaysUntil(wish); });
            diary << ',' << next->name << ',' << next->price << ',' << std::lround(DaysUntil(*next));
        }
        // endl also flushes, so the finished days are in the file if a later one breaks off.
        diary << std::endl;
        began = Engine::Time::Now();
    }
    void Sleep() {
        // Taken from his own accounts first; the check below then expects that the game has paid
        // the same wages by the time of the report.
        PayWages();
        Press("day report");
        ASSERT_TRUE(PlayUntil([this] { return IsShown("start next day"); }, 5));
        EXPECT_NEAR(Profile().money, money, 0.01) << "wages";
        Press("start next day");
        // The save has to be finished before the next morning begins.
        FinishSaving();
        Play(3, Frame);
    }

    struct Stop {
        float since;
        Vec3 place;
    };
    // Shared by customers and workers, as instance ids tell them apart.
    std::map<int, Stop> stops;      // by person
    std::map<int, float> arrivals;  // of customers
    // `profit` keeps the value of the last diary entry through the next morning, where hiring and
    // ordering use it.
    double morning = 0, profit = 0;
    float began = 0;
    // Displays alone; counters, shelves and boxes have counts of their own.
    int placed = 0;  // number of pieces of furniture
    // `boxes` and `shelves` count what was ordered, the others what has been put in place. Orders
    // look at the former, so that things on their way aren't ordered twice.
    int boxes = 8, boxesPlaced = 0, boxesShelved = 0, shelves = 0, shelvesPlaced = 0;
    int counters = 0, countersPlaced = 0;
    int wished = 0;  // items that today's customers wanted
    // By specialId; filled when ordered.
    std::set<std::string> luxuries;
    std::ofstream diary;
};

TEST_F(ShopkeeperTest, MakesALiving) {
    const char* wish = std::getenv("SHOPKEEPER_DAYS");
    // Text that isn't a number gives 0, and then no day is played.
    const int days = wish ? std::atoi(wish) : 15;
    constexpr int Week = 7;
    for (int day = 1; day <= days && !HasFailure(); ++day) {
        SCOPED_TRACE("day " + std::to_string(day));
        // Read before the first payment of the day, as CheckBooks measures from here.
        morning = Profile().money.Whole();
        rent = 0;
        Use();
        PayBills();
        BuyBrand();
        BuyRoom(false);
        BuyRoom(true);
        Hire();
        SetAPrice();
        GetUp();
        constexpr int TruckLoads = 6;
        // All the work is done in the condition, so the body is empty. The rounds end at six or as
        // soon as StockUp returns false.
        for (int load = 0; load < TruckLoads && StockUp(); ++load) {
        }
        Trade();
        CheckBooks();
        // Before Sleep, while the report and soldToday still belong to this day.
        WriteDiary(day);
        EXPECT_GT(money, 0);
        // A bound on the other side: progress in the first week must not be too easy.
        if (day == Week) {
            EXPECT_LE(Profile().level, 6);
            EXPECT_LT(money, 8000) << "rich in a week";
        }
        Sleep();
    }
    EXPECT_GE(Profile().level, 2);
}

}  // namespace
}  // namespace Velmora::Game
