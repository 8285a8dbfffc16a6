/*
 * Plays the tutorial in the loaded "Store" scene and checks which panels, texts and time scale
 * follow from each event. TutorialTest swaps the controller's steps for a short list of its own,
 * then drives it through Do, which raises a static event, and reads progress back through Done.
 * The events change the current step at once, while panels often need some played time, so many
 * checks stand behind Play or PlayUntil. TutorialSignTest keeps the steps the store comes with and
 * checks only where the marker and the notices end up on screen.
 */
#include <cmath>

#include "content/screens/ShopTutorial.h"
#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/Player.h"
#include "store/Game/Input/InputManager.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/MarketOpenSign.h"
#include "store/Tutorial/TutorialController.h"
#include "store/Tutorial/TutorialSaveListHolder.h"
#include "store/Tutorial/TuturialHudTemplate.h"
#include "store/UI/CashRegister/CashRegisterScreenUI.h"
#include "store/UI/Computer/ComputerController.h"
#include "store/UI/Notifications/NotificationUI.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora::Game::Tutorial {
namespace {

using Engine::Scenes;
using enum PlayerTutorialActionType;

// The step is finished by `count` events of `type`. Its name is made from the enum's number, so
// two steps of the same type share a name.
TutorialData Step(PlayerTutorialActionType type, int count) {
    TutorialData step;
    step.tutorialName = "step " + std::to_string(static_cast<int>(type));
    step.tutorialRequirements.requirementType = type;
    step.tutorialRequirements.requirementCount = count;
    return step;
}

// Starts with four steps: two orders, opening the store, sitting down at the register once a
// customer is there, and one more order. Tests that need other steps replace the list before they
// raise events.
class TutorialTest : public GamePlayTest {
protected:
    // The scene has to be loaded before the player is looked up, because the controller is found
    // among the player's children.
    void SetUp() override {
        GamePlayTest::SetUp();
        Load("Store");
        auto& player = Trekmont::Player::LocalPlayer()->Object();
        controller = player.GetInChildren<TutorialController>();
        auto waiting = Step(PlayerSitToCashRegister, 1);
        // This step has two conditions: a customer must arrive before it becomes active, and only
        // then does sitting down finish it.
        waiting.hasRequirementsForActive = true;
        waiting.tutoriealActiveRequirements.requirementType = CustomerCameToTheCashRegister;
        auto steps = std::make_shared<TutorialSaveListHolder>();
        // The elements of a braced list are const copies, so every step is copied once more into a
        // shared object that the holder can keep.
        for (const auto& step : {Step(ProductOrdered, 2), Step(StoreOpened, 1), waiting, Step(ProductOrdered, 1)}) {
            steps->tutorialList.push_back(std::make_shared<TutorialData>(step));
        }
        controller->SetTutorialListHolder(steps);
    }
    /// Makes this the only step.
    void LearnBy(PlayerTutorialActionType type) {
        auto steps = std::make_shared<TutorialSaveListHolder>();
        steps->tutorialList = {std::make_shared<TutorialData>(Step(type, 1))};
        controller->SetTutorialListHolder(steps);
    }
    // Goes through the static event and not through `controller`, so it also works after a load.
    static void Do(PlayerTutorialActionType type) { TutorialController::QuestTriggerEvent(type); }
    // The index of the current step, which equals the number of steps finished or skipped so far.
    int Done() const { return controller->TutorialListHolder()->tutorialindex; }
    TutorialController* controller = nullptr;
};

TEST_F(TutorialTest, LeadsThroughItsSteps) {
    ASSERT_TRUE(PlayUntil([this] { return IsShown("welcome"); }, 2));
    EXPECT_FALSE(IsShown("quest"));
    Press("welcome button");
    EXPECT_TRUE(IsShown("quest"));
    EXPECT_FALSE(IsShown("welcome"));

    // Opening the store is the second step, so it does not count towards the first. After one of
    // the two orders the index is still 0.
    Do(StoreOpened);
    Do(ProductOrdered);
    EXPECT_EQ(Done(), 0);
    Do(ProductOrdered);
    EXPECT_EQ(Done(), 1);
    EXPECT_TRUE(IsShown("tick"));
    // The tick for a finished step is gone after 1.1 seconds.
    Play(1.1f);
    EXPECT_FALSE(IsShown("tick"));

    // The next step waits for a customer: the panel disappears, unless he arrives first.
    Do(StoreOpened);
    // Sitting down too early is ignored: the opening moved the index to 2, and it stays there
    // because no customer has come yet.
    Do(PlayerSitToCashRegister);
    EXPECT_EQ(Done(), 2);
    // Short enough that the panel has not gone yet. The customer's arrival makes the step active
    // without finishing it, so the index remains 2 and the panel must still be there three seconds
    // later.
    Play(0.4f);
    Do(CustomerCameToTheCashRegister);
    EXPECT_EQ(Done(), 2);
    Play(3);
    EXPECT_TRUE(IsShown("quest"));

    // Both handlers write to one list, so that the order between the two events can be checked and
    // not just their number.
    std::vector<std::string> order;
    TutorialController::OnTutorialEnd.Add(nullptr, [&] { order.push_back("end"); });
    TutorialController::OnTutorialCompleted.Add(nullptr, [&](auto&, auto*) { order.push_back("completed"); });
    Do(PlayerSitToCashRegister);
    // This finishes the last step. The end of the tutorial is announced before the completion of
    // that step, which gives "completed" for sitting down, then "end", then "completed".
    Do(ProductOrdered);
    EXPECT_EQ(order, (std::vector<std::string>{"completed", "end", "completed"}));
    // An event after the last step finds nothing left to finish and must not bring the panel back.
    Do(ProductOrdered);
    Play(2);
    EXPECT_FALSE(IsShown("quest"));
    Press("goodbye button");
    EXPECT_FALSE(IsShown("goodbye"));
    EXPECT_FALSE(Inputs::InputManager::Instance->GamePaused());
}

TEST_F(TutorialTest, PlayerReturnsToTheRegisterAfterTheGoodbye) {
    auto steps = std::make_shared<TutorialSaveListHolder>();
    steps->tutorialList = {std::make_shared<TutorialData>(Step(ProductBarcodeScanned, 1))};
    controller->SetTutorialListHolder(steps);
    PassWelcome();
    auto& cashier = *Scenes::FindFirst<CashierController>();
    // He has to be at the register before the last step is done, so that there is a place the
    // goodbye takes him from and returns him to.
    cashier.PlayerEnterCashier();
    Play(6);  // so that there is unsaved progress
    // The goodbye appears within this call, without a frame in between. It takes the player out of
    // the register and sets the time scale to 0.
    Do(ProductBarcodeScanned);
    ASSERT_TRUE(IsShown("goodbye"));
    EXPECT_FALSE(cashier.HasPlayer);
    EXPECT_EQ(Engine::Time::Scale(), 0) << "customers and the clock wait";
    Engine::Application::Close(true);
    // The question is closed first and the game resumed second. Resuming must not set the time
    // scale back to 1, because the goodbye is still open underneath.
    for (const char* button : {"close leave question", "resume"}) {
        Play(0.5f);
        Press(button);
    }
    Play(0.5f);
    EXPECT_EQ(Engine::Time::Scale(), 0) << "he thought better of it, and reads on";
    Press("goodbye button");
    EXPECT_EQ(Engine::Time::Scale(), 1);
    // Closing the goodbye is what puts him back, without another call to PlayerEnterCashier.
    EXPECT_TRUE(cashier.HasPlayer);
}

TEST_F(TutorialTest, GoodbyeWaitsUntilThePlayerLeavesTheComputer) {
    LearnBy(ProductBarcodeScanned);
    PassWelcome();
    // The step is finished while he uses the computer. The goodbye must neither cover the screen
    // nor stop time until Escape has taken him away from it.
    Scenes::FindFirst<Computer::ComputerController>()->OnInteract(*Trekmont::Player::LocalPlayer());
    Play(1);
    Do(ProductBarcodeScanned);  // as if done by a cashier
    Play(1);
    EXPECT_FALSE(IsShown("goodbye"));
    EXPECT_EQ(Engine::Time::Scale(), 1);
    Tap(Engine::KeyCode::Escape);
    ASSERT_TRUE(PlayUntil([this] { return IsShown("goodbye"); }, 2));
    Press("goodbye button");
}

TEST_F(TutorialTest, GoodbyeWaitsUntilTheNextDayBegins) {
    using namespace Trekmont::WorldManagement;
    LearnBy(ProductBarcodeScanned);
    PassWelcome();
    // The day must be running before the hour is set to 21, which ends it and brings up the
    // report.
    WorldManager::Instance->StarDay();
    WorldManager::Instance->SetHour(21);
    ASSERT_TRUE(PlayUntil([this] { return IsShown("day report"); }, 2));
    Press("day report");
    Do(ProductBarcodeScanned);  // as if done by a cashier while the last customers leave
    Play(5);
    // The goodbye is due since the event above, but it may appear only after this button has
    // closed the end of the day.
    Press("start next day");
    ASSERT_TRUE(PlayUntil([this] { return IsShown("goodbye"); }, 3));
    EXPECT_FALSE(IsShown("start next day"));
    Press("goodbye button");
    EXPECT_EQ(Engine::Time::Scale(), 1);
}

TEST_F(TutorialTest, GoodbyeWaitsUntilThePlayerSeesAContinuedGame) {
    LearnBy(ProductBarcodeScanned);
    PassWelcome();
    auto& levels = *Trekmont::LevelManager::Instance();
    levels.SaveGame();
    // Saving has to be finished before the load starts, or there may be no complete save to read.
    FinishSaving();
    levels.LoadGame();
    // Waits for loading to begin before waiting for it to end. With the second wait alone, the
    // test could go on before loading had started.
    ASSERT_TRUE(PlayUntil([&] { return levels.IsLoading(); }, 1));
    ASSERT_TRUE(PlayUntil([&] { return !levels.IsLoading(); }, 5));
    // The step is finished after loading but while the screen is still covered, so the goodbye has
    // to be held back until the cover is gone.
    Do(ProductBarcodeScanned);  // as if done by a cashier
    WaitForCover();
    ASSERT_TRUE(PlayUntil([this] { return IsShown("goodbye"); }, 1));
    Press("goodbye button");
}

// Uses the game's own steps, since their texts and marker positions are what is measured here.
TEST_F(TutorialTest, TutorialCoversNeitherTheAmountNorTheDoorSign) {
    PassWelcome();
    auto& player = *Trekmont::Player::LocalPlayer();
    // Makes the step with the given name the only one and starts it by hand. A name that matches
    // nothing leaves the list empty, so the names here must follow TutorialSteps.
    const auto begin = [this](const char* name) {
        auto steps = std::make_shared<TutorialSaveListHolder>();
        for (const auto& step : TutorialSteps()) {
            if (step.tutorialName == name) steps->tutorialList = {std::make_shared<TutorialData>(step)};
        }
        // The new list must be in place before the tutorial starts, and the event is raised with
        // the step taken from that same list.
        controller->SetTutorialListHolder(steps);
        controller->StartTutorial();
        TutorialController::StartNextTutorialEvent(steps->GetCurrentTutorial(), *controller);
        Play(1.5f);
    };
    // Gives the screen position of a point in the world. The result is dereferenced, so the point
    // must be one the camera can project.
    const auto seen = [](Engine::Vec3 place) { return Engine::Vec2(*Engine::Camera::WorldToScreen(place)); };

    auto& sign = *Scenes::FindFirst<MarketOpenSign>();
    begin("open");
    for (const Engine::Vec3 from : {Engine::Vec3(-2.8f, 0.02f, 1.5f), {-2, 0.02f, 1}, {0, 0.02f, 2.5f}}) {
        // The lettering lies 0.165 below the sign's origin, measured in the sign's own space and
        // then turned into a world position.
        const auto words = sign.Owner().PointToWorld({0, -0.165f, 0});
        player.characterMotor->Teleport(from, Engine::NoRotation);
        Play(0.2f);
        const auto way = words - player.ViewTransform()->Position();
        // The yaw that faces the lettering, where 0 looks along z: a way of (1, 0, 1) gives 45
        // degrees.
        const float ahead = glm::degrees(std::atan2(way.x, way.z));
        for (const float aside : {0.0f, 25.0f}) {
            player.lookHandler->SetLook(ahead + aside, 12);
            Play(0.2f);
            // The number keeps the six pictures apart: 28 and 53 for the first place, 20 and 45
            // for the second, 0 and 25 for the third.
            TakePicture("tutorial-open-" + std::to_string(static_cast<int>(from.x * -10 + aside)));
            // The height on screen of 0.05 units at the sign, so the room demanded grows as the
            // player comes closer. It is positive because screen y grows downwards.
            const float letters = seen(words - Engine::Vec3(0, 0.05f, 0)).y - seen(words).y;
            const auto marker = seen(Scenes::FindFirst<TuturialHudTemplate>()->Owner().Position());
            // If the letters measure 20, the marker has to be more than 37 away from them, above
            // or below.
            EXPECT_GT(std::abs(marker.y - seen(words).y), letters + 17) << from.x << " " << aside;
        }
    }

    begin("sit");
    sign.OnInteract(player);
    Scenes::FindFirst<CashierController>()->PlayerEnterCashier();
    const auto& display = *Scenes::FindFirst<Velmora::UI::CashRegisterScreenUI>();
    const auto amount = display.digitalScreenBackText->Owner().Position();
    // The height of the panel is read anew for each language, because a longer translation may
    // need more lines.
    for (const char* language : {"en", "fr", "es", "it", "ar"}) {
        Engine::Localisation::Select(language);
        Play(0.3f);
        TakePicture("tutorial-sell-" + std::string(language));
        const auto& quest = *Scenes::FindObject("quest")->Get<Engine::Rect>();
        // The position is the middle of the panel, so half its height leads to the lower edge.
        // With the middle at 100 and a height of 80 the edge is at 140, and the amount has to be
        // below 157.
        EXPECT_LT(quest.ScreenPosition().y + quest.LayoutSize().y / 2, seen(amount).y - 17) << language;
    }
}

TEST_F(TutorialTest, QuestTextShowsHowManyCustomersRemain) {
    auto step = std::make_shared<TutorialData>(Step(ProductBarcodeScanned, 3));
    step->tutorialInfoText_localizationEntryName = "sell more";
    auto steps = std::make_shared<TutorialSaveListHolder>();
    // The second step is there for the total in "0/2" and so that finishing the first does not end
    // the tutorial.
    steps->tutorialList = {step, std::make_shared<TutorialData>(Step(ProductOrdered, 1))};
    controller->SetTutorialListHolder(steps);
    Scenes::FindFirst<MarketOpenSign>()->OnInteract(*Trekmont::Player::LocalPlayer());
    PassWelcome();
    const auto text = [](const char* label) {
        return Scenes::FindObject("quest")->FindDeep(label)->Get<Engine::Label>()->Text();
    };
    EXPECT_EQ(text("step"), "0/2");
    EXPECT_EQ(text("text"), "Serve 3 more customers");
    // An event of another type leaves the count alone, so the two scans that follow bring it from
    // 3 to 1, where the text changes to the singular.
    Do(StoreOpened);
    Do(ProductBarcodeScanned);
    Do(ProductBarcodeScanned);
    EXPECT_EQ(text("text"), "Serve 1 more customer");
    // While the tick is shown, the finished step displays its full count again, not 0.
    Do(ProductBarcodeScanned);
    EXPECT_TRUE(IsShown("tick"));
    EXPECT_EQ(text("text"), "Serve 3 more customers") << "which is done";
}

TEST_F(TutorialTest, OpenShopStepIsSkippedWhenTheShopIsAlreadyOpen) {
    // The shop is opened before its step is reached, so the index stays at 0 until both orders are
    // in.
    Scenes::FindFirst<MarketOpenSign>()->OnInteract(*Trekmont::Player::LocalPlayer());
    EXPECT_EQ(Done(), 0);
    Do(ProductOrdered);
    Do(ProductOrdered);
    EXPECT_EQ(Done(), 1);
    // No further event is raised. The step becomes current with index 1 and is passed over within
    // four seconds because the shop is open.
    Play(4);
    EXPECT_EQ(Done(), 2);
}

TEST_F(TutorialTest, SetPriceStepIsSkippedWhenAPriceWasAlreadySet) {
    auto steps = std::make_shared<TutorialSaveListHolder>();
    for (const auto& step : {Step(ProductOrdered, 1), Step(ProductPriceHasChanged, 1), Step(StoreOpened, 1)}) {
        steps->tutorialList.push_back(std::make_shared<TutorialData>(step));
    }
    controller->SetTutorialListHolder(steps);
    // The change of price comes before its step and finishes nothing yet, but it is remembered.
    // The order then moves the index from 0 to 2 within one call.
    Do(ProductPriceHasChanged);
    EXPECT_EQ(Done(), 0);
    Do(ProductOrdered);
    EXPECT_EQ(Done(), 2);
}

/// Nobody enters a closed shop, and the first customer takes his time.
TEST_F(TutorialTest, QuestTextExplainsTheWaitForCustomers) {
    PassWelcome();
    auto& sign = *Scenes::FindFirst<MarketOpenSign>();
    auto& player = *Trekmont::Player::LocalPlayer();
    Do(ProductOrdered);
    Do(ProductOrdered);
    // Using the sign opens the shop and finishes the second step. The third one now waits for a
    // customer, and that wait is what the text explains.
    sign.OnInteract(player);
    Play(3);
    const auto text = [] { return Scenes::FindObject("quest")->FindDeep("text")->Get<Engine::Label>()->Text(); };
    EXPECT_EQ(text(), "The shop is open. Customers look around first, then come to the register.");
    // The sign works as a switch: the second use closes the shop and the third opens it again. The
    // text and the toast follow within two frames.
    sign.OnInteract(player);
    Frames(2);
    EXPECT_EQ(text(), "The shop is closed. Open it with the sign on the door.");
    EXPECT_TRUE(IsShown("toast")) << "when the day ends";
    sign.OnInteract(player);
    Frames(2);
    EXPECT_FALSE(IsShown("toast")) << "it is open again";
}

TEST_F(TutorialTest, TutorialResumesFromTheSavedStep) {
    // Half of the first step. The single order after loading can finish it only if the count was
    // saved along with the index.
    Do(ProductOrdered);
    const auto saved = controller->SaveMembers();
    // An empty list counts as a finished tutorial, which shows that the steps checked below come
    // from the saved members.
    controller->SetTutorialListHolder(std::make_shared<TutorialSaveListHolder>());
    EXPECT_TRUE(controller->TutorialEnd());
    int loaded = 0;
    TutorialController::OnTutorialLoad.Add(nullptr, [&](auto*, auto&) { ++loaded; });
    controller->LoadMembers(saved);
    Do(ProductOrdered);
    EXPECT_EQ(Done(), 1);
    // LoadMembers restores the state silently. The load event waits for Resume with the People
    // step.
    EXPECT_EQ(loaded, 0);
    controller->Resume(Trekmont::LoadStep::People);
    EXPECT_EQ(loaded, 1);
}

class TutorialSignTest : public GamePlayTest {};

TEST_F(TutorialSignTest, SignIsNeverCoveredByANotice) {
    Load("Store");
    PassWelcome();
    auto& notices = *Velmora::UI::NotificationUI::Instance;
    const auto& sign = Scenes::FindFirst<TuturialHudTemplate>()->Owner();
    for (const char* entry : {"Delivered", "OrderComes"}) {
        notices.AddNewNotification({"VelmoraGeneralTable", entry}, "truck");
        // 24 directions of 0.1 seconds each, so the whole turn takes 2.4 seconds after the notice
        // was added.
        for (float yaw = 0; yaw < 360; yaw += 15) {
            Trekmont::Player::LocalPlayer()->lookHandler->SetLook(yaw, 40);
            Play(0.1f);
            const auto seen = Engine::Vec2(*Engine::Camera::WorldToScreen(sign.Position()));
            const auto& list = *notices.Owner().Get<Engine::Rect>();
            // How far the sign lies outside the list on each axis, negative when within its
            // extent. For a list at (100, 50) of size (200, 60) and a sign at (230, 50) this is
            // (30, -30). One axis with more than 20 is enough to keep them apart.
            const auto away = glm::abs(seen - list.ScreenPosition()) - list.LayoutSize() * 0.5f;
            EXPECT_GT(std::max(away.x, away.y), 20) << yaw;
        }
    }
    TakePicture("tutorial-notices");
}

TEST_F(TutorialSignTest, CanBeSeenWhereverThePlayerLooks) {
    Load("Store");
    PassWelcome();
    Engine::Input::SetTouchScreen(true);
    Play(0.5f);
    const auto* sign = Scenes::FindFirst<TuturialHudTemplate>();
    ASSERT_TRUE(sign);
    // Three pitches with twelve yaws each give 36 directions, each with 0.2 seconds for the sign
    // to move into view.
    for (const float pitch : {-40.0f, 0.0f, 40.0f}) {
        for (float yaw = 0; yaw < 360; yaw += 30) {
            Trekmont::Player::LocalPlayer()->lookHandler->SetLook(yaw, pitch);
            Play(0.2f);
            const auto seen = Engine::Camera::WorldToViewport(sign->Owner().Position());
            // Viewport coordinates run from 0 to 1 across the screen. Depth is checked too, since
            // a point behind the camera can also have x and y within that range.
            const bool isOnScreen = seen.z > 0 && seen.x > 0 && seen.x < 1 && seen.y > 0 && seen.y < 0.85f;
            // Both areas are corners, so a position fails only when x and y are inside together:
            // (0.2, 0.7) is under the panel, while (0.2, 0.5) is fine.
            const bool isUnderThePanel = seen.x < 0.25f && seen.y > 0.65f;
            const bool isOnTheStick = seen.x < 0.17f && seen.y < 0.33f;
            EXPECT_TRUE(isOnScreen && !isUnderThePanel && !isOnTheStick)
                << "looks to " << yaw << ", " << pitch << "; it is at " << seen.x << ", " << seen.y;
        }
    }
    // The setting is static and does not belong to the scene, so it is put back by hand.
    Engine::Input::SetTouchScreen(false);
}

}  // namespace
}  // namespace Velmora::Game::Tutorial
