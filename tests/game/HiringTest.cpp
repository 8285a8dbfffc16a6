#include "content/furniture/Furniture.h"
#include "content/people/Customers.h"
#include "engine/core/Random.h"
#include "engine/scene/Template.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/Office/Workers/WorkerBase.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/PlaceableController/PlaceableAreaController.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/UI/Computer/WorkersUI_Template.h"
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
        Engine::Random::Seed(5);
        Load("MainMenu");
        Enter([] { Trekmont::LevelManager::Instance()->LoadScene("Store"); });
        PassWelcome();
    }
    /// Without the crowd.
    void Enter(const std::function<void()>& how) {
        how();
        ASSERT_TRUE(PlayUntil(
            [] { return Scenes::ActiveName() == "Store" && !Trekmont::LevelManager::Instance()->IsLoading(); }, 5));
        Play(3);
        Scenes::FindFirst<CustomerSpawnerShop>()->SetEnabled(false);
    }
    void SaveAndContinue() {
        Trekmont::LevelManager::Instance()->SaveGame();
        FinishSaving();
        Restart();
        Load("MainMenu");
        Enter([] { Trekmont::LevelManager::Instance()->LoadGame(); });
    }
    void OpenStaff(const char* tab = "Cashiers") {
        if (!IsShown("desktop") && !IsShown("Staff")) Use();
        Open("Staff", tab);
    }
    void Leave() {
        Press("desktop");
        Press("back to the store");
        Play(0.5f);
    }
    static std::vector<WorkersUI_Template*> Cards() { return Scenes::FindAll<WorkersUI_Template>(); }
    static bool IsOffered(const Engine::Ref<Engine::Button>& button) { return button->Owner().IsActive(); }
    void Click(const Engine::Ref<Engine::Button>& button) {
        ASSERT_TRUE(Engine::Pointing::Click(button->Owner()));
        Frames(2);
    }
    static double Bill() {
        double sum = 0;
        for (const auto* item : Register().CounterProducts()) sum += item->CurrentPlayerSellPrice;
        return sum;
    }
    static int Owed() { return Managers::WorkersManager::Instance()->TodayTotalSalaryPrice_allworkers; }

    static CustomerShop& SendCustomer(int count) {
        auto& customer = *CustomerFigures()[2]->Make({-6, 0, 1.5f}).Get<CustomerShop>();
        for (auto* slot : Scenes::FindAll<PlaceableInteractInfo>()) {
            if (!slot->placeableAreaController->Is(PlaceableType::Shelf) || slot->ProductsInfoList().size() <= 3)
                continue;
            const auto& product = slot->TopProduct()->Product();
            Profile().productsSaveDataHolder.GetProductBySpecialId(product.specialId)->playerEnteredPrice = 5;
            customer.BuyModelList = {{product, count}};
            break;
        }
        customer.Setup(Scenes::FindFirst<CustomerSpawnerShop>()->spawnPoints.front().Get(), nullptr);
        return customer;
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
    EXPECT_EQ(Owed(), 60);
    EXPECT_EQ(Profile().money, money) << "cashiers are paid in the evening";
    Leave();

    OpenShop();
    for (int day = 0; day < 2; ++day) {
        SendCustomer(2);
        ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
        const int ordered = Register().ItemCountInCasiher();
        const double before = Profile().money, bill = Bill();
        Play(1 + 1.5f * static_cast<float>(ordered));
        EXPECT_EQ(Register().ItemCountInCasiher(), 0);
        EXPECT_EQ(Profile().money, before);
        Play(0.3f);
        EXPECT_EQ(Profile().money, before + bill);
        SaveAndContinue();
        ASSERT_TRUE(Register().HasWorker());
        EXPECT_EQ(Owed(), 60);
    }

    // Dismissed with goods on the counter: the player takes over.
    SendCustomer(3);
    ASSERT_TRUE(PlayUntil([] { return Register().HasItemInCashier(); }, 120));
    Play(0.5f);
    OpenStaff();
    Click(Cards()[0]->dismissalButton);
    EXPECT_FALSE(Register().HasWorker());
    Leave();
    const double before = Profile().money;
    SitDown();
    ScanAll();
    Press("Take money");
    EXPECT_GT(Profile().money, before);
}

TEST_F(HiringTest, LevelsAndAVideoDecideWhoCanBeHired) {
    Profile().level = 6;
    const auto& staff = Managers::WorkersManager::Instance()->WorkersSaveDataHolder();
    OpenStaff("Stockers");
    ASSERT_EQ(Cards().size(), 4u);
    const double money = Profile().money;
    Click(Cards()[0]->hireButton);
    EXPECT_EQ(staff.AllWorkerSaveDataList().size(), 1u);
    EXPECT_EQ(Profile().money, money - 55);
    EXPECT_FALSE(Cards()[1]->hireButton->IsInteractable()) << "from level 7 on";

    Click(Cards()[1]->adFreeHireButton);
    WatchVideo();
    EXPECT_EQ(staff.AllWorkerSaveDataList().size(), 2u);
    EXPECT_EQ(Profile().money, money - 55) << "his first day is a present";
    for (const auto* card : Cards()) EXPECT_FALSE(IsOffered(card->adFreeHireButton)) << "until tomorrow";

    Click(Cards()[0]->dismissalButton);
    EXPECT_EQ(staff.AllWorkerSaveDataList().size(), 1u);
    PlayerDatabase::ResetOnNExtDay();
    Open("Staff", "Storage workers");
    EXPECT_TRUE(IsOffered(Cards()[0]->adFreeHireButton));
    EXPECT_TRUE(IsOffered(Cards()[0]->hireButton));
}

/// Whatever they are doing: who is hired is there after a load, rested as before, and paid once.
TEST_F(HiringTest, TheStaffOutlastsASave) {
    Profile().level = 20;
    Profile().money = 5000;
    OpenStaff("Stockers");
    for (int i = 0; i < 2; ++i) Click(Cards()[static_cast<std::size_t>(i)]->hireButton);
    Open("Staff", "Storage workers");
    Click(Cards()[0]->hireButton);
    EXPECT_EQ(Profile().money, 5000 - 55 - 75 - 65);
    EXPECT_EQ(Owed(), 0) << "today is paid";
    Leave();
    const auto& workers = VelmoraController::Instance->workerList;
    ASSERT_EQ(workers.size(), 3u);
    Play(5, 0.05f);
    workers.front()->saveData->fatigue = 0.4f;

    SaveAndContinue();
    ASSERT_EQ(VelmoraController::Instance->workerList.size(), 3u);
    EXPECT_NEAR(VelmoraController::Instance->workerList.front()->saveData->fatigue, 0.4f, 0.05f);
    EXPECT_EQ(Owed(), 55 + 75 + 65);
    OpenStaff("Stockers");
    Click(Cards()[0]->dismissalButton);
    Frames(1);
    EXPECT_EQ(VelmoraController::Instance->workerList.size(), 2u);
    EXPECT_EQ(Owed(), 55 + 75 + 65) << "he worked today";
}

class HiringPictureTest : public HiringTest {
protected:
    HiringPictureTest() : HiringTest(true) {}
};

TEST_F(HiringPictureTest, ShowsTheStaff) {
    Profile().level = 8;
    Profile().money = 4861;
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
    for (const char* moment : {"1", "2", "3", "4"}) {
        TakePicture("cashier-serves-" + std::string(moment));
        Play(0.4f);
    }
    Furniture::Chair.Make({7.2f, 0, 5.8f}, Engine::FromEuler({0, 200, 0}));
    Frames(2);
    const auto& workers = VelmoraController::Instance->workerList;
    workers.front()->saveData->fatigue = 0.3f;
    workers.front()->OnInteract(Me());
    for (int i = 0; i < 8; ++i) {
        const auto& worker = workers[static_cast<std::size_t>(i) % workers.size()]->Owner();
        LookAt(worker.PointToWorld({0, 1.2f, 0}), worker.PointToWorld({0.4f, 0, 1.9f}));
        TakePicture("worker-" + std::to_string(i));
        Play(4);
    }
}

}  // namespace
}  // namespace Velmora::Game
