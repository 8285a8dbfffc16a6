/*
 * Plays the way from the menu into the game and back: starting, saving, leaving and continuing,
 * with the questions asked when progress could be lost. Most tests load a scene, wait until its
 * cover has gone, press buttons by name and then look at the scene, the time scale, the money or
 * the saved game. Preferences, saved files and the static fade flag outlast a scene, so the order
 * of steps within a test matters. The last tests build single interface parts in an otherwise
 * unused scene.
 */
#include <cmath>
#include <filesystem>

#include "content/scenes/SavedGames.h"
#include "engine/app/Clipboard.h"
#include "engine/audio/Audio.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/services/Analytics.h"
#include "engine/services/Web.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/ValueCodec.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "engine/text/Localisation.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Pointing.h"
#include "engine/ui/Ui.h"
#include "framework/Input/KeyboardEvents.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/UISystem/ButtonGroupChildUI.h"
#include "framework/UISystem/ButtonGroupUI.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/UISystem/ImageFaderUI.h"
#include "framework/UISystem/MapSelectionMenuUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Core/Player.h"
#include "mobile/FP_Lookpad.h"
#include "mobile/VlrMobilUI.h"
#include "store/Game/Input/InputManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/UI/MainMenu/MainMenuUI.h"
#include "store/UI/PauseMenu/PauseMenuUI.h"
#include "store/Utility/EventManager.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Engine::Preferences;
using Engine::Scenes;
using Engine::Time;
using Trekmont::LevelManager;
using Trekmont::SaveLoadManager;
using Trekmont::UISystem::FadeScreenUI;
using Trekmont::UISystem::MainMenuUI;

class MenuTest : public GamePlayTest {
protected:
    // Reads what the button shows on screen, which depends on the language, whereas its name does
    // not. The button must exist.
    static std::string TextOf(std::string_view button) {
        return Scenes::FindObject(button)->Find("label")->Get<Engine::Label>()->Text();
    }
    /// The card of that scene on the page with the places.
    Engine::Button& OpenPlaces(std::string_view scene) {
        Press("places");
        Play(0.4f);
        const auto& places = *Scenes::FindFirst<Trekmont::UISystem::MapSelectionMenuUI>();
        // The cards are children in the same order as m_Maps, so a place's index there also finds
        // its card.
        int card = 0;
        while (places.m_Maps.at(card).Scene != scene) ++card;
        return *places.Owner().Child(card).FindDeep("go there")->Get<Engine::Button>();
    }
    void GoTo(std::string_view scene) {
        auto& card = OpenPlaces(scene);
        // Taps twice, as an impatient player would; the second tap must not upset the loading that
        // the first one began.
        for (int tap = 0; tap < 2; ++tap) card.Click();
        ASSERT_TRUE(PlayUntil([&] { return Scenes::ActiveName() == scene && !FadeScreenUI::fadeActive; }, 12));
    }
    // Waits for both, since the new scene can already be active while the cover is still black.
    // Gives up after 12 s and returns false, so callers have to check the result.
    bool PlayUntilClear(int scene) {
        const auto isClear = [scene] { return Scenes::ActiveIndex() == scene && !FadeScreenUI::fadeActive; };
        return PlayUntil(isClear, 12);
    }
    // A failed ASSERT leaves only this helper, not the test that called it.
    void EnterStore() {
        Load("Store");
        ASSERT_TRUE(PlayUntilClear(LevelManager::StoreScene));
        PassWelcome();
    }
};

TEST_F(MenuTest, PlayerStartsSavesAndContinuesAGame) {
    constexpr int Menu = 1, Store = LevelManager::StoreScene;
    Load(Scenes::NameOf(0));
    ASSERT_TRUE(PlayUntilClear(Menu));
    Frames(2);
    // Nothing has been saved yet, so there is nothing to continue.
    EXPECT_FALSE(Scenes::FindObject("continue")->Get<Engine::Button>()->IsInteractable());
    Press("new game");
    ASSERT_TRUE(PlayUntilClear(Store));
    PassWelcome();

    const auto place = [] { return Trekmont::Player::LocalPlayer()->Owner().Position(); };
    const auto door = place();
    const auto stick = Scenes::FindObject("move")->Get<Engine::Rect>()->ScreenPosition();
    // The finger first rests on the stick for a frame and then moves 80 to the right, so that the
    // stick sees a drag and not just a touch off its middle.
    Engine::Input::FeedPointer(1, stick, true);
    Frames(1);
    Engine::Input::FeedPointer(1, stick + Engine::Vec2(80, 0), true);
    Play(1);
    Engine::Input::FeedPointer(1, stick, false);
    // Lets the player come to a halt, so that the place noted next is also the one that gets
    // saved.
    Play(0.5f);
    const auto walked = place();
    // Makes the last check meaningful: a player put back at the door would be more than 0.5 from
    // here, and only 0.2 is allowed.
    ASSERT_GT(glm::distance(door, walked), 0.5f);

    Press("pause");
    // The pause menu stops both time and sound. Saving from it and leaving by it each have to set
    // time going again.
    EXPECT_EQ(Time::Scale(), 0);
    EXPECT_TRUE(Engine::Audio::IsPaused());
    Play(0.5f);
    Press("save");
    EXPECT_EQ(Time::Scale(), 1);
    FinishSaving();
    Play(0.5f);
    Press("pause");
    Play(0.5f);
    // No question needs an answer here, because the game has just been saved.
    Press("main menu");
    EXPECT_EQ(Time::Scale(), 1);
    EXPECT_FALSE(Engine::Audio::IsPaused());
    ASSERT_TRUE(PlayUntilClear(Menu));
    EXPECT_FALSE(IsShown("welcome")) << "only the first visit is greeted";

    Press("continue");
    ASSERT_TRUE(PlayUntilClear(Store));
    EXPECT_LT(glm::distance(place(), walked), 0.2f);
}

TEST_F(MenuTest, OtherPlacesKeepTheirOwnSavedGames) {
    Load("MainMenu");
    WaitForCover();
    GoTo("Camp");
    const auto place = [] { return Trekmont::Player::LocalPlayer()->Owner().Position(); };
    // Moves by 0.5, more than the 0.2 allowed below, so that a camp begun anew can't pass for the
    // saved one.
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport(place() + Engine::Vec3(0.5f, 0, 0));
    const auto left = place();
    LevelManager::Instance()->SaveGame();
    FinishSaving();
    Load("MainMenu");
    WaitForCover();
    // Without an argument this asks about the store's game, which saving at the camp must not have
    // created.
    EXPECT_FALSE(SaveLoadManager::HasSave()) << "the shop has nothing to do with it";
    GoTo("Camp");
    EXPECT_LT(glm::distance(place(), left), 0.2f);
}

TEST_F(MenuTest, StoreKeepsItsMoneyAfterPlayingAtTheCamp) {
    const auto saveAndLeave = [this] {
        LevelManager::Instance()->SaveGame();
        FinishSaving();
        Load("MainMenu");
        WaitForCover();
    };
    Load("MainMenu");
    WaitForCover();
    GoTo("Store");
    PassWelcome();
    // Makes the amount differ from what a new store begins with, so a store that wasn't restored
    // would be noticed.
    Game::PlayerDatabase::AddMoneyCommand(77);
    const double earned = Game::PlayerDatabase::Instance()->money;
    saveAndLeave();
    GoTo("Camp");
    saveAndLeave();
    GoTo("Store");
    EXPECT_EQ(Game::PlayerDatabase::Instance()->money, earned);
}

TEST_F(MenuTest, UnreadableGameIsNotReplacedWithoutAsking) {
    Engine::Files::Replace(SaveLoadManager::GetSaveFilePath(CampGame), std::string("of another version"));
    Load("MainMenu");
    WaitForCover();
    // Clicks the card itself instead of calling GoTo, which would wait for a scene that must not
    // come.
    OpenPlaces("Camp").Click();
    Play(2);
    EXPECT_EQ(Scenes::ActiveName(), "MainMenu");
    EXPECT_TRUE(IsShown("unreadable question"));
    EXPECT_FALSE(FadeScreenUI::fadeActive);
}

TEST_F(MenuTest, SaysSoWhenTheLastGameCantBeContinued) {
    const auto path = SaveLoadManager::GetSaveFilePath();
    // Well formed for the codec, unlike the plain text used for the camp, but it holds a bare
    // string and not a game.
    Engine::Files::Replace(path, Engine::ValueCodec::Encode(Engine::Value("of another version")));
    Load("MainMenu");
    WaitForCover();
    Press("continue");
    Play(0.5f);
    EXPECT_TRUE(IsShown("unreadable notice"));
    EXPECT_EQ(Scenes::ActiveName(), "MainMenu");
}

TEST_F(MenuTest, PlayerIsAskedBeforeAnyProgressIsLost) {
    // Leaves by the pause menu. A null answer stands for the case where no question is expected.
    const auto leave = [this](const char* answer) {
        Press("pause");
        Play(0.5f);
        Press("main menu");
        if (answer) Press(answer);
    };
    const auto money = [] { return Game::PlayerDatabase::Instance()->money; };
    Load("MainMenu");
    ASSERT_TRUE(PlayUntilClear(1));
    Press("new game");
    ASSERT_TRUE(PlayUntilClear(LevelManager::StoreScene)) << "there is nothing to lose yet";
    PassWelcome();
    // After about 6 s of play there is something to save, so leaving from now on brings up the
    // question.
    Play(6);
    Game::PlayerDatabase::AddMoneyCommand(77);
    const double earned = money();
    leave("close leave question");
    EXPECT_EQ(Scenes::ActiveIndex(), LevelManager::StoreScene);
    // With a plain file where the folder should be, no game can be written. The error this reports
    // is announced beforehand so that it doesn't fail the test.
    const auto folder = Trekmont::SaveLoadManager::GetSavePath();
    std::filesystem::remove_all(folder);
    Engine::Files::Replace(folder, std::string("in the folder's place"));
    ExpectError("can't be written");
    // The pause menu is still open, since only the question was closed, so pause is not pressed
    // again.
    Press("main menu");
    Press("save and leave");
    FinishSaving();
    Play(0.5f);
    EXPECT_EQ(Time::Scale(), 1) << "he reads that it failed";
    EXPECT_EQ(Scenes::ActiveIndex(), LevelManager::StoreScene);

    // Clears the way again, so the same answer now succeeds and leads to the menu.
    std::filesystem::remove(folder);
    leave("save and leave");
    FinishSaving();
    ASSERT_TRUE(PlayUntilClear(1));

    Press("new game");
    // Declines to replace the old store, which therefore must still be there to continue.
    Press("keep my store");
    Press("continue");
    ASSERT_TRUE(PlayUntilClear(LevelManager::StoreScene));
    EXPECT_EQ(money(), earned);
    // Money from sales changes the amount but doesn't count as the player's own work, so no
    // question may come up.
    Game::PlayerDatabase::Instance()->Change(30, Game::MoneyPurpose::Sales);
    leave(nullptr);
    ASSERT_TRUE(PlayUntilClear(1)) << "the player has done nothing yet, only a customer has paid";

    Press("new game");
    Press("start anew");
    ASSERT_TRUE(PlayUntilClear(LevelManager::StoreScene));
    PassWelcome();
    Play(6);
    // Starting anew does not touch the old saved game by itself; only saving would have replaced
    // it. That is why the earlier sum is found again below.
    leave("don't save");
    ASSERT_TRUE(PlayUntilClear(1));
    Press("continue");
    ASSERT_TRUE(PlayUntilClear(LevelManager::StoreScene));
    EXPECT_EQ(money(), earned) << "the old store is still there";
}

TEST_F(MenuTest, ReturnKeyConfirmsTheAnswerChosenWithTheArrowKeys) {
    EnterStore();
    Play(6);
    Press("pause");
    Play(0.5f);
    Press("main menu");
    Play(0.5f);
    // Two steps to the left move the choice away from the answer that Return would give at once.
    for (const auto key : {Engine::KeyCode::LeftArrow, Engine::KeyCode::LeftArrow, Engine::KeyCode::Return}) Tap(key);
    // Reaching the menu shows that the question was answered and not just closed; the missing save
    // then shows which answer it was.
    ASSERT_TRUE(PlayUntilClear(1));
    EXPECT_FALSE(SaveLoadManager::HasSave()) << "not the one that Return gives by itself";
}

TEST_F(MenuTest, ClosingTheWindowNeverCostsASavedGame) {
    using Engine::Application;
    EnterStore();
    // Asks for the instance each time, because the store is loaded a second time further down.
    const auto isUnsaved = [] { return LevelManager::Instance()->HasUnsavedWork(); };
    const auto press = [this](const char* button) {
        Press(button);
        Play(0.5f);
    };
    Play(6);
    ASSERT_TRUE(isUnsaved());
    // Kept until the test ends, as though the player were at the computer. Closing the window has
    // to bring up the question all the same.
    const auto computer = Trekmont::Focus::Take(Inputs::PlayerActionType::Pause);
    // The argument tells whether the player can still be asked. With true the question comes
    // first; with false, further down, the game is saved straight away.
    Application::Close(true);
    Play(0.5f);
    press("close leave question");
    EXPECT_TRUE(isUnsaved());
    // Opens three layers, the last of which asks for a key, to see that the question about leaving
    // comes out on top of them.
    for (const char* button : {"settings", "keys", "change"}) press(button);
    Application::Close(true);
    Play(0.5f);
    press("close leave question");  // the question for a key doesn't cover it
    press("close settings page");
    press("resume");
    EXPECT_EQ(Time::Scale(), 1) << "he thought better of it, and still sits at the computer";

    Application::Close(true);
    Play(0.5f);
    EXPECT_TRUE(IsShown("don't save"));
    // The question is already showing, so this second attempt counts as the answer to save.
    Application::Close(true);
    FinishSaving();
    EXPECT_FALSE(isUnsaved()) << "closing it twice means yes";
    Play(0.5f);

    press("close leave question");
    press("resume");
    Play(6);
    ASSERT_TRUE(isUnsaved());
    Application::Close(false);
    FinishSaving();
    EXPECT_FALSE(isUnsaved()) << "nobody could be asked";

    // Loads the store without continuing, which begins a new game while the older one is still on
    // disk.
    LevelManager::Instance()->LoadScene("Store");
    ASSERT_TRUE(PlayUntilClear(LevelManager::StoreScene));
    PassWelcome();
    Play(6);
    // Twice meant yes before, but here saving would replace the older store, so it must go on
    // asking.
    for (int time = 0; time < 2; ++time) {
        Application::Close(true);
        Play(0.5f);
    }
    const auto& menu = *Scenes::FindFirst<Trekmont::UISystem::PauseMenuUI>();
    EXPECT_EQ(menu.leaveText->Text(), "If you save, this new game takes the place of your old one.");
    // Gives a save that had wrongly begun the time to finish, so that it could not slip past the
    // check below.
    FinishSaving();
    EXPECT_TRUE(isUnsaved()) << "the older shop would be lost";
}

TEST_F(MenuTest, PauseMenuOpensOnlyWhenNothingElseIsOpen) {
    EnterStore();
    // Sends the event of the pause button and returns whether time now stands still, which is how
    // an open menu is recognised.
    const auto tap = [this] {
        Trekmont::KeyboardEvents::PauseButtonClickEvent();
        return Time::Scale() == 0;
    };
    EXPECT_TRUE(tap());
    // A second tap that counted would have closed the menu again, and time would be running.
    EXPECT_TRUE(tap()) << "a second tap within a moment is the same tap";
    Play(0.4f);
    // After 0.4 s a tap counts as a new one and closes the menu.
    EXPECT_FALSE(tap());
    Play(0.4f);

    auto& input = *Inputs::InputManager::Instance;
    input.StopInput(Inputs::PlayerActionType::Pause);
    EXPECT_FALSE(tap()) << "the computer is open";
    input.ResetInputs();
    FadeScreenUI::fadeActive = true;
    EXPECT_FALSE(tap()) << "the night is over the shop";
    // The flag is shared by all scenes, so it has to be put back.
    FadeScreenUI::fadeActive = false;
    // Follows the refused taps without a pause, so a refused tap must not count as the first of
    // two quick ones.
    EXPECT_TRUE(tap());
}

TEST_F(MenuTest, FirstStartTakesTheFirstOfThePlayersLanguagesThatTheGameHas) {
    setenv("LANG", "de_DE.UTF-8", 1);
    // German comes first but the game doesn't have it, so French, the next in the list, is taken
    // before English.
    setenv("LANGUAGE", "de:fr:en", 1);
    Load("MainMenu");
    EXPECT_EQ(TextOf("continue"), "Continuer");
}

TEST_F(MenuTest, MenuUsesTheChosenLanguageAndItsReadingDirection) {
    Preferences::SetString(MainMenuUI::LocalePreference, "tlh");
    Load("MainMenu");
    EXPECT_EQ(TextOf("continue"), "Continue") << "a language that the game doesn't speak";
    // The left edge of the menu's side column: 0 when reading from left to right, far over to the
    // right in Arabic.
    const auto side = [] { return Scenes::FindObject("side")->Get<Engine::Rect>()->LayoutArea().min.x; };
    EXPECT_EQ(side(), 0);

    auto& languages = *Scenes::FindObject("language")->Get<Engine::Dropdown>();
    // Choosing from the list has to store the language and also change the texts and the layout at
    // once, without loading the scene again.
    languages.Set(4);
    EXPECT_EQ(Preferences::GetString(MainMenuUI::LocalePreference), "ar");
    EXPECT_NE(TextOf("continue"), "Continue");
    EXPECT_GT(side(), 600);
    languages.Set(1);
    EXPECT_EQ(TextOf("continue"), "Continuer");
    EXPECT_EQ(side(), 0);

    // The choice has to come back from the preferences, as nothing sets it after the restart.
    Restart();
    Load("MainMenu");
    EXPECT_EQ(TextOf("continue"), "Continuer");
}

TEST_F(MenuTest, ClosingTheWindowDuringAFadeSavesWithoutAsking) {
    EnterStore();
    Play(6);
    auto& cover = *FadeScreenUI::Instance();
    // Closes the cover fully and then begins to open it, so that the window is closed while it is
    // still partly dark.
    cover.Fade(true, 0, 1, 0);
    Play(1);
    cover.Fade(false, 0, 1, 0);
    Frames(3);
    Engine::Application::Close(true);
    EXPECT_TRUE(LevelManager::Instance()->IsSaving()) << "time would stop, and with it the cover";
    FinishSaving();
}

TEST_F(MenuTest, MenuOffersTheAddressWhenNoBrowserOpens) {
    const std::string address = "https://example.org/report";
    const auto copies = [&] {
        // Emptied first, since the second call expects the very address that the first one left
        // here.
        Engine::Clipboard::SetText("");
        Engine::Web::OnNotOpened(address);
        Play(0.5f);
        Press("copy address");
        Press("close address notice");
        return Engine::Clipboard::Text() == address;
    };
    Load("MainMenu");
    ASSERT_TRUE(PlayUntilClear(1));
    EXPECT_TRUE(copies());
    EnterStore();
    Press("pause");
    Play(0.5f);
    // Time stands still here, so the notice has to open, copy and close without it.
    EXPECT_TRUE(copies());
}

TEST_F(MenuTest, FadeScreenReversesFromItsCurrentOpacity) {
    Load("MainMenu");
    ASSERT_TRUE(PlayUntilClear(1));
    // Lets the cover from loading disappear, so that the fade below begins from clear.
    Play(3);
    auto& cover = *FadeScreenUI::Instance();
    cover.Fade(true, 0, 1, 0);
    Play(0.25f);
    const float half = cover.m_CanvasGroup->alpha;
    EXPECT_NEAR(half, 0.5f, 0.1f);
    cover.Fade(false, 0, 1, 0);
    // The pointer is let through as soon as the cover starts to open, not when it has gone.
    EXPECT_FALSE(cover.m_CanvasGroup->blocksPointer);
    Frames(1);
    // The cover has to turn round where it was; jumping to black first would make it darker than
    // half.
    EXPECT_LE(cover.m_CanvasGroup->alpha, half);
    EXPECT_FALSE(FadeScreenUI::fadeActive) << "it never was quite black";
    // Much faster, so it is quite black within four frames, and that is when the flag goes up.
    cover.Fade(true, 0, 15, 0);
    Frames(4);
    EXPECT_TRUE(FadeScreenUI::fadeActive);
}

TEST_F(MenuTest, GemExchangeRequiresMoreThanTenGems) {
    Load("MainMenu");
    ASSERT_TRUE(PlayUntilClear(1));
    EXPECT_FALSE(Engine::Pointing::Click(*Scenes::FindObject("exchange gems"))) << "only in the shop";
    EnterStore();
    auto& profile = *Game::PlayerDatabase::Instance();
    struct Case {
        const char* offer;
        double gems, left, earned;
    };
    // A gem brings 1,000. Having exactly 10 is not enough for the smallest offer, while exactly 30
    // does for the middle one, leaving 0 and earning 30,000. With 20 gems that same offer is
    // refused and nothing changes.
    for (const auto& [offer, gems, left, earned] :
         {Case{"10 gems", 10, 10, 0}, Case{"10 gems", 20, 10, 10'000}, Case{"30 gems", 20, 20, 0},
          Case{"30 gems", 30, 0, 30'000}, Case{"90 gems", 95, 5, 90'000}}) {
        profile.gem = gems;
        // Starts from no money, so that the amount afterwards is just what the gems brought.
        profile.BeginWith(0);
        Press("exchange gems");
        Press(offer);
        EXPECT_EQ(profile.gem, left) << offer << " with " << gems;
        EXPECT_EQ(profile.money, earned);
        // A successful exchange closes the window by itself; a refused one leaves it open, so it
        // is closed here before the next case.
        EXPECT_EQ(IsShown("gem exchange"), earned == 0);
        if (earned == 0) Press("close gem exchange");
    }
    Press("pause");  // this hides the button
    Play(0.5f);
    LevelManager::Instance()->QuitToMenu();
    ASSERT_TRUE(PlayUntilClear(1));
    LevelManager::Instance()->LoadScene("Store");
    ASSERT_TRUE(PlayUntilClear(LevelManager::StoreScene));
    PassWelcome();
    Press("exchange gems");
    // Going to the menu and back must not leave a second set of these controls next to the first.
    EXPECT_EQ(Scenes::FindAll<VlrMobilUI>().size(), 1u);
}

TEST_F(MenuTest, GemExchangeDoesNotCoverTheMainMenu) {
    EnterStore();
    Play(6);  // so that there is something to save
    Press("exchange gems");
    Engine::Application::Close(true);
    for (const char* button : {"close leave question", "main menu", "don't save"}) {
        Play(0.5f);
        Press(button);
    }
    ASSERT_TRUE(PlayUntilClear(1));
    // This press is the check itself: the exchange was open when the game was left, and must not
    // lie over the button now.
    Press("new game");
}

TEST_F(MenuTest, ViewFollowsTheDraggingFingerAndStaysValidWhilePaused) {
    EnterStore();
    auto& pad = *Scenes::FindFirst<FP_Lookpad>();
    Engine::Vec2 turned(0);
    // Adds up the turns of all frames, while LookInput gives only the movement of the latest one.
    pad.OnLooked.Add(nullptr, [&](Engine::Vec2 degrees) { turned += degrees; });
    const Engine::Vec2 middle = Engine::Application::ScreenPixels() * 0.5f;
    Engine::Input::FeedPointer(1, middle, true);
    Frames(1);
    Engine::Input::FeedPointer(1, middle + Engine::Vec2(72, 0), true);
    Frames(1);
    EXPECT_NEAR(pad.LookInput().x, 72, 0.01f);
    EXPECT_NEAR(turned.x, pad.sensitivity * 0.1f, 0.01f);
    Frames(1);
    EXPECT_EQ(pad.LookInput(), Engine::Vec2(0)) << "a resting finger";
    turned = Engine::Vec2(0);
    // Finger 1 moves 72 across and finger 2 moves 72 along y, and each turns the view by its own
    // way. The distance between the two must not count, nor the first touch of finger 2.
    for (const float way : {0, 36, 72}) {  // one finger drags, another rests far away
        Engine::Input::FeedPointer(2, {300, 200 + way}, true);
        Engine::Input::FeedPointer(1, middle + Engine::Vec2(72 + way, 0), true);
        Frames(1);
    }
    Engine::Input::FeedPointer(2, {300, 272}, false);
    Frames(1);
    EXPECT_NEAR(turned.x, pad.sensitivity * 0.1f, 0.01f);
    EXPECT_NEAR(turned.y, pad.sensitivity * 0.1f, 0.01f);
    // A frame takes no game time now, so a turn that was divided by it would no longer be finite.
    Time::SetScale(0);
    Engine::Input::FeedPointer(1, middle, true);
    Frames(2);
    EXPECT_TRUE(std::isfinite(turned.x));
}

TEST_F(MenuTest, ShowsOneAdvertisementADayAfterItsHour) {
    auto advertiser = std::make_unique<Engine::ScriptedAdvertiser>();
    // Refers to the counter inside the advertiser. Handing over the pointer doesn't move the
    // object, so it can still be read afterwards.
    const auto& shown = advertiser->interstitialsShown;
    Engine::Advertising::Use(std::move(advertiser));
    Load("Store");
    auto& pad = *Scenes::FindFirst<FP_Lookpad>();
    auto& profile = *Game::PlayerDatabase::Instance();
    // Sets the clock and runs the pad's frame directly, so no game time passes between the checks.
    const auto passHour = [&](float hour) {
        profile.hourValue = hour;
        pad.OnFrame();
        return shown;
    };
    // Loading the scene may already have shown some, so the checks count from here.
    const int before = shown;
    EXPECT_EQ(passHour(15), before);
    EXPECT_EQ(passHour(21), before + 1);
    EXPECT_EQ(passHour(21), before + 1);
    EXPECT_EQ(Time::Scale(), 1);
    // The hour alone doesn't bring another advertisement; only the next day does, and then again
    // not at 9 but at 21.
    Trekmont::WorldManagement::WorldEvents::OnNextDayStarted();
    EXPECT_EQ(passHour(9), before + 1);
    EXPECT_EQ(passHour(21), before + 2);
    EXPECT_EQ(std::ranges::count(Engine::Analytics::Sent(), "InterstitialOnAdClosedEvent"), 2);
}

TEST_F(MenuTest, PanelNotifiesListenersOnlyOnceWhenShown) {
    Load("Splash");
    auto& panel = Engine::Ui::AddScreen("parts").AddChild("panel");
    panel.Add<Engine::CanvasGroup>();
    auto& page = panel.Add<Trekmont::UISystem::PanelUI>();
    // The panel needs a frame to start, after which it has to be hidden although nobody asked for
    // it.
    Frames(1);
    EXPECT_EQ(page.CanvasGroup()->alpha, 0);
    int toggled = 0;
    page.onToggled.Add(nullptr, [&](bool) { ++toggled; });
    page.Show(true);
    // Shows a panel that is already shown, which must not be reported a second time.
    page.Show(true);
    EXPECT_EQ(toggled, 1);
    EXPECT_EQ(page.CanvasGroup()->alpha, 1);
}

TEST_F(MenuTest, ButtonGroupSelectsItsFirstButtonAndThenTheClickedButton) {
    using namespace Trekmont::UISystem;
    Load("Splash");
    auto& group = Engine::Ui::AddScreen("parts").AddChild("group");
    std::vector<ButtonGroupChildUI*> buttons;
    for (const char* name : {"first", "second", "third"}) {
        auto& button = Engine::Ui::AddButton(group, name, Engine::ControlStyle::Plain, name);
        buttons.push_back(&button.Owner().Add<ButtonGroupChildUI>());
    }
    // Added after its buttons, because the first of them has to be selected at once, before any
    // frame has passed.
    const auto& choice = group.Add<ButtonGroupUI>();
    EXPECT_EQ(choice.SelectedButton(), buttons[0]);
    buttons[1]->Owner().Get<Engine::Button>()->Click();
    EXPECT_EQ(choice.SelectedButton(), buttons[1]);
}

TEST_F(MenuTest, APictureFlashesUpToItsPeak) {
    Load("Splash");
    auto& image = Engine::Ui::AddBox(Engine::Ui::AddScreen("parts"), "hurt", {});
    image.colour.a = 0;
    Trekmont::UISystem::ImageFaderUI fader;
    fader.m_Image = image;
    // A weak target of 0.1 still rises to 0.4, and -0.8 reaches 0.8, so only the size of a target
    // counts and not its sign.
    for (const auto& [target, peak] : {std::pair{0.1f, 0.4f}, {-0.8f, 0.8f}}) {
        fader.DoFadeCycle(image, target);
        Play(0.4f);
        EXPECT_FLOAT_EQ(image.colour.a, peak);
    }
}

TEST_F(MenuTest, GameUiClosesOnlyTheRequestedParts) {
    std::string heard;
    EventManager::CloseTopInfoUI.Add(nullptr, [&] { heard += "top "; });
    EventManager::CloseHudUIEvent.Add(nullptr, [&] { heard += "hud "; });
    EventManager::CloseCrosshairUIEvent.Add(nullptr, [&] { heard += "crosshair "; });
    // Only the second part is asked for, so just "top" is heard. Closing all of them then adds the
    // three in a fixed order.
    EventManager::CloseGameUI(false, true, false);
    EventManager::CloseAllGameUI();
    EXPECT_EQ(heard, "top top hud crosshair ");
}

}  // namespace
}  // namespace Velmora
