/*
 * Plays the shop with employees who are hired at the computer: cashiers, stockers and storage
 * workers. The tests click the cards in the staff window, leave the computer, let time run and
 * then compare money, salaries owed and goods, often again after saving and continuing. Cashiers
 * add to the salaries owed when they are hired, while the others are paid for the first day at
 * once. StaffedShopTest builds on this with a full staff and a running shop, and checks over many
 * days and interruptions that no product gets lost.
 */
#include <map>

#include "content/furniture/Furniture.h"
#include "content/people/Customers.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/World/WorldManager.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/Furniture/FurnitureInteract.h"
#include "store/Game/Office/Anons.h"
#include "store/Game/Office/OfficeLightActivator.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/Game/Office/Workers/StockSearch.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/Office/Workers/WorkerChairController.h"
#include "store/Game/Office/Workers/WorkerUniform.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/UI/Computer/ApplicantsUI.h"
#include "store/UI/Computer/WorkersUI_Template.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"
#include "store/UI/Shop/ShopCart.h"
#include "store/UI/StartNextDay/DailyReportEvents.h"
#include "tests/game/ComputerPlayTest.h"

namespace Velmora::Game {
namespace {

using Computer::UI::WorkersUI_Template;
using Engine::Scenes;

/// Staff, hired at the computer.
class HiringTest : public ComputerPlayTest {
protected:
    using ComputerPlayTest::ComputerPlayTest;
    void SetUp() override {
        ComputerPlayTest::SetUp();
        // A fixed seed, so that random choices repeat from run to run.
        Engine::Random::Seed(5);
        EnterQuietShop(true);
    }
    void OpenStaff(const char* tab = "Cashiers") {
        // Sits down at the computer only if its screen isn't showing yet, so a test can also call
        // this to change from one tab to another.
        if (!IsShown("desktop") && !IsShown("Staff")) Use();
        Open("Staff", tab);
    }
    void Leave() {
        // The way back to the store starts from the desktop, so the open window has to be left
        // first.
        Press("desktop");
        Press("back to the store");
        Play(0.5f);
    }
    // Searches again on each call, so tests don't hold on to cards from a tab they have left.
    static std::vector<WorkersUI_Template*> Cards() { return Scenes::FindAll<WorkersUI_Template>(); }
    // Tells whether the button is there at all. One that is shown but locked counts as offered,
    // too, and needs IsInteractable to tell the difference.
    static bool IsOffered(const Engine::Ref<Engine::Button>& button) { return button->Owner().IsActive(); }
    // Takes the button itself, so a test can choose the card by its index. A failed assertion ends
    // only this helper; the test goes on.
    void Click(const Engine::Ref<Engine::Button>& button) {
        ASSERT_TRUE(Engine::Pointing::Click(button->Owner()));
        Frames(2);
    }
    void DismissFirst() {
        Click(Cards()[0]->dismissalButton);
        Play(0.5f);
        // The button on the card only opens a question. Nobody is dismissed until it is answered.
        Press("dismiss now");
        Play(0.5f);
    }
    // Adds up what lies on the counter, so it has to be read before the cashier has cleared it.
    static double Bill() {
        double sum = 0;
        for (const auto* item : Register().CounterProducts()) sum += item->CurrentPlayerSellPrice;
        return sum;
    }
    static int Owed() { return Managers::WorkersManager::Instance()->TodayTotalSalaryPrice_allworkers; }

    static CustomerShop& SendCustomer(int count) {
        for (auto* slot : Scenes::FindAll<PlaceableInteractInfo>()) {
            // Takes a shelf with more than three products, enough for the customers of these
            // tests, who want three at most.
            if (!slot->placeableAreaController->Is(PlaceableType::Shelf) || slot->ProductsInfoList().size() <= 3)
                continue;
            const auto& product = slot->TopProduct()->Product();
            Profile().productsSaveDataHolder.GetProductBySpecialId(product.specialId)->playerEnteredPrice = 5;
            // The name of the class is needed, because the function here hides the one it
            // inherits.
            return ShopPlayTest::SendCustomer(product, count);
        }
        // Stops the test with a clear message if no shelf is full enough.
        throw std::out_of_range("no full shelf");
    }
};

TEST_F(HiringTest, ACashierServesUntilHeIsDismissed) {
    Profile().level = 3;
    OpenStaff();
    ASSERT_EQ(Cards().size(), 1u) << "one register, one cashier";
    const double money = Profile().money;
    Click(Cards()[0]->hireButton);
    EXPECT_TRUE(Register().HasWorker());
    EXPECT_FALSE(IsOffered(Cards()[0]->hireButton));
    EXPECT_EQ(Owed(), 130);
    EXPECT_EQ(Profile().money, money) << "cashiers are paid in the evening";
    Leave();

    OpenShop();
    // The second day runs in the shop as it was saved and loaded, where the cashier must work just
    // as before.
    for (int day = 0; day < 2; ++day) {
        SendCustomer(2);
        ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
        const int ordered = Register().ItemCountInCasiher();
        const double before = Profile().money, bill = Bill();
        // The cashier needs about 1.5 seconds for each product, so two of them take 4 seconds with
        // the extra one. By then the counter is empty, but the money only comes in the short wait
        // that follows.
        Play(1 + 1.5f * static_cast<float>(ordered));
        EXPECT_EQ(Register().ItemCountInCasiher(), 0);
        EXPECT_EQ(Profile().money, before);
        Play(0.3f);
        EXPECT_EQ(Profile().money, before + bill);
        SaveAndContinueQuietly();
        ASSERT_TRUE(Register().HasWorker());
        EXPECT_EQ(Owed(), 130);
    }

    // Dismissed with goods on the counter: the player takes over.
    SendCustomer(3);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    Play(0.5f);
    OpenStaff();
    DismissFirst();
    EXPECT_FALSE(Register().HasWorker());
    Leave();
    const double before = Profile().money;
    // The player takes over a sale that has begun: he scans what is still on the counter and takes
    // the money himself.
    SitDown();
    ScanAll();
    Press("Take money");
    EXPECT_GT(Profile().money, before);
}

TEST_F(HiringTest, StockersCanBeHiredByLevelOrByWatchingAVideo) {
    Profile().level = 6;
    const auto& staff = Managers::WorkersManager::Instance()->WorkersSaveDataHolder();
    OpenStaff("Stockers");
    ASSERT_EQ(Cards().size(), 4u);
    const double money = Profile().money;
    Click(Cards()[0]->hireButton);
    EXPECT_EQ(staff.AllWorkerSaveDataList().size(), 1u);
    // Unlike a cashier, a stocker gets his first day's 60 at once.
    EXPECT_EQ(Profile().money, money - 60);
    EXPECT_FALSE(Cards()[1]->hireButton->IsInteractable()) << "from level 7 on";

    // The video lets the player hire someone whose level he hasn't reached yet.
    Click(Cards()[1]->adFreeHireButton);
    WatchVideo();
    EXPECT_EQ(staff.AllWorkerSaveDataList().size(), 2u);
    EXPECT_EQ(Profile().money, money - 60) << "his first day is a present";
    // There is one free offer a day for the whole staff, so it disappears from all cards and not
    // just from the one that was used.
    for (const auto* card : Cards()) EXPECT_FALSE(IsOffered(card->adFreeHireButton)) << "until tomorrow";

    // Opens the question but doesn't answer it. Changing the tab must forget it, or a later answer
    // could hit somebody else.
    Click(Cards()[1]->dismissalButton);
    Play(0.5f);
    OpenStaff("Cashiers");
    OpenStaff("Stockers");
    const auto& stockers = *Scenes::FindFirst<Computer::UI::ApplicantsUI>();
    EXPECT_FALSE(stockers.dismissQuestion->IsVisible()) << "who left without an answer isn't asked again";
    DismissFirst();
    EXPECT_EQ(stockers.dismissText->Text(),
              "Whoever is dismissed leaves the shop at once. The next free offer comes tomorrow.");
    EXPECT_EQ(staff.AllWorkerSaveDataList().size(), 1u);
    PlayerDatabase::ResetOnNExtDay();
    // 80 and 81 lie on either side of a limit: with one more in the till the free offer appears.
    Profile().BeginWith(80);
    Open("Staff", "Storage workers");
    EXPECT_FALSE(IsOffered(Cards()[0]->adFreeHireButton))
        << "a worker who needs a higher level couldn't be paid tomorrow";
    Profile().BeginWith(81);
    Open("Staff", "Storage workers");
    EXPECT_TRUE(IsOffered(Cards()[0]->adFreeHireButton));
    EXPECT_TRUE(IsOffered(Cards()[0]->hireButton));
}

TEST_F(HiringTest, StockersAndStorageWorkersNeedAStorageRoom) {
    auto& rooms = *VelmoraController::Instance->officeUpgrade;
    // Takes away the storage room. The upgrade further down brings it back, and the cards must
    // then appear in the same game.
    rooms.firstWarehouse = {};
    for (const char* tab : {"Stockers", "Storage workers"}) {
        OpenStaff(tab);
        EXPECT_TRUE(IsShown("No storage room"));
        EXPECT_TRUE(Cards().empty());
    }
    rooms.WarehouseAreaLevelUpgraded();
    OpenStaff("Stockers");
    EXPECT_FALSE(IsShown("No storage room"));
    EXPECT_EQ(Cards().size(), 4u);
}

TEST_F(HiringTest, EscapeClosesTheVideoButNotTheComputer) {
    OpenStaff();
    Click(Cards()[0]->adFreeHireButton);
    Play(1);
    // Only the topmost thing may close. As the video wasn't watched to its end, nobody is hired
    // either.
    Tap(Engine::KeyCode::Escape);
    Play(0.5f);
    EXPECT_FALSE(IsShown("close advertisement"));
    EXPECT_TRUE(IsShown("desktop"));
    EXPECT_FALSE(Register().HasWorker());
}

TEST_F(HiringTest, DismissingAFreeHireCostsAndRefundsNothing) {
    OpenStaff();
    const double money = Profile().money;
    Click(Cards()[0]->adFreeHireButton);
    WatchVideo();
    EXPECT_TRUE(Register().HasWorker());
    Leave();
    // That the day was free has to be saved, too, or the dismissal after loading would treat it as
    // a paid one.
    SaveAndContinueQuietly();
    OpenStaff();
    DismissFirst();
    EXPECT_FALSE(Register().HasWorker());
    EXPECT_EQ(Profile().money, money);
    EXPECT_EQ(Owed(), 0) << "today is a present";
}

TEST_F(HiringTest, CashierIsPaidOnceForEachDayHeWorks) {
    const auto& cashier = ContainerManager::Instance->baseCashierWorkerData->allWorkerDataList.front()->workerData;
    for (int day = 0; day < 2; ++day) {
        EXPECT_EQ(Owed(), 0) << "nobody works here";
        // Hires the same cashier twice on one day. The sum must stay at one salary after the
        // second time, too.
        for (int i = 0; i < 2; ++i) {
            Register().SpawnCashierAiOnBuy(cashier);
            EXPECT_EQ(Owed(), cashier.dailySalary);
            Register().DismissalWorker();
        }
        // Sets back by hand what the evening would pay. The event after it starts a new day, on
        // which the same cashier counts again.
        Managers::WorkersManager::Instance()->TodayTotalSalaryPrice_allworkers = 0;  // paid in the evening
        UI::DailyReportEvents::OnDailyReportClose();
        Play(1.5f);
    }
}

/// Whatever they are doing, employees are still there after a load, as rested as before, and are paid only once.
TEST_F(HiringTest, StaffStayHiredAfterSavingAndLoading) {
    Profile().level = 20;
    Profile().BeginWith(5000);
    OpenStaff("Stockers");
    // The two stockers cost 60 and 90, the storage worker 50, and all of it is paid on the spot.
    for (int i = 0; i < 2; ++i) Click(Cards()[static_cast<std::size_t>(i)]->hireButton);
    Open("Staff", "Storage workers");
    Click(Cards()[0]->hireButton);
    EXPECT_EQ(Profile().money, 5000 - 60 - 90 - 50);
    EXPECT_EQ(Owed(), 0) << "today is paid";
    Leave();
    const auto& workers = VelmoraController::Instance->spawnedWorkerList;
    ASSERT_EQ(workers.size(), 3u);
    Play(5, 0.05f);
    // Makes the first worker different from the others, tired and sent to rest, so that a mix-up
    // after loading would show.
    workers.front()->saveData->fatigue = 0.4f;
    workers.front()->OnInteract(Me());

    SaveAndContinueQuietly();
    ASSERT_EQ(VelmoraController::Instance->spawnedWorkerList.size(), 3u);
    for (const auto& worker : VelmoraController::Instance->spawnedWorkerList) {
        // Relies on the list keeping its order through saving and loading: the first one is still
        // the one who rests.
        const bool rests = worker == VelmoraController::Instance->spawnedWorkerList.front();
        EXPECT_EQ(worker->IsSentToRest(), rests);
        // The text offers the opposite of what he is doing now.
        EXPECT_EQ(worker->InteractionText().Read(), rests ? "Work" : "Rest");
    }
    // Allows a small difference, because fatigue goes on changing while time runs.
    EXPECT_NEAR(VelmoraController::Instance->spawnedWorkerList.front()->saveData->fatigue, 0.4f, 0.05f);
    EXPECT_EQ(Owed(), 0) << "still paid";
    Trekmont::WorldManagement::WorldManager::Instance->StartNextDay();
    SaveAndContinueQuietly();
    // From the second day on, these workers are owed their salaries like the cashier, 200 in all.
    EXPECT_EQ(Owed(), 60 + 90 + 50);
    OpenStaff("Stockers");
    DismissFirst();
    Frames(1);
    EXPECT_EQ(VelmoraController::Instance->spawnedWorkerList.size(), 2u);
    EXPECT_EQ(Owed(), 60 + 90 + 50) << "he worked today";
}

TEST_F(HiringTest, StockerFindsStorageBoxesAfterLoading) {
    Profile().level = 20;
    Furniture::StorageBox.Make({6, 0, 5.2f});
    OpenStaff("Stockers");
    Click(Cards()[0]->hireButton);
    Leave();
    SaveAndContinueQuietly();
    const auto& stocker = *VelmoraController::Instance->spawnedWorkerList.front();
    // The text is read straight after loading. If the stocker hadn't found the box, he would be
    // complaining here.
    const auto& said = stocker.customerSpeechBubble->speechText->Text();
    EXPECT_EQ(said.find(Engine::Localisation::Text("General2", "NoStorageBox")), std::string::npos);
}

TEST_F(HiringTest, StockerStopsAskingOnceAStorageBoxIsPlaced) {
    Profile().level = 20;
    OpenStaff("Stockers");
    Click(Cards()[0]->hireButton);
    Leave();
    // Looks at both the bubble and its text, since a hidden bubble may still hold the old words.
    const auto asks = [] {
        const auto& bubble = *VelmoraController::Instance->spawnedWorkerList.front()->customerSpeechBubble;
        return bubble.IsActive() &&
               bubble.speechText->Text().find(Engine::Localisation::Text("General2", "NoStorageBox")) == 0;
    };
    ASSERT_TRUE(PlayUntil(asks, 5));
    Furniture::StorageBox.Make({6, 0, 5.2f});
    EXPECT_TRUE(PlayUntil([&] { return !asks(); }, 2));
    // Looking at the worker must not bring back the old request.
    VelmoraController::Instance->spawnedWorkerList.front()->OnHoverStart(Me());
    Play(0.5f);
    EXPECT_FALSE(asks());
}

TEST_F(HiringTest, TheStaffWearWhatThePlayerPaints) {
    Profile().level = 8;
    Profile().BeginWith(3000);
    OpenStaff("Stockers");
    Click(Cards()[0]->hireButton);
    // Gives the texture of his shirt, which is null as long as nothing has been painted.
    const auto shirt = [] {
        const auto& uniform = *VelmoraController::Instance->spawnedWorkerList.front()->Owner().Get<WorkerUniform>();
        return uniform.uniformSkinned->SharedMaterials().front()->texture;
    };
    EXPECT_FALSE(shirt());
    Open("Uniforms");
    Press("man");
    Press("customize");
    Play(1);
    Press("Brush");
    TapGarment();
    Press("buy");
    EXPECT_TRUE(WaitFor([&] { return shirt() != nullptr; })) << "its picture is written and read aside";
    Leave();
    SaveAndContinueQuietly();
    EXPECT_TRUE(WaitFor([&] { return shirt() != nullptr; }));
    Use();
    Open("Uniforms");
    Press("customize");
    Play(1);
    EXPECT_TRUE(IsShown("Brush"));
}

TEST_F(HiringTest, StaffCannotUseAChairWhileItIsMoved) {
    // A reference to the live list, so the checks below see the chair leave it and come back.
    const auto& chairs = VelmoraController::Instance->workerChairList;
    EXPECT_TRUE(chairs.empty()) << "the one at the desk is the owner's";
    auto& chair = Furniture::Chair.Make({0, 0, 2});
    Frames(2);
    ASSERT_EQ(chairs.size(), 1u);
    // A chair that is being moved is taken off the list at once, so that nobody walks to it.
    // Putting it back adds it again.
    chair.Get<Placeable>()->StartMove(false);
    EXPECT_TRUE(chairs.empty());
    Play(0.5f);
    Press("Put back");
    ASSERT_EQ(chairs.size(), 1u);
    chairs.front()->SetHasWorker(true);
    EXPECT_FALSE(chair.Get<FurnitureInteract>()->InteractionEnabled()) << "somebody sits there";
}

TEST_F(HiringTest, ShopTurnsOnLightsInTheEveningAndPlaysAnnouncements) {
    using Trekmont::WorldManagement::WorldManager;
    const auto isLit = [] { return Scenes::FindFirst<OfficeLightActivator>()->Owner().Child(0).IsActive(); };
    EXPECT_FALSE(isLit());
    const auto* speaker = Scenes::FindFirst<Anons>()->Owner().Get<Engine::AudioSource>();
    // An announcement must come within about two minutes, played here in steps of 0.1 seconds.
    EXPECT_TRUE(PlayUntil([&] { return speaker->IsPlaying(); }, 121, 0.1f));
    WorldManager::Instance->SetHour(19);
    EXPECT_TRUE(PlayUntil(isLit, 60, 0.1f));
    WorldManager::Instance->StartNextDay();
    // Checked without a frame in between: the new day itself has to put out the light.
    EXPECT_FALSE(isLit());
}

/// The owner only places orders, opens the shop in the morning and reads the report in the evening.
class StaffedShopTest : public HiringTest {
protected:
    void HireEverybody() {
        // Enough level and money that neither limits the hiring. The result is one cashier, two
        // stockers and two storage workers.
        Profile().level = 20;
        Profile().BeginWith(50000);
        OpenStaff();
        Click(Cards()[0]->hireButton);
        for (const char* trade : {"Stockers", "Storage workers"}) {
            Open("Staff", trade);
            for (std::size_t i : {0, 1}) Click(Cards()[i]->hireButton);
        }
        Leave();
        for (const float x : {5.4f, 6.1f, 6.8f, 7.5f}) Furniture::StorageBox.Make({x, 0, 5.2f});
        // Shortens the days, so that a test can play several of them.
        Trekmont::WorldManagement::WorldManager::Instance->SetDayDuration(5);
        LetCustomersCome();
    }
    // Has to be called again after the game is saved and continued, since continuing quietly
    // leaves no customers coming.
    static void LetCustomersCome() {
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
        Scenes::FindFirst<CustomerSpawnerShop>()->SetEnabled(true);
    }
    /// Orders the products that displays lack.
    static void Order() {
        PC::ShopCart cart;
        constexpr std::size_t StorageBoxes = 4;  // one for each product
        for (const auto& [product, count] : Paid()) {
            const auto& data =
                *ContainerManager::Instance->baseProductsScriptableObjects->GetProductDataBySpecialId(product);
            // Orders a product only if the displays lack at least a full purchase. If 12 are
            // bought at a time and 11 are missing, it has to wait. The cart takes at most four
            // different products, one for each storage box.
            if (cart.Items().size() < StorageBoxes &&
                StockSearch::GetRequiredCount(product) >= data.GetMarketBuyCount())
                cart.TryAddCountDress(data);
        }
        cart.Order();
    }
    static int Count(const Stock& stock) {
        int sum = 0;
        for (const auto& [product, count] : stock) sum += count;
        return sum;
    }
    /// The filled share of all slots that have had a product.
    static float FilledShare() {
        int filled = 0, places = 0;
        for (const auto& slot : VelmoraController::Instance->placeableInteractList) {
            // Leaves out slots that have never held anything. One that was sold out still counts:
            // with 6 of 10 places filled in one slot and 0 of 10 in another, the share is 0.3.
            if (slot->LastProductSpecialId().empty()) continue;
            filled += slot->PlacedProductsCount();
            places += slot->PlaceableAreaCapacity();
        }
        // At least one slot must have had a product. Otherwise 0 / 0 gives no number, and the
        // comparison in the test fails.
        return static_cast<float>(filled) / static_cast<float>(places);
    }
    static bool IsEvening() {
        using namespace Trekmont::WorldManagement;
        return WorldManager::Instance->CurrentDayStatus() == DayStatus::DayEnd;
    }
    // Ends the day from the evening on. The report must be open before the next day can start, and
    // saving must finish before the game plays on.
    void Sleep() {
        Press("day report");
        ASSERT_TRUE(PlayUntil([this] { return IsShown("start next day"); }, 20, 0.05f));
        Press("start next day");
        FinishSaving();
        Play(3, 0.05f);
    }
};

TEST_F(StaffedShopTest, RunsForTenDays) {
    HireEverybody();
    std::map<int, int> evenings;  // for each product, the evenings on which it was on the floor
    for (int day = 1; day <= 10; ++day) {
        SCOPED_TRACE("day " + std::to_string(day));
        Order();
        // Counted after ordering, so the new goods are included. The report keeps adding up over
        // the days, so the sales so far are noted and subtracted in the evening.
        const int goods = Count(Paid()), sold = Report().numberOfProductsSold_All;
        Scenes::FindFirst<MarketOpenSign>()->OnInteract(Me());
        ASSERT_TRUE(PlayUntil(IsEvening, 400, 0.05f));
        const int soldToday = Report().numberOfProductsSold_All - sold;
        EXPECT_GT(soldToday, 3);
        // With 200 products in the morning and 12 sold, 188 must be left. Fewer would mean a loss,
        // more would mean that some were doubled.
        EXPECT_EQ(Count(Goods()), goods - soldToday);
        // If the storage room is nearly full, the last box waits until the next day.
        EXPECT_LT(VelmoraController::Instance->productCargoBoxList.size(), 3u) << "deliveries are unpacked";
        EXPECT_GT(FilledShare(), 0.7f);
        const auto& litter = VelmoraController::Instance->productsListInGrouncd;
        EXPECT_LT(litter.size(), 16u) << "customers drop some until the last minute";
        // Adds an evening to each product as it is checked, so it must run exactly once a day. A
        // product counts as forgotten from its third evening on.
        const auto isForgotten = [&](const auto& product) { return ++evenings[product->Owner().InstanceId()] > 2; };
        EXPECT_LT(std::ranges::count_if(litter, isForgotten), 2) << "one may have rolled onto the street";
        // On the first day only the cashier is owed, as the others were paid when they were hired.
        // Later it is 410 for all five.
        EXPECT_EQ(Owed(), day == 1 ? 130 : 130 + 60 + 90 + 50 + 80);
        Sleep();
    }
}

/// Employees are hired, dismissed and sent to rest in the middle of their work, and the game is saved and continued.
TEST_F(StaffedShopTest, ProductsAreNotLostWhenStaffAreInterrupted) {
    using Engine::Random;
    HireEverybody();
    Order();
    OpenShop();
    // Each product is either paid for and still there, or sold. Whatever happens to the staff, the
    // sum of the two must not change.
    const auto all = [] { return Count(Paid()) + Report().numberOfProductsSold_All; };
    const int before = all();
    // Stops after the first failure, so the trace names the round in which the sum went wrong.
    for (int round = 0; round < 80 && !HasFailure(); ++round) {
        SCOPED_TRACE("round " + std::to_string(round));
        Play(Random::Range(0.2f, 4.0f), 0.05f);
        // Fetched anew in each round, because an earlier one may have loaded the game again.
        auto& staff = Managers::WorkersManager::Instance()->WorkersSaveDataHolder();
        const auto& stockers = ContainerManager::Instance->baseAisleWorkerData->allWorkerDataList;
        const auto& storage = ContainerManager::Instance->baseStorageWorkerData->allWorkerDataList;
        // The upper end is excluded, so this is an index from 0 to 3.
        const auto who = static_cast<std::size_t>(Random::Range(0, 4));
        const bool isStocker = Random::Range(0, 2) == 0;
        const auto& worker = (isStocker ? stockers : storage)[who]->workerData;
        const auto trade = isStocker ? WorkerType::AisleWorker : WorkerType::StorageWorker;
        // Out of ten, 0 to 2 hire or dismiss, 3 and 4 send a worker to rest or back to work, and 5
        // saves and loads. With 6 to 9 nobody interferes, so work can get further before the next
        // interruption.
        const int wish = Random::Range(0, 10);
        if (wish < 3) {
            if (staff.HasWorker(worker.specialId)) staff.DismissalWorker(worker, trade);
            else staff.HireWorker(worker, trade);
        } else if (wish < 5) {
            // Does nothing if the chosen worker isn't employed at the moment.
            for (const auto& one : VelmoraController::Instance->spawnedWorkerList)
                if (one->workerData == &worker) one->OnInteract(Me());
        } else if (wish == 5) {
            SaveAndContinueQuietly();
            LetCustomersCome();
        }
        Frames(2);
        EXPECT_EQ(all(), before);
    }
}

class HiringPictureTest : public HiringTest {
protected:
    HiringPictureTest() : HiringTest(true) {}
};

// Takes pictures of the staff window, the cashier at work and a tired worker near a chair. Apart
// from waiting for goods to reach the counter, it hardly checks anything; the pictures are there
// to be looked at.
TEST_F(HiringPictureTest, ShowsTheStaff) {
    Profile().level = 8;
    Profile().BeginWith(4861);
    for (const char* tab : {"Cashiers", "Stockers", "Storage workers"}) {
        OpenStaff(tab);
        Click(Cards()[0]->hireButton);
        TakePicture("staff-" + std::string(tab));
    }
    Leave();
    const auto& desk = Register().Owner();
    LookAt(desk.PointToWorld({0, 1.3f, -0.7f}), desk.PointToWorld({0.6f, 0, 2}));
    TakePicture("cashier-waits");
    OpenShop();
    SendCustomer(3);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    LookAt(desk.PointToWorld({0, 1.1f, -0.3f}), desk.PointToWorld({-1.2f, 0, 1.6f}));
    // Four pictures, 0.4 seconds apart, follow the cashier through his movements.
    for (const char* moment : {"1", "2", "3", "4"}) {
        TakePicture("cashier-serves-" + std::string(moment));
        Play(0.4f);
    }
    const Engine::Vec3 chair{7.2f, 0, 5.8f};
    Furniture::Chair.Make(chair, Engine::FromEuler({0, 200, 0}));
    Play(1);
    const auto& workers = VelmoraController::Instance->spawnedWorkerList;
    // Makes the first worker tired before he is sent to rest, with the new chair standing ready.
    workers.front()->saveData->fatigue = 0.3f;
    workers.front()->OnInteract(Me());
    for (int i = 0; i < 3; ++i) {
        Play(4);
        // The camera moves sideways with each picture, to -1.8, -0.8 and 0.2 beside the chair,
        // while four seconds pass between them.
        LookAt(chair + Engine::Vec3(0, 0.8f, 0), chair + Engine::Vec3(-1.8f + i, 0, -1.2f));
        TakePicture("worker-" + std::to_string(i));
    }
}

}  // namespace
}  // namespace Velmora::Game
