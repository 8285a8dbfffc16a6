#include <cstdlib>
#include <fstream>
#include <numeric>
#include <optional>
#include <set>

#include "engine/core/Random.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "engine/ui/Widgets.h"
#include "framework/Input/KeyboardEvents.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Cargo/TruckItemSpawner.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/FittingRoom/FittingRoomAsk.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/Opener/CardboardOpener.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteract.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/ScriptableObjects/Brands/BaseBrandsScriptableObjects.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/UI/Shop/ItemShopCartUI.h"
#include "store/UI/Shop/PriceTag.h"
#include "store/UI/Shop/ProductsSettingsUI_LeftPanel.h"
#include "tests/game/BookTotal.h"
#include "tests/game/ComputerPlayTest.h"

namespace Velmora::Game {
namespace {

using Data::Furnitures::FurnitureData;
using Data::Products::ProductData;
using Engine::Random;
using Engine::Scenes;
using Engine::Vec3;
using Trekmont::KeyboardEvents;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

/// A plain, careful shopkeeper with a person's pace. He keeps books of his own, and compares them every evening.
/// SHOPKEEPER_DAYS lets him go on for longer; build/shopkeeper.csv shows how he did.
class ShopkeeperTest : public ComputerPlayTest {
protected:
    static constexpr float Frame = 0.1f;
    // Seconds that a person needs.
    static constexpr float ToMoveAPiece = 0.6f, ToScan = 0.8f, ToTakeMoney = 1.5f, ToOrderOneThing = 3;

    void SetUp() override {
        ShopPlayTest::SetUp();
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        Load("Store");
        PassWelcome();
        Random::Seed(1);
        Play(1.5f, Frame);
        money = Profile().money;
        goods = Goods();
        began = Engine::Time::Now();
        diary.open("build/shopkeeper.csv");
        diary << "day,minutes,money,level,experience,came,paid,sold,sales,supplies,stock,invested\n";
    }

    // --- the office -------------------------------------------------------------------------------------------------
    void SpendMoney(double price) {
        money -= price;
        Play(ToOrderOneThing, Frame);
        EXPECT_NEAR(Profile().money, money, 0.01);
    }
    /// What is left after what must be paid for soon.
    double Spare() const { return money - 150; }

    void PayBills() {
        auto& bills = *RentInvoices::RentInvoicesManager::Instance();
        for (const char* tab : {"Rents", "Invoices"}) {
            const auto& due =
                tab == std::string_view("Rents") ? bills.CurrentRentPaymentList() : bills.CurrentInvoicePaymentList();
            if (due.empty()) continue;
            Open("Bills", tab);
            while (!due.empty() && money >= due.front()->paymentPrice) {
                const int price = due.front()->paymentPrice;
                Press("use");
                SpendMoney(price);
            }
        }
    }
    void BuyBrand() {
        for (const auto& entry : ContainerManager::Instance->baseBrandsScriptableObjects->allBrandsDataList) {
            const auto& brand = entry->brandsData;
            if (Profile().brandsSaveHolder.IsBrandUnlocked(brand.name)) continue;
            const double withFirstGoods = brand.unlockPrice * 1.2;
            if (Profile().level < brand.unlockLevel || Spare() < withFirstGoods) return;
            Open("Shop", "Brands");
            Press("unlock");
            SpendMoney(brand.unlockPrice);
            invested += brand.name + " ";
            return;
        }
    }
    void BuyRoom() {
        const auto& upgrade = *VelmoraController::Instance->officeUpgrade;
        const auto next = static_cast<std::size_t>(upgrade.shopAreaLevel);
        if (next >= upgrade.shopAreas.size()) return;
        const auto& area = upgrade.shopAreas[next];
        if (Profile().level < area.unlockLevel || Spare() < area.unlockPrice) return;
        Open("Store manager");
        Press("use");
        SpendMoney(area.unlockPrice);
        invested += "room ";
    }
    /// They carry goods from the storage room, while he sits at the register.
    void Hire() {
        auto& staff = Managers::WorkersManager::Instance()->WorkersSaveDataHolder();
        const auto hire = [&](const auto& applicants, WorkerType type) {
            for (const auto& entry : applicants->allWorkerDataList) {
                const auto& worker = entry->workerData;
                const bool isAffordable = Spare() > 10 * worker.dailySalary;
                if (staff.HasWorker(worker.specialId) || Profile().level < worker.unlockLevel || !isAffordable)
                    continue;
                staff.HireWorker(worker, type);
                SpendMoney(worker.dailySalary);
                invested += worker.name + " ";
                return;
            }
        };
        hire(ContainerManager::Instance->baseAisleWorkerData, WorkerType::AisleWorker);
        hire(ContainerManager::Instance->baseStorageWorkerData, WorkerType::StorageWorker);
    }

    /// A little below or above what customers expect.
    void SetAPrice() {
        Open("Prices");
        auto& prices = Profile().productsSaveDataHolder.productsList;
        auto& price = prices[static_cast<std::size_t>(Random::Range(0, static_cast<int>(prices.size())))];
        if (!price.isUnlocked) return;
        const auto& products = *ContainerManager::Instance->baseProductsScriptableObjects;
        auto& panel = *Scenes::FindFirst<PC::ProductsSettingsUI_LeftPanel>();
        panel.ActiveSelect(*products.GetProductDataBySpecialId(price.specialId));
        const float wish = std::round(price.avarageSellPrice * Random::Range(0.9f, 1.14f) * 100) / 100;
        panel.inputField->SetText(PC::PriceTag::WritePlain(wish));
        Press("set price");
        EXPECT_NEAR(price.playerEnteredPrice, wish, 0.001);
    }

    // --- orders -----------------------------------------------------------------------------------------------------
    static PC::ItemShopCartUI& Cart() { return *Scenes::FindFirst<PC::ItemShopCartUI>(); }

    /// Nearly sold out, and there is a display for it.
    bool IsMissing(const ProductData& product) {
        const int stock = VelmoraController::Instance->productsStockCountListHolders.GetStockCount(product.specialId);
        if (stock >= 4 + 2 * soldToday[product.specialId]) return false;
        auto& sample = product.productPrefab->Make();
        const bool fits = DisplayFor(*sample.Get<ProductsInfo>());
        sample.Destroy();
        return fits;
    }
    bool Order() {
        Open("Shop");
        auto& records = Profile().productsSaveDataHolder;
        double price = 0;
        int units = 0;
        const auto add = [&](double cost, const auto& thing, auto button) {
            constexpr int Cargo = 2;
            if (units >= PC::ShopCart::MostUnits || price + cost + Cargo > Spare()) return false;
            (Cart().*button)(thing);
            price += cost + Cargo;
            ++units;
            return true;
        };
        if (const auto* luxury = NextLuxury()) {
            if (add(luxury->marketPrice, *luxury, &PC::ItemShopCartUI::AddToCartFurniture)) {
                invested += luxury->name + " ";
                luxuries.insert(luxury->specialId);
            }
        }
        if (const auto* furniture = MissingFurniture()) {
            if (add(furniture->marketPrice, *furniture, &PC::ItemShopCartUI::AddToCartFurniture))
                invested += furniture->name + " ";
        }
        for (const auto& entry : ContainerManager::Instance->baseProductsScriptableObjects->allProductsDataList) {
            const auto& product = entry->productData;
            const int pack = product.GetMarketBuyCount();
            const auto* record = records.GetProductBySpecialId(product.specialId);
            if (!record->isUnlocked || !IsMissing(product)) continue;
            if (add(product.marketPrice * static_cast<float>(pack), product, &PC::ItemShopCartUI::AddToCartDress))
                goods[product.specialId] += pack;
        }
        if (units == 0) return false;
        Press("open cart");
        Frames(2);
        Press("buy");
        Press("close cart");
        SpendMoney(price);
        return true;
    }
    void GetUp() {
        if (IsShown("desktop")) Press("desktop");
        Press("back to the store");
        Play(1, Frame);
    }
    bool StockUp() {
        Use();
        const bool ordered = Order();
        GetUp();
        EXPECT_TRUE(PlayUntil([] { return !Cargo::TruckManager::instance->TruckComing(); }, 20, Frame));
        Play(1, Frame);
        SetUpFurniture();
        FillDisplays();
        return ordered && !HasFailure();
    }
    /// What makes the shop finer, once each.
    const FurnitureData* NextLuxury() const {
        constexpr int Costs = 1500;
        for (const auto& entry : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList) {
            const auto& piece = entry->furnitureData;
            const bool isWished = piece.marketPrice >= Costs && Profile().level >= piece.unlockLevel &&
                                  piece.furnitureCategory != FurnitureCategory::CashierStand &&
                                  piece.furnitureCategory != FurnitureCategory::Storage &&
                                  piece.furnitureCategory != FurnitureCategory::StorageShelf;
            if (isWished && !luxuries.contains(piece.specialId) && Spare() > 2 * piece.marketPrice) return &piece;
        }
        return nullptr;
    }
    static bool IsFree(const PlaceableInteractInfo& slot) { return !slot.TopProduct(); }
    /// A display of the kind that is nearly full, if there is room for one more.
    const FurnitureData* MissingFurniture() const {
        if (NextPlace() == std::nullopt) return nullptr;
        for (const auto& entry : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList) {
            const auto& piece = entry->furnitureData;
            if (piece.name != "Clothes shelf" && piece.name != "Shoe shelf" && piece.name != "Hat shelf") continue;
            if (Profile().level < piece.unlockLevel) continue;
            const auto type = piece.prefab->Prototype().Get<PlaceableAreaController>()->placeableAreaPropertyData;
            const auto slots = Scenes::FindAll<PlaceableInteractInfo>();
            const auto free = std::ranges::count_if(slots, [&](const auto* slot) {
                return IsFree(*slot) && slot->placeableAreaController->Is(type.placeableType);
            });
            if (free < 4) return &piece;
        }
        return nullptr;
    }

    // --- the shop floor ---------------------------------------------------------------------------------------------
    /// Rows in the rooms that were added, clear of their doors.
    std::optional<Vec3> NextPlace() const {
        constexpr float FromWall = 0.35f, Spacing = 1.35f;
        constexpr int InARow = 3;
        const auto& upgrade = *VelmoraController::Instance->officeUpgrade;
        const int room = placed / (2 * InARow), row = placed / InARow % 2, column = placed % InARow;
        if (room >= upgrade.shopAreaLevel) return std::nullopt;
        const auto corner = upgrade.shopAreas[static_cast<std::size_t>(room)].floor.from;
        return Vec3(corner.x + 1.15f + Spacing * static_cast<float>(column), 0,
                    corner.y + FromWall + 2 * static_cast<float>(row));
    }
    void SetUpFurniture() {
        for (Engine::Ref<CardboardOpener> box : Refs(Scenes::FindAll<CardboardOpener>())) {
            if (luxuries.contains(box->Furniture()->specialId)) {  // he sees to those after work
                box->Owner().Destroy();
                continue;
            }
            const auto place = NextPlace();
            if (!place) return;
            const auto look = [&](Vec3 at, Vec3 from) {
                LookAt(at, from);
                Play(0.5f, Frame);
            };
            const auto& object = box->Owner();
            look(object.Position() + Engine::Up * 0.3f, object.Position() + Vec3(0, 0, -1.1f));
            box->Owner().Get<Carryable>()->Carry(Me());
            Play(0.5f, Frame);
            look(*place + Vec3(0, 0, 3), *place + Vec3(0, 0, 1.5f));
            KeyboardEvents::Carry_OpenClose_ButtonClickEvent();
            Play(0.5f, Frame);
            look(*place, *place + Vec3(0, 0, 1.5f));
            KeyboardEvents::PlaceablePlaceButtonClickEvent();
            Play(0.5f, Frame);
            EXPECT_EQ(Mode(), Inputs::PlayerActionType::Normal) << "no room at " << place->x << ", " << place->z;
            ++placed;
        }
    }
    template <class T>
    static std::vector<Engine::Ref<T>> Refs(const std::vector<T*>& all) {
        return {all.begin(), all.end()};
    }

    /// Where it lies already, else an empty one as long as there are less than two packs of it.
    static PlaceableInteractInfo* DisplayFor(const ProductsInfo& product) {
        const auto& kind = product.Product();
        PlaceableInteractInfo* empty = nullptr;
        int shown = 0;
        for (const auto& slot : VelmoraController::Instance->placeableInteractList) {
            const auto* top = slot->TopProduct();
            if (top && top->Product().specialId == kind.specialId) shown += slot->PlacedProductsCount();
            if (slot->placeableAreaController->WhyNot(product, *slot)) continue;
            if (top) return slot.Get();
            if (!empty) empty = slot.Get();
        }
        return shown < 2 * kind.GetMarketBuyCount() ? empty : nullptr;
    }
    static void TakeUp(ProductsInfo& product) {
        auto* parent = product.Owner().Parent();
        switch (product.Place()) {
            case ProductPlace::CargoBox: return parent->Get<Cargo::ProductCargoBox>()->OnInteract(Me());
            case ProductPlace::Hanger: return parent->Get<FittingRoomAsk>()->OnInteract(Me());
            case ProductPlace::StorageBox: {
                auto& box = *product.placeableInteractInfo->Owner().Get<PlaceableInteract>();
                box.OnHoverStart(Me());
                return box.OnInteractSecondButton(Me());
            }
            default: return product.productInteractable->OnInteract(Me());
        }
    }
    void FillDisplays() {
        auto pieces = Refs(Scenes::FindAll<ProductsInfo>());
        std::ranges::reverse(pieces);  // boxes are emptied from the top
        for (const auto& piece : pieces)
            if (piece && piece->Place() != ProductPlace::Display) PutOnDisplay(*piece);
        for (const auto* slot : Scenes::FindAll<PlaceableInteractInfo>()) {
            bool goesOn = slot->storedGoods != nullptr;
            while (goesOn) goesOn = slot->TopProduct() && PutOnDisplay(*slot->TopProduct());
        }
    }
    bool PutOnDisplay(ProductsInfo& piece) {
        if (!DisplayFor(piece)) return false;
        TakeUp(piece);
        Play(ToMoveAPiece / 2, Frame);
        auto& slot = *DisplayFor(piece);
        auto& display = *slot.Owner().Get<PlaceableInteract>();
        display.OnHoverStart(Me());
        display.OnInteract(Me());
        Play(ToMoveAPiece / 2, Frame);
        EXPECT_EQ(Hands().CollectedProductsCount(), 0) << slot.placeableAreaController->Owner().name;
        return !HasFailure();
    }

    // --- customers --------------------------------------------------------------------------------------------------
    void Serve() {
        double total = 0;
        for (auto* product : Register().CounterProducts()) {
            const auto& id = product->Product().specialId;
            total += product->CurrentPlayerSellPrice;
            ++soldToday[id];
            if (--goods[id] == 0) goods.erase(id);
            Register().Scan(*product);
            Play(ToScan, Frame);
        }
        KeyboardEvents::CashierCompleteOrderButtonClickEvent();
        money += total;
        Play(ToTakeMoney, Frame);
    }
    /// Until the last customer has left.
    void Trade() {
        soldToday.clear();
        OpenShop();
        SitDown();
        const auto isOver = [] {
            return WorldManager::Instance->CurrentDayStatus() == DayStatus::DayEnd &&
                   Scenes::FindAll<CustomerShop>().empty();
        };
        while (!isOver() && !HasFailure()) {
            if (IsShown("goodbye button")) Press("goodbye button");  // he has learnt it all, and goes on serving
            if (Register().HasItemInCashier()) Serve();
            else Play(1, Frame);
            LookAfterCustomers();
        }
        Press("Leave");
    }
    void LookAfterCustomers() {
        constexpr float LongVisit = 900, LongStop = 60, Step = 0.15f;
        const float now = Engine::Time::Now();
        for (const auto* customer : Scenes::FindAll<CustomerShop>()) {
            const Vec3 place = customer->Owner().Position();
            auto& visit = visits.try_emplace(customer->Owner().InstanceId(), Visit{now, now, place}).first->second;
            if (!customer->IsWalking() || glm::distance(place, visit.place) > Step) {
                visit.place = place;
                visit.moved = now;
            }
            const auto where = "at " + std::to_string(place.x) + ", " + std::to_string(place.z) + ", status " +
                               std::to_string(static_cast<int>(customer->WalkStatus()));
            ASSERT_LT(now - visit.moved, LongStop) << "walks against something " << where;
            ASSERT_LT(now - visit.came, LongVisit) << "never leaves " << where;
        }
    }

    // --- the evening ------------------------------------------------------------------------------------------------
    void CheckBooks() {
        EXPECT_NEAR(Profile().money, money, 0.01);
        EXPECT_EQ(BookTotal(), std::lround(money) - std::lround(morning));
        EXPECT_EQ(Paid(), goods);
        EXPECT_EQ(CountedGoods(), goods);
        EXPECT_FALSE(Register().HasCustomer());
        for (const auto* room : Scenes::FindAll<FittingRoom>()) EXPECT_FALSE(room->HasCustomer);
    }
    static int Sum(const Stock& stock) {
        return std::accumulate(stock.begin(), stock.end(), 0, [](int sum, auto& one) { return sum + one.second; });
    }
    void WriteDiary(int day) {
        const auto& report = Report();
        diary << day << ',' << (Engine::Time::Now() - began) / 60 << ',' << money << ',' << Profile().level << ','
              << Profile().skillPoint << ',' << report.totalCustomerCount << ',' << report.satisfiedCustomer << ','
              << Sum(soldToday) << ',' << report.totalSalesPrice << ',' << -report.supplyExpenses << ',' << Sum(goods)
              << ',' << std::exchange(invested, "") << std::endl;
    }
    void Sleep() {
        money -= Managers::WorkersManager::Instance()->TodayTotalSalaryPrice_allworkers;
        Press("day report");
        ASSERT_TRUE(PlayUntil([this] { return IsShown("start next day"); }, 5));
        Press("start next day");
        FinishSaving();
        Play(3, Frame);
    }

    struct Visit {
        float came, moved;
        Vec3 place;
    };
    std::map<int, Visit> visits;
    Stock goods, soldToday;
    double money = 0, morning = 0;
    float began = 0;
    int placed = 0;  // pieces of furniture
    std::string invested;
    std::set<std::string> luxuries;
    std::ofstream diary;
};

TEST_F(ShopkeeperTest, MakesALiving) {
    const char* wish = std::getenv("SHOPKEEPER_DAYS");
    const int days = wish ? std::atoi(wish) : 15;
    constexpr int Week = 7;
    for (int day = 1; day <= days && !HasFailure(); ++day) {
        SCOPED_TRACE("day " + std::to_string(day));
        morning = money;
        Use();
        PayBills();
        BuyBrand();
        BuyRoom();
        Hire();
        SetAPrice();
        GetUp();
        constexpr int TruckLoads = 3;
        for (int load = 0; load < TruckLoads && StockUp(); ++load) {
        }
        Trade();
        CheckBooks();
        WriteDiary(day);
        EXPECT_GT(money, 0);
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
