/*
 * Plays the store through its buttons and keys to check when the sponsor's advertisement and the
 * smaller banner may appear, and what the game does meanwhile. The fixture sets the advertiser to
 * show everything, starts a new game and gets past the welcome. Tests then bring the player into
 * some activity, move the profile's clock on and look for the advertisement's close button, or
 * look for the banner by its name. The hour has to pass while the player is still busy, otherwise
 * nothing would show that the advertisement waits.
 */
#include "AdsNetwork/AdsInitializer.h"
#include "engine/scene/Time.h"
#include "engine/services/SponsorAdvertiser.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/World/WorldManager.h"
#include "store/UI/Computer/ComputerController.h"
#include "tests/game/ComputerPlayTest.h"

namespace Velmora {
namespace {

using Engine::Input;
using Engine::KeyCode;
using Inputs::PlayerActionType;
using Trekmont::WorldManagement::WorldManager;

/// With the sponsor's advertisement, which covers the screen until it is closed.
class DayAdvertisementTest : public ComputerPlayTest {
protected:
    void SetUp() override {
        ComputerPlayTest::SetUp();
        using Engine::SponsorAdvertiser;
        Engine::Advertising::Use(std::make_unique<SponsorAdvertiser>(SponsorAdvertiser::Shows::Everything));
        EnterBy("new game");
        PassWelcome();
    }
    static void PassItsHour() { Profile().hourValue = 21; }
    bool IsAdvertising() { return IsShown("close advertisement"); }
    static bool HasBanner() { return Engine::Scenes::FindObject("advertisement banner") != nullptr; }
    void LookAtRail() { LookAtSlot(*Engine::Scenes::FindObject("Rail")->GetInChildren<Game::PlaceableInteractInfo>()); }
    // Call it while the player is busy; lastAct is the button that ends the activity. A second
    // without the advertisement after the hour has passed shows that it waits, then it has to come
    // within a second of the press. Nothing here turns the hour back before the last check.
    void ExpectItAfter(const char* lastAct) {
        PassItsHour();
        Play(1);
        EXPECT_FALSE(IsAdvertising());
        Press(lastAct);
        ASSERT_TRUE(PlayUntil([this] { return IsAdvertising(); }, 1));
        EXPECT_EQ(Mode(), PlayerActionType::Normal);
        Press("close advertisement");
        Play(1);
        EXPECT_FALSE(IsAdvertising()) << "one a day";
    }
};

TEST_F(DayAdvertisementTest, WaitsUntilThePlayerHasLeftTheRegister) {
    SitDown();
    ASSERT_EQ(Mode(), PlayerActionType::ManageCashRegister);
    ExpectItAfter("Leave");
}

TEST_F(DayAdvertisementTest, AdvertisementWaitsUntilFurnitureIsPlaced) {
    LookAtRail();
    Press("interact 3");
    Play(0.5f);
    ASSERT_EQ(Mode(), PlayerActionType::Buildable);
    // Turning the piece leaves it in the hands, so the advertisement still has to wait for the
    // Place that follows.
    Press("Rotate");
    ExpectItAfter("Place");
}

TEST_F(DayAdvertisementTest, ClosingTheGameDuringAnAdvertisementSavesWithoutAsking) {
    Play(3);  // so that there is something to save
    PassItsHour();
    ASSERT_TRUE(PlayUntil([this] { return IsAdvertising(); }, 1));
    Engine::Application::Close(true);
    EXPECT_TRUE(Trekmont::LevelManager::Instance()->IsSaving()) << "he has no other shop to lose";
    FinishSaving();
}

// The first shop is saved and a second one begun, so saving now would overwrite the first. Closing
// the game must therefore ask, even over an advertisement.
TEST_F(DayAdvertisementTest, ClosingTheGameDuringAnAdvertisementNeverCostsAShop) {
    auto& levels = *Trekmont::LevelManager::Instance();
    levels.SaveGame();
    FinishSaving();
    levels.LoadScene("Store");  // a new one
    Play(3);
    PassWelcome();
    Play(6);
    PassItsHour();
    ASSERT_TRUE(PlayUntil([this] { return IsAdvertising(); }, 1));
    Engine::Application::Close(true);
    Play(0.5f);
    EXPECT_FALSE(levels.IsSaving()) << "it would replace the older shop";
    // The question, the pause menu and the advertisement are closed in turn. The time scale of 1
    // at the end shows that none of them left the game stopped.
    Press("close leave question");
    Play(0.5f);
    Press("resume");
    Play(6);
    Press("close advertisement");
    Play(1);
    EXPECT_EQ(Engine::Time::Scale(), 1);
}

/// Otherwise it would cover products, keys or the menu.
TEST_F(DayAdvertisementTest, BannerShowsOnlyWhileThePlayerHasFreeHands) {
    EXPECT_FALSE(HasBanner()) << "the black cover is still lifting";
    Play(2);
    EXPECT_TRUE(HasBanner());
    Press("pause");
    Play(0.5f);
    EXPECT_FALSE(HasBanner());
    Press("resume");
    Play(0.5f);
    EXPECT_TRUE(HasBanner());

    SitDown();
    EXPECT_FALSE(HasBanner());
    Press("Leave");
    Play(0.5f);
    EXPECT_TRUE(HasBanner());

    LookAtRail();
    Press("interact 2");
    Play(0.5f);
    ASSERT_GT(Hands().CollectedProductsCount(), 0);
    EXPECT_FALSE(HasBanner());

    Press("pause");
    Play(0.5f);
    Press("main menu");
    Press("don't save");
    ASSERT_TRUE(PlayUntil([] { return Engine::Scenes::ActiveName() == "MainMenu"; }, 5));
    // Three seconds are longer than the two after which the store had its banner, so one that came
    // back in the menu would be seen.
    Play(3);
    EXPECT_FALSE(HasBanner());
}

TEST_F(DayAdvertisementTest, BannerReturnsWhenThePlayerLeavesTheComputer) {
    Play(2);
    AdsInitializer::DestroyBanner();  // as happens in the evening, and after a load
    Frames(1);
    EXPECT_FALSE(HasBanner());
    LookAtScreen();
    Press("interact");
    Play(1);
    EXPECT_FALSE(HasBanner());
    Press("back to the store");
    Play(1);
    EXPECT_TRUE(HasBanner());
}

TEST_F(DayAdvertisementTest, AdvertisementPausesTheGameAndFreesTheMouse) {
    const auto& stick = *Engine::Scenes::FindObject("move");
    const auto isStickSeen = [&] { return stick.Get<Engine::CanvasGroup>()->alpha > 0; };
    const auto middle = Engine::Application::ScreenPixels() * 0.5f;
    EXPECT_TRUE(isStickSeen());
    // A click and a key make this a player with mouse and keyboard: the mouse is captured and the
    // stick for fingers disappears.
    Input::FeedPointer(0, middle, true);
    Frames(1);
    Input::FeedPointer(0, middle, false);
    Input::FeedKey(KeyCode::W, true);
    Frames(2);
    ASSERT_TRUE(Input::IsMouseCaptured());
    EXPECT_FALSE(isStickSeen());

    Input::FeedKey(KeyCode::W, false);
    Play(2);  // the cover has to lift first
    Tap(KeyCode::Escape);
    Play(1);
    EXPECT_FALSE(Input::IsMouseCaptured()) << "the pause menu needs it";
    Press("resume");
    Play(1);
    EXPECT_TRUE(Input::IsMouseCaptured());
    // W is held when the advertisement opens and let go while it is up. If that release were lost,
    // he would walk on by himself after closing it, and the distance to the place noted below
    // would grow.
    Input::FeedKey(KeyCode::W, true);
    PassItsHour();
    Frames(3);
    ASSERT_TRUE(IsAdvertising());
    EXPECT_FALSE(Input::IsMouseCaptured()) << "to close it";
    const auto place = Me().Owner().Position();
    const float now = Engine::Time::Now();
    Input::FeedKey(KeyCode::W, false);
    Play(1);
    EXPECT_EQ(Engine::Time::Now(), now);
    EXPECT_FALSE(WorldManager::Instance->TimeProgressionEnabled());

    Press("close advertisement");
    Play(0.5f);
    EXPECT_TRUE(Input::IsMouseCaptured());
    EXPECT_LT(glm::distance(Me().Owner().Position(), place), 0.1f) << "the key was let go meanwhile";
    Input::FeedPointer(1, stick.Get<Engine::Rect>()->ScreenPosition(), true);
    Frames(1);
    EXPECT_TRUE(isStickSeen()) << "a finger looks for it";
}

}  // namespace
}  // namespace Velmora
