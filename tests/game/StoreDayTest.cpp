/*
 * Plays shortened days in the store up to the evening report, and checks what the report shows,
 * what it charges and what a save keeps. The fixture enters through the menu; a test then sets up
 * money, bills or counts, runs the clock to closing time and opens the report, by which time
 * overdue bills and wages are settled. Where a test reloads, FinishSaving has to come before
 * Restart and the second Enter, or the load could miss the latest state. A second fixture loads
 * the store directly and takes pictures of the same screens in three languages.
 */
#include "content/furniture/Furniture.h"
#include "engine/core/Random.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/services/Web.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "engine/text/Localisation.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/Player.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/VelmoraController.h"
#include "store/Game/Office/VelmoraReports.h"
#include "store/Game/Office/Workers/WorkersManager.h"
#include "store/Game/RentInvoices/RentInvoicesManager.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Workers/BaseWorkersScriptableObject.h"
#include "store/Tutorial/TutorialEvents.h"
#include "store/UI/StartNextDay/EndOfDayReport.h"
#include "store/UI/TopInfo/PlayerTopInfoUI.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Game::MoneyPurpose;
using Game::PlayerDatabase;
using Game::Managers::WorkersManager;
using Game::RentInvoices::RentInvoicesManager;
using Inputs::InputManager;
using Inputs::PlayerActionType;
using Trekmont::LevelManager;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

/// The whole game, from the menu on, with days of a few seconds.
class StoreDayTest : public GamePlayTest {
protected:
    void SetUp() override {
        GamePlayTest::SetUp();
        Enter([] { LevelManager::Instance()->LoadScene("Store"); });
        PassWelcome();
        // Clock() dereferences the world manager, so the day is shortened only once Enter has seen
        // the store active.
        Clock().SetDayDuration(0.2f);
    }
    // The caller chooses how the store is reached from the menu: a new scene or a saved game. Each
    // entry installs a fresh advertiser, so its counters start again and a pointer or reference
    // taken before a second Enter must not be used after it.
    void Enter(const std::function<void()>& how) {
        auto scripted = std::make_unique<Engine::ScriptedAdvertiser>();
        // The raw pointer is taken before the move, because the unique_ptr is empty afterwards.
        advertiser = scripted.get();
        Engine::Advertising::Use(std::move(scripted));
        Load("MainMenu");
        how();
        // Both conditions matter: the scene may already be the active one while the level manager
        // is still loading.
        const auto isThere = [] { return Scenes::ActiveName() == "Store" && !LevelManager::Instance()->IsLoading(); };
        ASSERT_TRUE(PlayUntil(isThere, 5));
        Play(3);  // until the black cover is gone
    }
    // These accessors look the object up on each call, so a test that restarts the game works with
    // the current objects and not with references from before.
    static WorldManager& Clock() { return *WorldManager::Instance; }
    static PlayerDatabase& Profile() { return *PlayerDatabase::Instance(); }
    static RentInvoicesManager& Bills() { return *RentInvoicesManager::Instance(); }
    static UI::EndOfDayReport& Report() { return *Scenes::FindFirst<UI::EndOfDayReport>(); }
    // Starts the day and waits up to ten seconds for its end, then runs one more frame so that the
    // screens can react to the new status. It returns void because ASSERT_TRUE leaves the function
    // without a value.
    void PlayToClosingTime() {
        Clock().StarDay();
        ASSERT_TRUE(PlayUntil([] { return Clock().CurrentDayStatus() == DayStatus::DayEnd; }, 10));
        Frames(1);
    }
    // Needs closing time and free hands, or there is no report button to press. It returns once
    // the next-day button is visible, so the report can be used straight away.
    void ReadReport() {
        Press("day report");
        ASSERT_TRUE(PlayUntil([this] { return IsShown("start next day"); }, 5));
    }
    // Not owned: Engine::Advertising holds the object and Enter refreshes this pointer.
    Engine::ScriptedAdvertiser* advertiser = nullptr;
};

// Follows one evening through settlement, the next day and a reload. Rent of 50 and the
// electricity bill are both late and cost 5% more, so without electricity the balance is 1000 +
// 300 - 80 - 52.50 - 120 = 1047.50.
TEST_F(StoreDayTest, DayReportSettlesBillsAndWagesThenStartsTheNextDay) {
    Bills().AddRentPayment();
    Bills().AddInvoicesPayment();
    // The bills are added first and the day moved on afterwards, which makes them overdue by the
    // evening.
    Clock().SetTotalDays(5);
    // The price is read now because the settled bill leaves the list.
    const int electricity = Bills().CurrentInvoicePaymentList().front()->paymentPrice;
    auto& profile = Profile();
    profile.BeginWith(1000);
    profile.Change(300, MoneyPurpose::Sales);
    profile.Change(-80, MoneyPurpose::Supplies);
    WorkersManager::Instance()->TodayTotalSalaryPrice_allworkers = 120;

    PlayToClosingTime();
    ReadReport();
    const double settled = 1000 + 300 - 80 - 50 * 1.05 - electricity * 1.05 - 120;
    EXPECT_NEAR(profile.money, settled, 0.01);
    EXPECT_EQ(Report().newBalanceText->Text(), Engine::FormatDollars(profile.money.Whole()));
    // The expected total is the difference between whole-dollar balances, not a rounded sum of the
    // exact amounts, so the total and the new balance on the report agree with each other.
    const long total = std::lround(profile.money.Whole()) - 1000;
    EXPECT_EQ(Report().totalPriceText->Text(), (total < 0 ? "-$" : "+$") + std::to_string(std::abs(total)))
        << "from yesterday's balance to this one";
    // 50 * 1.05 is 52.50, which the label rounds to 53.
    EXPECT_EQ(Report().lateRentPriceText->Text(), "-$53");
    EXPECT_FALSE(Bills().HasInvoiceOrRent());
    // Wages go back to zero once paid, so they can't be charged a second time.
    EXPECT_EQ(WorkersManager::Instance()->TodayTotalSalaryPrice_allworkers, 0);

    Tap(Engine::KeyCode::Return);
    FinishSaving();
    Play(2);
    EXPECT_FALSE(IsShown("start next day"));
    EXPECT_EQ(InputManager::Instance->CurrentPlayerActionType(), PlayerActionType::Normal);
    // From here on everything is read through the accessors again, since the checks concern the
    // loaded game.
    Restart();
    Enter([] { LevelManager::Instance()->LoadGame(); });
    EXPECT_EQ(Clock().TotalDays(), 6);
    EXPECT_EQ(Clock().CurrentDayStatus(), DayStatus::WaitingForDayStart);
    EXPECT_EQ(Clock().M_Time().Hour, 9);
    EXPECT_NEAR(Profile().money, settled, 0.01);
    ASSERT_EQ(Bills().CurrentRentPaymentList().size(), 1u);
    // Day 6 brings a new rent bill, payable until day 11.
    EXPECT_EQ(Bills().CurrentRentPaymentList()[0]->lastPaymentDay, 11);
    const auto& counted = *Game::VelmoraController::Instance->customerReports;
    // The day's sales start from zero while the running total keeps the 300.
    EXPECT_EQ(counted.totalSalesPrice, 0);
    EXPECT_EQ(counted.totalSalesPrice_All, 300);
    EXPECT_FALSE(IsShown("welcome button"));
}

TEST_F(StoreDayTest, AdvertisementOfTheDayAppearsEveryDay) {
    // A reference, so it follows the advertiser's counter; a copy would stay at its first value.
    const int& shown = advertiser->interstitialsShown;
    PlayToClosingTime();
    EXPECT_EQ(shown, 1);
    ReadReport();  // with another one
    Press("start next day");
    FinishSaving();
    Play(3);
    // Copied after the report and the new day, so advertisements shown there don't count towards
    // the second closing time.
    const int before = shown;
    PlayToClosingTime();
    EXPECT_EQ(shown, before + 1);
}

/// The game can be saved while the report is open.
TEST_F(StoreDayTest, DayIsNotSettledAgainAfterReloadingWithTheReportOpen) {
    const auto& worker = ContainerManager::Instance->baseAisleWorkerData->allWorkerDataList.front()->workerData;
    const int salary = worker.dailySalary;
    const auto owed = [] { return WorkersManager::Instance()->TodayTotalSalaryPrice_allworkers; };
    WorkersManager::Instance()->WorkersSaveDataHolder().HireWorker(worker, Game::WorkerType::AisleWorker);
    // Starting a day and closing the report is what puts the hired worker's salary on the list of
    // wages owed.
    Clock().StartNextDay();
    UI::DailyReportEvents::OnDailyReportClose();
    ASSERT_EQ(owed(), salary);
    for (int i = 0; i < 2; ++i) Bills().AddRentPayment();
    Clock().SetTotalDays(10);
    PlayToClosingTime();
    ReadReport();
    // Money and bills are noted after settlement. Opening the report again after the reload must
    // leave both as they are.
    const double settled = Profile().money;
    const auto bills = Bills().CurrentRentPaymentList().size();

    LevelManager::Instance()->SaveGame();
    FinishSaving();
    Restart();
    Enter([] { LevelManager::Instance()->LoadGame(); });
    ReadReport();
    EXPECT_EQ(Profile().money, settled);
    EXPECT_EQ(Bills().CurrentRentPaymentList().size(), bills);
    // The salary is already paid, yet the reloaded report still has to list it.
    EXPECT_EQ(Report().workersSalaryText->Text(), "-$" + std::to_string(salary));
    Press("start next day");
    FinishSaving();
    Play(2);
    EXPECT_EQ(owed(), salary) << "for the new day";
}

// The sale arrives after the report has opened, so the labels must follow the change without the
// report being closed and opened again.
TEST_F(StoreDayTest, ReportIncludesSalesMadeWhileItIsOpen) {
    PlayToClosingTime();
    Press("day report");
    Play(0.5f);
    Profile().Change(1234, MoneyPurpose::Sales);
    EXPECT_EQ(Report().totalSaledPriceText->Text(), "+$1,234");
    EXPECT_EQ(Report().newBalanceText->Text(), Engine::FormatDollars(Profile().money));
}

TEST_F(StoreDayTest, ReportIsOfferedOnlyWhenThePlayersHandsAreFree) {
    // Stands in for a player who is carrying something: input is in a mode other than normal.
    InputManager::Instance->StopInput(PlayerActionType::Carryable);
    PlayToClosingTime();
    EXPECT_FALSE(IsShown("day report"));
    EXPECT_TRUE(IsShown("busy")) << "or he waits for customers for ever";
    // No frame is played before the next checks, so the swap from the notice to the button has to
    // happen at once.
    InputManager::Instance->ResetInputs();
    EXPECT_TRUE(IsShown("day report"));
    EXPECT_FALSE(IsShown("busy"));
}

TEST_F(StoreDayTest, SavedEveningContinuesAfterLoading) {
    PlayToClosingTime();
    auto& player = *Trekmont::Player::LocalPlayer();
    // The box is carried when the game is saved, so after loading the report stays withheld until
    // it is thrown.
    Furniture::StorageBox.Make(player.Owner().Position()).Get<Game::Carryable>()->Carry(player);
    LevelManager::Instance()->SaveGame();
    FinishSaving();
    Restart();
    Enter([] { LevelManager::Instance()->LoadGame(); });
    EXPECT_TRUE(Scenes::FindFirst<UI::TopUI::PlayerTopInfoUI>()->timeText->Text().ends_with("pm"));
    EXPECT_FALSE(IsShown("day report")) << "he still has the box";
    Press("Throw");
    Play(0.5f);
    ReadReport();
}

// Rent paid in time costs the plain 50 without the extra 5%. The amount was booked before the
// save, so the report can show it only if the day's figures are saved too.
TEST_F(StoreDayTest, ReportIncludesBillsPaidBeforeSavingAndLoading) {
    Bills().AddRentPayment();
    ASSERT_TRUE(Bills().TryPayRent(*Bills().CurrentRentPaymentList().front()));
    PlayToClosingTime();
    LevelManager::Instance()->SaveGame();
    FinishSaving();
    Restart();
    Enter([] { LevelManager::Instance()->LoadGame(); });
    ReadReport();
    EXPECT_EQ(Report().rentPriceText->Text(), "-$50");
    EXPECT_EQ(Report().totalPriceText->Text(), "-$50");
}

TEST_F(StoreDayTest, DayReportFromAnOldSaveKeepsItsFigures) {
    auto& shop = *Game::VelmoraController::Instance;
    shop.customerReports->totalSalesPrice = 300;
    shop.customerReports->supplyExpenses = -80;
    // Two round trips check that loading a report which was itself loaded changes nothing: 300 -
    // 80 is still 220.
    for (int i = 0; i < 2; ++i) shop.LoadMembers(shop.SaveMembers());
    EXPECT_EQ(shop.customerReports->Settle().Total(), 220);
}

// Checks the surcharge to the cent over 300 prices. For a price of 33 the cost is 33 * 105 = 3465
// cents: the balance ends at -34.65 and the call returns 34, as the whole dollars are cut off and
// not rounded.
TEST_F(StoreDayTest, OverdueRentCostsExactlyFivePercentExtra) {
    Engine::Random::Seed(7);
    for (int i = 0; i < 300; ++i) {
        Bills().AddRentPayment();
        // The front bill is the new one only because the previous round's bill was paid and
        // removed.
        auto& bill = *Bills().CurrentRentPaymentList().front();
        bill.lastPaymentDay = 0;
        bill.paymentPrice = Engine::Random::Range(1, 5000);
        // Starting from zero each time keeps rounding from one round out of the next.
        Profile().BeginWith(0);
        const int cents = bill.paymentPrice * 105;
        EXPECT_EQ(Bills().PayOverduePaymentAndRemove_Rent(), cents / 100);
        EXPECT_EQ(std::lround(Profile().money * 100), -cents);
    }
}

TEST_F(StoreDayTest, DoublesTheBalanceForAVideo) {
    int day = Clock().TotalDays();
    // A large sum reveals rounding errors; leaving the video early costs nothing.
    for (const auto& [money, staysToTheEnd] : {std::pair{16'777'217.0, true}, {100.75, false}}) {
        // 16,777,217 is 2^24 + 1, the first whole number a 32-bit float can't hold; it would
        // become 16,777,216 and the doubled sum would be wrong by 2.
        Profile().BeginWith(money);
        PlayToClosingTime();
        ReadReport();
        EXPECT_EQ(Report().bonusMoneyText->Text(), "+" + Report().newBalanceText->Text());
        advertiser->grantReward = staysToTheEnd;
        // The video stays open until CloseOpen, which leaves time for a second press and for
        // checking that nothing is paid early.
        advertiser->closeAtOnce = false;
        const int shown = advertiser->rewardedShown;
        Press("double balance");
        Press("double balance");
        EXPECT_EQ(Profile().money, money);
        advertiser->CloseOpen();
        // Two presses, but one video.
        EXPECT_EQ(advertiser->rewardedShown, shown + 1);
        EXPECT_EQ(Profile().money, money * 2);
        // The doubled balance comes with the start of the next day, hence the count that grows in
        // each round.
        EXPECT_EQ(Clock().TotalDays(), ++day);
        advertiser->closeAtOnce = true;
        // The report must have let go of its callback by now, or this video would start another
        // day.
        advertiser->ShowRewarded();  // shown for another screen
        EXPECT_EQ(Clock().TotalDays(), day);
        FinishSaving();
        Play(3);
    }
}

TEST_F(StoreDayTest, UnavailableVideoLeavesBalanceAndDayUnchanged) {
    const int day = Clock().TotalDays();
    Profile().BeginWith(100);
    PlayToClosingTime();
    ReadReport();
    // A refused video leaves the report open and usable, so the same button can be pressed for
    // each case. The last wait lets the notice go before the next one is expected.
    const auto expectRefusal = [&](const char* notice) {
        SCOPED_TRACE(notice);
        Press("double balance");
        Play(1.1f);
        EXPECT_TRUE(IsShown(notice));
        EXPECT_EQ(Profile().money, 100);
        EXPECT_EQ(Clock().TotalDays(), day);
        Play(3);
    };
    advertiser->failToShow = true;
    expectRefusal("toast");
    advertiser->failToShow = false;
    advertiser->available = false;
    expectRefusal("toast");
    advertiser->available = true;
    Engine::Web::SetReachable(false);
    expectRefusal("no internet");
    Engine::Web::SetReachable(true);
    // After three refusals the button must still work: 100 becomes 200.
    Press("double balance");
    EXPECT_EQ(Profile().money, 200);
}

// Doubling -250 would make it -500, so the button is disabled, while the ordinary way to the next
// day stays open.
TEST_F(StoreDayTest, DoesNotOfferToDoubleDebts) {
    Profile().BeginWith(-250);
    PlayToClosingTime();
    ReadReport();
    EXPECT_FALSE(Report().x2NextDayButton->IsInteractable());
    Press("start next day");
    EXPECT_EQ(Profile().money, -250);
}

TEST_F(StoreDayTest, ReportShowsFiguresWithSignsAndColours) {
    auto& day = *Game::VelmoraController::Instance->customerReports;
    day.totalCustomerCount = 8;
    day.satisfiedCustomer = 4;
    day.cantFindProductCustomerCount = 3;
    day.findsProductExpensiveCustomerCount = 1;
    day.leftUnconvincedCustomerCount = 3;
    day.totalEarnedXpDay = 28;
    Profile().BeginWith(1'234'667);
    // With the 60 below, the balance falls from 1,234,667 to the 1,234,567 expected in the table.
    Profile().Change(-40, MoneyPurpose::Expenses);  // paint
    Profile().Change(-60, MoneyPurpose::Wages);     // hiring
    auto& report = Report();
    report.UpdateUI();
    const struct {
        Engine::Label& label;
        const char* text;
        Engine::Colour colour;
    } figures[] = {
        {*report.totalCustomersXpText, "+16", report.blueTextColor},
        {*report.cantFindProductCustomerXpText, "-3", report.redTextColor},
        {*report.findProductExpensiveCustomerXpText, "-1", report.redTextColor},
        {*report.cantFindProductTotalCustomerText, "3", report.greenTextColor},
        {*report.bonusXpText, "+12", report.blueTextColor},
        {*report.totalEarnedXpText, "+28", report.greenTextColor},
        {*report.unconvincedText, "3", report.whiteTextColor},
        {*report.notServedText, "1", report.whiteTextColor},
        {*report.totalSaledPriceText, "$0", report.whiteTextColor},
        {*report.totalPriceText, "$0", report.whiteTextColor},
        {*report.hiringText, "-$60", report.redTextColor},
        {*report.otherMoneyText, "-$40", report.redTextColor},
        {*report.newBalanceText, "$1,234,567", report.greenTextColor},
    };
    for (const auto& [label, text, colour] : figures) {
        EXPECT_EQ(label.Text(), text);
        EXPECT_EQ(label.colour, colour) << text;
    }
    // With no wages owed the whole row is hidden, not just its amount.
    EXPECT_FALSE(report.workersSalaryText->Owner().Parent()->ActiveSelf());
    Profile().Change(125, MoneyPurpose::Income);
    // More than a 32-bit int can hold, so the figure has to stop at 2,147,483,647 and not wrap
    // round to a negative one.
    Profile().Change(2'400'000'000.0, MoneyPurpose::Savings);  // the balance was doubled on many evenings
    report.UpdateUI();
    EXPECT_EQ(report.otherMoneyText->Text(), "+$2,147,483,647") << "the highest figure there is";
    Profile().BeginWith(-250);
    report.UpdateUI();
    EXPECT_EQ(report.newBalanceText->Text(), "-$250");
    EXPECT_EQ(report.newBalanceText->colour, report.redTextColor);
}

/// Every screen of the day, to be judged by eye, in a short, a long and a right-to-left language.
class StoreDayPictureTest : public GamePlayTest, public testing::WithParamInterface<const char*> {
protected:
    // The language is part of the name, as in "day-closing-fr", so the runs don't overwrite each
    // other's pictures.
    void PlayAndTakePicture(float seconds, const std::string& name) {
        Play(seconds, 0.1f);
        TakePicture("day-" + name + "-" + GetParam());
    }
};

TEST_P(StoreDayPictureTest, WelcomeClosingAndDayReportArePhotographed) {
    // The language is chosen before the scene loads, so the first screen already appears in it.
    ASSERT_TRUE(Engine::Localisation::Select(GetParam()));
    Engine::Preferences::SetString("PLAYER_LOCALE", GetParam());
    Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
    Load("Store");
    PlayAndTakePicture(0.7f, "welcome");
    Press("welcome button");
    using enum Game::Tutorial::PlayerTutorialActionType;
    const auto steps = {ProductOrdered, TakedProductsFromCargoBox, PlaceProductsOnShelves, ProductPriceHasChanged};
    // Reports each tutorial step five times, in playing order: 20 events in all.
    for (const auto step : steps) {
        for (int i = 0; i < 5; ++i) Game::Tutorial::TutorialEvents::QuestTriggerEvent(step);
    }
    PlayerDatabase::Instance()->BeginWith(4861);
    PlayerDatabase::Instance()->UpdatePocketMoneyCount(25, true);
    Play(0.6f, 0.1f);
    PlayerDatabase::AddNewSkillPoint(8);
    WorldManager::Instance->StarDay();
    // The clock is moved on directly here, without waiting for the day to run out.
    WorldManager::Instance->PassTime(21);
    PlayAndTakePicture(0.6f, "closing");

    auto& day = *Game::VelmoraController::Instance->customerReports;
    day.totalCustomerCount = 32;
    // The counts add up as on a real day: 24 satisfied, 5 who found nothing and 3 who thought it
    // too expensive make 32.
    day.satisfiedCustomer = 24;
    day.cantFindProductCustomerCount = 5;
    day.leftUnconvincedCustomerCount = 6;
    day.findsProductExpensiveCustomerCount = 3;
    day.totalEarnedXpDay = 112;
    PlayerDatabase::Instance()->Change(71284, MoneyPurpose::Sales);
    PlayerDatabase::Instance()->Change(-69872, MoneyPurpose::Supplies);
    RentInvoicesManager::Instance()->AddRentPayment();
    RentInvoicesManager::Instance()->AddInvoicesPayment();
    // Set after the bills were added, so that they are old by the time the report opens.
    WorldManager::Instance->SetTotalDays(11);
    WorkersManager::Instance()->TodayTotalSalaryPrice_allworkers = 120;
    PlayerDatabase::Instance()->Change(-60, MoneyPurpose::Wages);
    // At closing time Return opens the report; on an open report the same key starts the next day.
    Tap(Engine::KeyCode::Return);
    PlayAndTakePicture(3.6f, "report");
}

INSTANTIATE_TEST_SUITE_P(Languages, StoreDayPictureTest, testing::Values("en", "fr", "ar"));

}  // namespace
}  // namespace Velmora
