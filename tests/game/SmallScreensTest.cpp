/*
 * Tries small interface parts, from the music slider to save slots and hover colours, and checks
 * what a player would see or hear. Some tests load a real scene, others build a bare screen and
 * hang one component on it. Several of those keep the object inactive while fields are filled in,
 * since a component may read them as soon as it wakes. Time passes through Frames and Play, so an
 * expectation placed before or after such a call says how soon a change must show.
 */
#include "engine/audio/AudioSource.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/SceneHelpers/ActiveDisable.h"
#include "framework/SceneHelpers/CustomScaleAnimation.h"
#include "framework/SceneHelpers/OpenChildrenSequentially.h"
#include "framework/UISystem/ActionKeyboardUI.h"
#include "framework/UISystem/ButtonTextChangerOnHover.h"
#include "framework/UISystem/DayCycleToggle.h"
#include "framework/UISystem/GameDifficultyDisplayScreen.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/SaveSlotUI.h"
#include "framework/UISystem/SaveSlotsManager.h"
#include "framework/UISystem/SelectableGroupUI.h"
#include "framework/UISystem/SelectableUI.h"
#include "framework/UISystem/SliderRotationInput.h"
#include "framework/World/WorldEvents.h"
#include "store/UI/MainMenu/SoundAdjuster.h"
#include "store/UI/Notifications/NotificationTemplateUI.h"
#include "store/UI/Notifications/NotificationUI.h"
#include "store/Utility/EventManager.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Scenes;
using Engine::Ui;
using Trekmont::UISystem::PanelUI;

class SmallScreensTest : public GamePlayTest {
protected:
    // The canvas group goes on before the panel, so that it is already there when the panel is
    // added. It starts at alpha 0, hence a panel seen later was shown by its own code.
    static PanelUI& AddPanel(SceneObject& object) {
        object.Add<Engine::CanvasGroup>().alpha = 0;
        return object.Add<PanelUI>();
    }
};

TEST_F(SmallScreensTest, MenuMusicKeepsItsChosenVolume) {
    // Looks the source up anew at each call, because the second Load replaces the scene and a
    // reference kept from the first would be to an old object.
    const auto music = [] { return Scenes::FindFirst<UI::SoundAdjuster>()->soundSource; };
    Load("MainMenu");
    Play(7);
    EXPECT_FALSE(music()->IsPlaying());
    const float before = music()->volume;
    const auto& slider = Scenes::FindFirst<UI::SoundAdjuster>()->volumeSlider->Owner();
    // Taps 40 units to the right of the knob, which must raise the volume and also start the music
    // that was silent until then.
    Tap(slider.FindDeep("knob")->Get<Engine::Rect>()->ScreenPosition() + Engine::Vec2(40, 0));
    Play(2);
    EXPECT_TRUE(music()->IsPlaying());
    const float chosen = music()->volume;
    EXPECT_GT(chosen, before);
    // Loading the same scene again stands for coming back later: the exact volume must return
    // within two frames, without another tap.
    Load("MainMenu");
    Frames(2);
    EXPECT_EQ(music()->volume, chosen);
}

TEST_F(SmallScreensTest, ShowsThatTheGameIsBeingSaved) {
    Load("Store");
    PassWelcome();
    const auto shown = [] { return Scenes::FindObject("saving")->Child(0).IsActive(); };
    EXPECT_FALSE(shown());
    Press("pause");
    Play(0.5f);
    Press("save");
    Frames(1);
    EXPECT_TRUE(shown());
    // The sign outlives the saving itself: it is still up 1.5 seconds after this call and gone one
    // second later, so that a quick save can be noticed too.
    FinishSaving();
    Play(1.5f);
    EXPECT_TRUE(shown());
    Play(1);
    EXPECT_FALSE(shown());
}

TEST_F(SmallScreensTest, NoticesHideAtTheComputerAndClearAtTheEndOfTheDay) {
    auto& object = Ui::AddScreen("notices");
    auto& panel = AddPanel(object);
    panel.m_ShowOnStart = true;
    auto& notices = object.Add<UI::NotificationUI>();
    for (int i = 0; i < 2; ++i) {
        auto& place = Ui::AddObject(object, "notice");
        auto& notice = place.Add<UI::NotificationTemplateUI>();
        notice.meesageText = Ui::AddLabel(place, "text", "");
        notice.messageIcon = Ui::AddIcon(place, "icon", "info");
        notice.canvasGroup = place.Add<Engine::CanvasGroup>();
        // Both places start switched off, and the active flag is what isUp reads below to tell
        // whether a place is in use.
        place.SetActive(false);
        notices.leftTopNotificationTemplates.emplace_back(notice);
    }
    Frames(1);
    // Two places for three notices: "one" goes to place 0, "two" to place 1, and "three" takes
    // place 0 again, since "one" is the oldest.
    for (const char* text : {"one", "two", "three"}) notices.AddNewNotification(text, "truck");
    EXPECT_EQ(notices.leftTopNotificationTemplates[0]->meesageText->Text(), "three") << "instead of the oldest";
    EventManager::computerScreenEnter();
    EXPECT_FALSE(panel.IsVisible());
    EventManager::computerScreenExit();
    EXPECT_TRUE(panel.IsVisible());
    const auto isUp = [&](int place) { return notices.leftTopNotificationTemplates[place]->Owner().ActiveSelf(); };
    Trekmont::WorldManagement::WorldEvents::OnDayEnd();
    EXPECT_FALSE(isUp(0) || isUp(1));
    // The same text comes at 0 and at 5 seconds. The second call must not fill place 0 but keep
    // place 1 going: it is still up at 10 seconds and gone at 15.
    for (int i = 0; i < 2; ++i) {
        notices.AddNewNotification("four");
        Play(5);
        EXPECT_TRUE(isUp(1));
        EXPECT_FALSE(isUp(0)) << "it is said once, for longer";
    }
    Play(5);
    EXPECT_FALSE(isUp(1)) << "it was there long enough to read";
}

TEST_F(SmallScreensTest, SaveSlotsAnnounceClearingAndShowWhetherTheyAreFree) {
    using Trekmont::UISystem::SaveSlotsManager;
    using Trekmont::UISystem::SaveSlotUI;
    // One label serves for name, time and map, which is enough because the test looks at the free
    // sign and the clear button, not at these texts.
    static const Engine::Template slot("save slot", [](SceneObject& object) {
        object.Add<Engine::Rect>();
        auto& place = object.Add<SaveSlotUI>();
        place.m_Screenshot = Ui::AddIcon(object, "picture", "save");
        place.m_SaveName = place.m_SaveTime = place.m_MapName = Ui::AddLabel(object, "name", "");
        place.m_NoSaveObject = Ui::AddObject(object, "free");
        place.clearButton = Ui::AddButton(object, "clear", Engine::ControlStyle::Dark, "x");
    });
    auto& screen = Ui::AddScreen("slots");
    // The screen sleeps until template, root and count are set. With m_SpawnSlotsOnAwake the slots
    // are made on waking, so switching it on earlier would find these fields empty.
    screen.SetActive(false);
    auto& slots = screen.Add<SaveSlotsManager>();
    slots.m_Panel = AddPanel(Ui::AddObject(screen, "page"));
    slots.m_Header = Ui::AddLabel(screen, "title", "");
    slots.m_SpawnSlotsOnAwake = true;
    slots.m_SaveSlotTemplate = slot;
    slots.m_SaveSlotCount = 1;
    slots.m_SlotsRoot = screen;
    screen.SetActive(true);
    int cleared = 0;
    SaveSlotsManager::OnClearSaveFilesEvent.Add(nullptr, [&] { ++cleared; });
    // Mode 7 must give the loading title, and -1 further down must hide the page.
    slots.SetMode(7);
    Frames(1);
    EXPECT_EQ(slots.m_Header->Text(), "Load a game");
    Press("clear");
    // Announced once for the button pressed above and once for this call with its single slot,
    // which makes 2.
    slots.ClearAllSlots();
    EXPECT_EQ(cleared, 2);
    slots.SetMode(-1);
    EXPECT_FALSE(slots.m_Panel->IsVisible());

    // The free sign and the clear button exclude each other: an empty slot has nothing to clear.
    // The null first argument below must not keep a slot from showing as taken.
    auto& first = *screen.GetInChildren<SaveSlotUI>();
    first.ShowNoSave();
    EXPECT_TRUE(first.m_NoSaveObject->IsActive() && !first.clearButton->Owner().IsActive());
    first.ShowSave(nullptr, "Monday", "10:00", "Store");
    EXPECT_TRUE(!first.m_NoSaveObject->IsActive() && first.clearButton->Owner().IsActive());
}

TEST_F(SmallScreensTest, DayLengthTogglesAllowASingleChoice) {
    using namespace Trekmont::UISystem;
    auto& row = Ui::Row(Ui::AddScreen("days"), "row");
    // Asleep until the toggles are in place, because the choice is expected right after waking,
    // before a frame has passed. "normal" starts switched on and gives 1, "long" gives 2.
    row.SetActive(false);
    auto& choice = row.Add<DayCycleToggle>();
    choice.shortToggle = Ui::AddToggle(row, "short");
    choice.normalToggle = Ui::AddToggle(row, "normal", true);
    choice.longToggle = Ui::AddToggle(row, "long");
    row.Add<GameDifficultyDisplayScreen>();
    row.SetActive(true);
    EXPECT_EQ(GameDifficultyDisplayScreen::selectedDayCycleID, 1);
    Frames(1);
    for (int i = 0; i < 2; ++i) {  // pressing it again doesn't clear the choice
        Press("long");
        EXPECT_TRUE(choice.longToggle->IsOn() && !choice.normalToggle->IsOn());
        EXPECT_EQ(GameDifficultyDisplayScreen::selectedDayCycleID, 2);
    }
}

TEST_F(SmallScreensTest, SelectionFrameFollowsTheSelectedButton) {
    using namespace Trekmont::UISystem;
    auto& row = Ui::Row(Ui::AddScreen("chapters"), "row");
    row.SetActive(false);
    for (const char* name : {"one", "two", "three"}) {
        Ui::AddButton(row, name, Engine::ControlStyle::Quiet, name).Owner().Add<SelectableUI>();
    }
    auto& group = row.Add<SelectableGroupUI>();
    group.m_SelectionFrame = Ui::AddObject(row, "frame");
    std::string chosen;
    // Added before the row wakes, so that the selection of the first button at the start is
    // written down as well.
    group.onSelected.Add(nullptr, [&](auto& one) { chosen += one.Owner().name + " "; });
    row.SetActive(true);
    Frames(2);
    EXPECT_EQ(chosen, "one ");
    Press("three");
    Press("three");
    // Stepping goes round at both ends: next after "three" is "one", and previous from "one" is
    // "three". The second press on "three" adds no word, as it was selected already.
    group.SelectNextSelectable();
    group.SelectPreviousSelectable();
    EXPECT_EQ(chosen, "one three one three ");
    // The frame is moved in the object tree, becoming a child of the selected button.
    EXPECT_EQ(group.m_SelectionFrame->Parent()->name, "three");
    // With an empty list, stepping must do no harm and there is no selection left.
    group.SetSelectables({});
    group.SelectNextSelectable();
    EXPECT_FALSE(group.ActiveSelectable());
}

TEST_F(SmallScreensTest, SmallInterfaceComponentsWork) {
    using namespace Trekmont;
    // Set before the components are added, so that they find it on starting. Persian must count
    // for disableIfArabic as well.
    Engine::Preferences::SetString("PLAYER_LOCALE", "fa");
    auto& hidden = Scenes::Add("only from the left");
    hidden.Add<ActiveDisable>().disableIfArabic = true;

    auto& keyName = Scenes::Add("key name");
    keyName.Add<UISystem::ActionKeyboardUI>();

    auto& growing = Scenes::Add("growing");
    growing.Add<CustomScaleAnimation>().loop = false;

    auto& row = Scenes::Add("row");
    // All three start closed, so an open child was opened by the component: the second within
    // about 2 seconds, the third within about 5.
    for (int i = 0; i < 3; ++i) row.AddChild("child").SetActive(false);
    row.Add<OpenChildrenSequentially>();

    auto& slider = Ui::AddSlider(Ui::AddScreen("screen"), "slider", 0, 100);
    slider.Owner().Add<UISystem::SliderRotationInput>();
    Frames(1);
    // The two scrolls get a frame of their own, as within one frame they could cancel out.
    Engine::Input::FeedScroll(-1);
    Frames(1);
    Engine::Input::FeedScroll(1);
    Frames(1);
    EXPECT_EQ(slider.Value(), 20);

    EXPECT_FALSE(hidden.IsActive());
    // The component is expected to have removed itself from its object by now.
    EXPECT_FALSE(keyName.Get<UISystem::ActionKeyboardUI>());
    Play(2);
    EXPECT_NEAR(growing.LocalScale().y, 0.5f, 0.05f);
    EXPECT_TRUE(row.Child(1).ActiveSelf());
    Play(3);
    EXPECT_EQ(growing.LocalScale(), Engine::Vec3(1)) << "and stays so";
    EXPECT_TRUE(row.Child(2).ActiveSelf());
}

TEST_F(SmallScreensTest, ButtonTextChangesColourUnderThePointer) {
    auto& button = Ui::AddButton(Ui::AddScreen("screen"), "button", Engine::ControlStyle::Dark, "Words").Owner();
    auto& words = *button.GetInChildren<Engine::Label>();
    const auto before = words.colour;
    // Asleep while the colour and the label are set, so that the component doesn't start without
    // them. The label's own colour was read before that, for the comparison at the end.
    button.SetActive(false);
    auto& changer = button.Add<Trekmont::UISystem::ButtonTextChangerOnHover>();
    changer.color = {1, 0, 0};
    changer.buttonText = words;
    button.SetActive(true);
    Frames(1);
    Engine::Input::FeedPointer(0, button.Get<Engine::Rect>()->ScreenPosition(), false);
    Frames(2);
    EXPECT_EQ(words.colour, changer.color);
    // A corner away from the button: leaving it must bring back the earlier colour, not some fixed
    // one.
    Engine::Input::FeedPointer(0, {2, 2}, false);
    Frames(2);
    EXPECT_EQ(words.colour, before);
}

}  // namespace
}  // namespace Velmora
