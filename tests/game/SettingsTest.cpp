/*
 * Follows the player's settings from the stored profile through the runner to the renderer,
 * display and sound, and from the settings screen back to the runner. The runner keeps two sets of
 * values: sliders change the applied ones at once, while picture settings wait in the other set
 * until apply or undo. Most fixtures build the runner from a template, so a test can restart and
 * see what the preferences kept. Renderer quality is global and is reset after those tests. The
 * last part covers the menus of the game itself and the screen size list that works without the
 * runner.
 */
#include "content/data/Catalogue.h"
#include "content/data/KeyBindings.h"
#include "content/data/PlayerSettings.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/SettingsScreen.h"
#include "engine/app/Display.h"
#include "engine/audio/Audio.h"
#include "engine/input/Input.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/PlayTest.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/PanelUI.h"
#include "settings/HeadbobSettingsToggle.h"
#include "settings/QualityUpdater.h"
#include "settings/ResolutionLoad.h"
#include "settings/SliderValueSave.h"
#include "settings/TunewellRunner.h"
#include "store/Game/Input/InputManager.h"
#include "store/Managers/GameSettings.h"
#include "store/UI/MainMenu/LanguageLoad.h"
#include "tests/game/GamePlayTest.h"

namespace Tunewell {
namespace {

using Engine::Display;
using Engine::Dropdown;
using Engine::Preferences;
using Engine::Renderer;
using Engine::Scenes;
using Engine::Slider;
using Engine::Toggle;

TEST(SettingsProfileTest, ReadableValuesOfADamagedProfileAreKept) {
    SettingsProfile written;
    written.fpsIndex = 3;
    written.audioMixerVolume[2] = 0.25f;
    written.customInteger[9] = 7;
    EXPECT_EQ(SettingsProfile::FromJson(written.ToJson()), written);

    // Each damaged value falls back by itself: text for a flag, a number too large for an index, a
    // list of another length and an unknown name. The readable fpsIndex of 1 is still taken.
    const auto read = SettingsProfile::FromJson(
        R"({"fpsIndex": 1, "vsync": "yes", "shadowModeIndex": 1e300, "rendererFeatures": [false, false], "old": 5})");
    ASSERT_TRUE(read);
    EXPECT_EQ(read->fpsIndex, 1);
    EXPECT_FALSE(read->vsync);
    EXPECT_TRUE(read->rendererFeatures[0]) << "a list of another length tells nothing";
    // Not in the text at all, so it keeps its default.
    EXPECT_EQ(read->ambientVolume, 1);
    // Text that breaks off isn't JSON, so there is no profile to return rather than one full of
    // defaults.
    EXPECT_FALSE(SettingsProfile::FromJson("{\"fpsIndex\":"));
}

TEST(ScreenSizesTest, EachScreenSizeIsListedOnceWithItsRefreshRates) {
    ScreenSizes screens;
    // The two 1920x1080 entries become one size with the rates 120 and 60, highest first whatever
    // the order given. The 75 is the fallback for an index beyond the list, be it of the rate (2)
    // or of the size (Highest).
    screens.ComputeResolutions({{1920, 1080, 60}, {1920, 1080, 120}, {1280, 720, 60}}, 75);
    ASSERT_EQ(screens.SupportedScreenResolution.size(), 2u);
    EXPECT_EQ(screens.GetRefreshRateFromIndex(0, 0), 120);
    EXPECT_EQ(screens.GetRefreshRateFromIndex(0, 1), 60);
    EXPECT_EQ(screens.GetRefreshRateFromIndex(0, 2), 75);
    EXPECT_EQ(screens.GetRefreshRateFromIndex(SettingsProfile::Highest, 0), 75);
}

class SettingsTest : public Engine::PlayTest {
protected:
    explicit SettingsTest(bool withPicture = false) : PlayTest(withPicture) {}
    void SetUp() override {
        PlayTest::SetUp();
        AddRunner();
    }
    void TearDown() override {
        PlayTest::TearDown();
        // Quality outlives the scene, so without this the next test would start with the values of
        // this one.
        Renderer::Quality() = {};
    }
    // Also needed after Restart, when the old pointer no longer leads to a living runner.
    void AddRunner() {
        Settings.Make();
        runner = TunewellRunner::Instance();
    }
    const Engine::Template Settings{"player settings", Velmora::AddPlayerSettings};
    TunewellRunner* runner = nullptr;
};

TEST_F(SettingsTest, FirstRunChoosesSettingsAndLaterRunsKeepThem) {
    // Index 1 stands for 60 frames a second and index 0, chosen below, for 30.
    EXPECT_EQ(runner->GetAppliedSettings().fpsIndex, 1);
    EXPECT_EQ(runner->GetAppliedSettings().shadowResolutionIndex, 2);
    EXPECT_EQ(Display::FrameRate(), 60);
    runner->SetFps(0);
    runner->SetMasterVolume(0.5f);
    // The scene goes but the preferences stay, so what is read afterwards comes from the saved
    // profile.
    Restart();
    AddRunner();
    EXPECT_EQ(Display::FrameRate(), 30);
    EXPECT_EQ(Engine::Audio::Volume(), 0.5f);

    Preferences::SetString(TunewellRunner::DefaultSaveKey, "not a profile");
    Restart();
    AddRunner();
    EXPECT_EQ(runner->GetAppliedSettings(), runner->defaultSettings);
    // The unreadable text has also been replaced in the preferences, so the next start finds a
    // proper profile.
    EXPECT_TRUE(SettingsProfile::FromJson(Preferences::GetString(TunewellRunner::DefaultSaveKey)));
}

TEST_F(SettingsTest, EachSettingReachesTheEngine) {
    const auto& quality = Renderer::Quality();
    // An index beyond the list ends at the last entry, and it is the real index 3 that is stored.
    // One below zero ends at the first, with a single sample.
    runner->SetAntiAliasing(static_cast<AntiAliasing>(SettingsProfile::Highest));
    EXPECT_EQ(quality.samples, 8);
    EXPECT_EQ(runner->GetAppliedSettings().antiAliasingIndex, 3);
    runner->SetAntiAliasing(static_cast<AntiAliasing>(-1));
    EXPECT_EQ(quality.samples, 1);

    runner->SetShadowMode(ShadowMode::NoShadows);
    // The distance is remembered but held back while shadows are off, and takes effect once they
    // are switched on again.
    runner->SetShadowDistance(ShadowDistance::Ultra);
    EXPECT_NE(quality.shadowDistance, 150) << "there are none to draw";
    runner->SetShadowMode(ShadowMode::SoftShadows);
    EXPECT_EQ(quality.shadowDistance, 150);

    // The setting from 0 to 1 spreads over -2 to 2 stops: 4 * 0.25 - 2 = -1. Values outside are
    // held at the ends first, so 1.7 counts as 1 and -0.3 as 0.
    for (const auto& [chosen, stops] : {std::pair{0.25f, -1.0f}, {1.7f, 2.0f}, {-0.3f, -2.0f}}) {
        runner->SetBrightness(chosen);
        EXPECT_FLOAT_EQ(quality.exposure, stops);
    }
    // Levels are in decibels, 20 * log10(volume): 0.5 gives -6.02. For 0 the logarithm has no
    // finite value, so the level stops at -80.
    runner->SetAudioMixerVolume(1, 0);
    EXPECT_NEAR(Engine::Audio::GroupLevel("Music"), -80, 0.01f);
    runner->SetAudioMixerVolume(1, 0.5f);
    EXPECT_NEAR(Engine::Audio::GroupLevel("Music"), -6.02f, 0.01f);
    // Nothing is stored for a group that doesn't exist; the volume keeps its default of 1.
    runner->SetAudioMixerVolume(9, 0.5f);
    EXPECT_EQ(runner->GetAppliedSettings().audioMixerVolume[9], 1) << "the mixer has no such group";

    runner->SetVsync(true);
    // -1 means no limit: the screen sets the pace while vertical sync is on.
    EXPECT_EQ(Display::FrameRate(), -1);
    runner->SetVsync(false);
    EXPECT_EQ(Display::FrameRate(), 60) << "the player's limit holds again";
    // With this setting disabled, the runner must leave alone a frame rate that something else has
    // set.
    runner->enableFps = false;
    Display::SetFrameRate(25);
    runner->SetVsync(false);
    EXPECT_EQ(Display::FrameRate(), 25) << "it isn't a setting";

    runner->SetFullscreen(false);
    // Needs at least three sizes in the list, since index 2 is used.
    runner->SetResolution(2);
    EXPECT_EQ(Display::Current().width, runner->screens.SupportedScreenResolution[2].width);
    EXPECT_EQ(Display::Mode(), Engine::WindowMode::Windowed);
    Engine::Input::FeedKey(Engine::KeyCode::F11, true);
    Frames(2);
    EXPECT_EQ(Display::Mode(), Engine::WindowMode::Fullscreen);
    // The key changes the waiting settings too; otherwise the next apply would bring the old
    // window mode back.
    EXPECT_TRUE(runner->GetNotAppliedSettings().fullscreen);
    // The runner made this change itself, so there is nothing to fix. A change made past it, as
    // below, is found and taken over.
    EXPECT_FALSE(runner->FixExternalChanges());
    Display::Set(Display::Current(), Engine::WindowMode::Windowed);  // by the window's own button
    EXPECT_TRUE(runner->FixExternalChanges());
    EXPECT_FALSE(runner->GetFullscreen());
}

TEST_F(SettingsTest, SecondSettingsRunnerIsRemoved) {
    auto& second = Settings.Make();
    // The spare one is switched off at once, although it is destroyed later; in between it must
    // not act as a second runner.
    EXPECT_FALSE(second.IsActive());
    EXPECT_TRUE(second.IsBeingDestroyed());
    EXPECT_EQ(TunewellRunner::Instance(), runner);
}

TEST_F(SettingsTest, SomeObjectsAreHiddenAtLowAndMediumQuality) {
    auto& plant = Scenes::Add("plant");
    auto& updater = Scenes::Add("updater").Add<QualityUpdater>();
    updater.closeOnLow = updater.closeOnMedium = true;
    updater.objects = {plant};
    // The presets run from low to high, so the plant shows at the third only.
    for (const auto& [preset, shown] : {std::pair{0, false}, {1, false}, {2, true}}) {
        runner->SetSettings(runner->qualitySettings[preset]);
        EXPECT_EQ(plant.ActiveSelf(), shown) << preset;
    }
    // With no presets to compare with, both questions have to be answered with no rather than by
    // reading an empty list.
    runner->qualitySettings.clear();
    EXPECT_FALSE(runner->IsLow() || runner->IsMedium());
}

TEST_F(SettingsTest, HeadbobToggleAndSliderValuesAreSaved) {
    auto& screen = Engine::Ui::AddScreen("screen");
    auto& sways = Engine::Ui::AddToggle(screen, "sways");
    sways.Owner().Add<HeadbobSettingsToggle>();
    EXPECT_TRUE(sways.IsOn());
    // Starts as true, so that false can only have come from the event.
    bool told = true;
    HeadbobSettingsToggle::headBobSettingsToggleOnChanged.Add(nullptr, [&told](bool on) { told = on; });
    sways.Set(false);
    EXPECT_FALSE(told);
    // The preference is stored the other way round: 1 means that the sway is off.
    EXPECT_EQ(Preferences::GetInt("HeadbobToggle"), 1);

    auto& slider = Engine::Ui::AddSlider(screen, "slider");
    slider.Set(0.25f);
    // The component is added while its object is inactive, so that its key is set before it
    // becomes active.
    slider.Owner().SetActive(false);
    slider.Owner().Add<SliderValueSave>().key = "kept";
    slider.Owner().SetActive(true);
    slider.Set(0.75f);
    slider.Owner().SetActive(false);
    // Moves the slider without telling anyone, so 0 isn't saved and the value restored on
    // activation has to be the 0.75.
    slider.SetQuietly(0);
    slider.Owner().SetActive(true);
    EXPECT_EQ(slider.Value(), 0.75f);
}

/// The settings, used on the screen.
class SettingsScreenTest : public SettingsTest {
protected:
    explicit SettingsScreenTest(bool withPicture = false) : SettingsTest(withPicture) {}
    void Open() {
        const Engine::Template screen("screen", [](Engine::SceneObject& object) {
            Velmora::AddSettingsScreen(Velmora::ScreenParts::AddCanvas(object, "canvas", 0));
        });
        screen.Make().GetInChildren<Trekmont::UISystem::PanelUI>()->Show(true);
        Frames(2);
    }
    /// Opens the page and sets the quality, which is low by default without a graphics card.
    void OpenPicturePage() {
        Open();
        Press("picture");
        Control<Dropdown>("Quality").Set(2);
    }
    // Finds a control by the label of its setting. The result is dereferenced at once, so the
    // setting must be on a screen that is already open.
    template <class Widget>
    Widget& Control(const std::string& setting) {
        return *Scenes::FindObject(setting + " control")->Get<Widget>();
    }
};

TEST_F(SettingsScreenTest, PictureSettingsWaitForApplyAndCanBeUndone) {
    OpenPicturePage();
    auto& apply = *Scenes::FindObject("apply")->Get<Engine::Button>();
    auto& shadows = Control<Dropdown>("Shadows");
    EXPECT_FALSE(apply.IsInteractable());
    shadows.Set(0);
    EXPECT_TRUE(apply.IsInteractable());
    // Controls that depend on another follow the waiting value, while the renderer still has the
    // old one.
    EXPECT_FALSE(Control<Dropdown>("Shadow distance").IsInteractable());
    EXPECT_EQ(Renderer::Quality().shadows, 2);
    // Undo has to bring back both the value shown and the disabled apply button.
    Press("undo");
    EXPECT_EQ(shadows.Value(), 2);
    EXPECT_FALSE(apply.IsInteractable());

    Control<Toggle>("Vertical sync").Set(true);
    // With vertical sync the limit has no effect, so that choice is closed and the refresh rate
    // opened, even before apply.
    EXPECT_FALSE(Control<Dropdown>("Frame rate").IsInteractable());
    EXPECT_TRUE(Control<Dropdown>("Refresh rate").IsInteractable());
    Press("apply");
    EXPECT_TRUE(runner->GetAppliedSettings().vsync);
    EXPECT_FALSE(runner->IsDirty());
}

TEST_F(SettingsScreenTest, QualityShowsAMixedEntryWhenNoPresetMatches) {
    OpenPicturePage();
    auto& quality = Control<Dropdown>("Quality");
    // One entry for each preset; the fourth exists only while the settings match none of them.
    EXPECT_EQ(quality.Options().size(), 3u);
    EXPECT_TRUE(Renderer::Quality().occlusion);
    quality.Set(0);
    EXPECT_TRUE(runner->IsLow());
    EXPECT_FALSE(Renderer::Quality().occlusion);
    runner->SetTextureResolution(TextureResolution::Quarter);
    // Undo refreshes the controls. The mixed entry must neither be added again each time nor lose
    // the selection.
    for (int i = 0; i < 3; ++i) {
        EXPECT_EQ(quality.Value(), 3) << "after " << i << " more refreshes";
        EXPECT_EQ(quality.Options().size(), 4u);
        runner->UndoSettings();
    }
    quality.Set(1);
    EXPECT_TRUE(runner->IsMedium());
    EXPECT_EQ(quality.Options().size(), 3u);
}

TEST_F(SettingsScreenTest, SlidersApplyAtOnceAndResetRestoresTheDefaults) {
    Open();
    auto& look = Control<Slider>("Look speed");
    // The slider shows hundredths: 50 for 0.5, and 37 is passed on as 0.37.
    EXPECT_EQ(look.Value(), 50);
    look.Set(37);
    EXPECT_FLOAT_EQ(runner->MouseSensivity(), 0.37f);
    Press("reset");
    EXPECT_EQ(look.Value(), 50);
    EXPECT_EQ(runner->GetAppliedSettings(), runner->defaultSettings);
}

TEST_F(SettingsScreenTest, ABrokenControlLeavesTheOthersWorking) {
    Open();
    // The failing control reports an error, which would otherwise fail the test.
    ExpectError("settings");
    auto& look = Control<Slider>("Look speed");
    // With its widget gone, this control fails when refreshed.
    Control<Toggle>("Show free places").Destroy();
    Frames(1);
    // Changed behind the controls' backs, so 90 can only appear if the refresh goes on past the
    // broken one.
    runner->GetNotAppliedSettings().mouseSensivity = 0.9f;
    runner->RegisterSettingsChange();
    EXPECT_EQ(look.Value(), 90);
}

class SettingsPictureTest : public SettingsScreenTest {
protected:
    SettingsPictureTest() : SettingsScreenTest(true) {}
};

TEST_F(SettingsPictureTest, QualityStartsLowWithoutAGraphicsCard) {
    Open();
    Press("picture");
    // With a picture the choice depends on the machine: the third preset with a graphics card,
    // otherwise the lowest.
    EXPECT_EQ(Control<Dropdown>("Quality").Value(), Renderer::HasGraphicsCard() ? 2 : 0);
}

TEST_F(SettingsScreenTest, SettingsPagesAreShownInSeveralLanguages) {
    // The page of keys shows the bindings, so they have to be loaded before the screen is opened.
    auto& input = Scenes::Add("input").Add<Velmora::Inputs::InputManager>();
    input.inputDataHolder = Velmora::KeyBindings();
    input.inputDataHolder.LoadKeyboinds();
    Open();
    Play(0.5f);  // it fades in
    for (const auto& [name, language] : {std::pair{"english", 0}, {"french", 1}, {"arabic", 4}}) {
        // The language changes while the screen is open, so texts already shown have to follow.
        // Three languages with four pages give 12 pictures, which are meant to be looked at:
        // nothing is compared here.
        Velmora::UI::LanguageLoad::Choose(language);
        for (const auto* page : {"game", "picture", "sound", "keys"}) {
            Press(page);
            Frames(1);
            TakePicture(std::string("settings-") + name + "-" + page);
        }
    }
}

class SettingsInGameTest : public Velmora::GamePlayTest {};

TEST_F(SettingsInGameTest, SettingsOpenFromMainAndPauseMenu) {
    Load("MainMenu");
    Press("settings");
    Press("picture");
    EXPECT_TRUE(IsShown("apply"));
    // The same page has to open in both scenes, each with its own menu on the way there.
    Load("Store");
    Frames(3);
    Press("pause");
    Play(1, 0.1f);
    Press("settings");
    Press("picture");
    EXPECT_TRUE(IsShown("apply"));
}

TEST_F(SettingsInGameTest, SaveKeyDoesNotSaveWhileThePlayerChoosesAKey) {
    Load("MainMenu");
    Load("Store");
    WaitForCover();
    Press("pause");
    Play(1, 0.1f);
    Press("settings");
    Press("keys");
    Frames(2);
    Press("change");
    // The key that saves during play is pressed while a new binding is awaited. It must neither
    // save nor be accepted as the new key, so the screen goes on waiting.
    Engine::Input::FeedKey(Engine::KeyCode::B, true);
    Frames(1);
    EXPECT_FALSE(Trekmont::LevelManager::Instance()->IsSaving());
    EXPECT_TRUE(IsShown("waiting")) << "for a key that isn't fixed";
}

TEST_F(SettingsTest, ScreenSizeChoiceIsSavedWithoutASettingsRunner) {
    Scenes::Register("Sizes", Velmora::AddGameSettings);
    Load("Sizes");
    // A reference to the list of the loaded scene, so the scene has to stay loaded while it is
    // used.
    const auto& sizes = Velmora::Game::Settings::GameSettings::Instance->resolutionList;
    Preferences::SetString("PLAYER_RESOLUTION", sizes[1]);
    const auto add = [] {
        auto& object = Engine::Ui::AddScreen("sizes");
        // Kept inactive until the dropdown is assigned, because the component needs it as soon as
        // it starts.
        object.SetActive(false);
        auto& sizes = object.Add<ResolutionLoad>();
        sizes.dropDown = Engine::Ui::AddDropdown(object, "size", {});
        object.SetActive(true);
        return &sizes;
    };
    auto& choice = *add();
    EXPECT_EQ(choice.dropDown->Value(), 1);
    // A quiet change raises no event, so the handler is called by hand.
    choice.dropDown->SetQuietly(0);
    choice.OnValueChanged();
    EXPECT_EQ(Preferences::GetString("PLAYER_RESOLUTION"), sizes[0]);
    const auto& now = Display::Current();
    // Sizes are stored as text, width and height joined by an x, so the entry can be compared with
    // the display directly.
    EXPECT_EQ(std::to_string(now.width) + "x" + std::to_string(now.height), sizes[0]);
    Preferences::SetString("PLAYER_RESOLUTION", "31x7");
    // A saved size that isn't in the list leaves the first entry chosen.
    EXPECT_EQ(add()->dropDown->Value(), 0) << "no longer offered";
}

}  // namespace
}  // namespace Tunewell
