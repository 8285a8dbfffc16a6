#include "engine/audio/AudioSource.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/UISystem/ButtonTextChangerOnHover.h"
#include "framework/UISystem/DayCycleToggle.h"
#include "framework/UISystem/GameDifficultyDisplayScreen.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/SaveSlotUI.h"
#include "framework/UISystem/SaveSlotsManager.h"
#include "framework/UISystem/SliderRotationInput.h"
#include "framework/_Core/IPauseHandler.h"
#include "framework/_Core/Player.h"
#include "store/UI/MainMenu/SoundAdjuster.h"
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
    static PanelUI& AddPanel(SceneObject& object) {
        object.Add<Engine::CanvasGroup>().alpha = 0;
        return object.Add<PanelUI>();
    }
};

TEST_F(SmallScreensTest, TheMenuPlaysAsLoudAsItWasLeft) {
    const auto music = [] { return Scenes::FindFirst<UI::SoundAdjuster>()->soundSource; };
    Load("MainMenu");
    Play(7);
    EXPECT_FALSE(music()->IsPlaying());
    Press("music volume");
    Play(2);
    EXPECT_TRUE(music()->IsPlaying());
    EXPECT_NEAR(music()->volume, 0.5f, 0.05f) << "pressed in the middle";
    Load("MainMenu");
    Frames(2);
    EXPECT_NEAR(music()->volume, 0.5f, 0.05f);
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
    FinishSaving();
    Play(1.5f);
    EXPECT_TRUE(shown());
    Play(1);
    EXPECT_FALSE(shown());
}

TEST_F(SmallScreensTest, ClearingTheSlotsKeepsTheOneSavedGame) {
    using Trekmont::UISystem::SaveSlotsManager;
    using Trekmont::UISystem::SaveSlotUI;
    static const Engine::Template slot("save slot", [](SceneObject& object) {
        object.Add<Engine::Rect>();
        auto& place = object.Add<SaveSlotUI>();
        place.m_Screenshot = Ui::AddIcon(object, "picture", "save");
        place.m_SaveName = place.m_SaveTime = place.m_MapName = Ui::AddLabel(object, "name", "");
        place.m_NoSaveObject = Ui::AddObject(object, "free");
        place.clearButton = Ui::AddButton(object, "clear", Engine::ControlStyle::Dark, "x");
    });
    auto& screen = Ui::AddScreen("slots");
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
    slots.SetMode(7);
    Frames(1);
    EXPECT_EQ(slots.m_Header->Text(), "Load a game");
    Press("clear");
    slots.ClearAllSlots();
    EXPECT_EQ(cleared, 2);
    slots.SetMode(-1);
    EXPECT_FALSE(slots.m_Panel->IsVisible());

    auto& first = *screen.GetInChildren<SaveSlotUI>();
    first.ShowNoSave();
    EXPECT_TRUE(first.m_NoSaveObject->IsActive() && !first.clearButton->Owner().IsActive());
    first.ShowSave(nullptr, "Monday", "10:00", "Store");
    EXPECT_TRUE(!first.m_NoSaveObject->IsActive() && first.clearButton->Owner().IsActive());
}

TEST_F(SmallScreensTest, OneOfThreeTogglesIsOn) {
    using namespace Trekmont::UISystem;
    auto& row = Ui::Row(Ui::AddScreen("days"), "row");
    row.SetActive(false);
    auto& choice = row.Add<DayCycleToggle>();
    choice.shortToggle = Ui::AddToggle(row, "short");
    choice.normalToggle = Ui::AddToggle(row, "normal", true);
    choice.longToggle = Ui::AddToggle(row, "long");
    row.Add<GameDifficultyDisplayScreen>();
    row.SetActive(true);
    EXPECT_EQ(GameDifficultyDisplayScreen::selectedDayCycleID, 1);
    Frames(1);
    for (int i = 0; i < 2; ++i) {  // a second press doesn't leave it without a choice
        Press("long");
        EXPECT_TRUE(choice.longToggle->IsOn() && !choice.normalToggle->IsOn());
        EXPECT_EQ(GameDifficultyDisplayScreen::selectedDayCycleID, 2);
    }
}

TEST_F(SmallScreensTest, TheWheelMovesASlider) {
    auto& slider = Ui::AddSlider(Ui::AddScreen("screen"), "slider", 0, 100);
    slider.Owner().Add<Trekmont::UISystem::SliderRotationInput>();
    Frames(1);
    Engine::Input::FeedScroll(-1);
    Frames(1);
    Engine::Input::FeedScroll(1);
    Frames(1);
    EXPECT_EQ(slider.Value(), 20);
}

TEST_F(SmallScreensTest, AButtonsWordsChangeColourUnderThePointer) {
    auto& button = Ui::AddButton(Ui::AddScreen("screen"), "button", Engine::ControlStyle::Dark, "Words").Owner();
    auto& words = *button.GetInChildren<Engine::Label>();
    const auto before = words.colour;
    button.SetActive(false);
    auto& changer = button.Add<Trekmont::UISystem::ButtonTextChangerOnHover>();
    changer.color = {1, 0, 0};
    changer.buttonText = words;
    button.SetActive(true);
    Frames(1);
    Engine::Input::FeedPointer(0, button.Get<Engine::Rect>()->ScreenPosition(), false);
    Frames(2);
    EXPECT_EQ(words.colour, changer.color);
    Engine::Input::FeedPointer(0, {2, 2}, false);
    Frames(2);
    EXPECT_EQ(words.colour, before);
}

}  // namespace
}  // namespace Velmora
