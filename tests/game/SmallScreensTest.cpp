#include "engine/audio/AudioSource.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/storage/Preferences.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/SaveSystem/SaveLoadManager.h"
#include "framework/SceneHelpers/ActiveDisable.h"
#include "framework/SceneHelpers/CustomScaleAnimation.h"
#include "framework/SceneHelpers/OpenChildrenSequentially.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Core/IPauseHandler.h"
#include "framework/_Core/Player.h"
#include "store/UI/MainMenu/SoundAdjuster.h"
#include "store/UI/Notifications/InfoBoxUI.h"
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

TEST_F(SmallScreensTest, NoticesMakeWayForTheComputerAndEndWithTheDay) {
    auto& object = Ui::AddScreen("notices");
    auto& panel = AddPanel(object);
    panel.m_ShowOnStart = true;
    auto& notices = object.Add<UI::NotificationUI>();
    for (int i = 0; i < 2; ++i) {
        auto& place = Ui::AddObject(object, "notice");
        auto& notice = place.Add<UI::NotificationTemplateUI>();
        notice.meesageText = Ui::AddLabel(place, "text", "");
        notice.messageIcon = Ui::AddIcon(place, "icon", "info");
        place.SetActive(false);
        notices.leftTopNotificationTemplates.emplace_back(notice);
    }
    Frames(1);
    for (const char* text : {"one", "two", "three"}) notices.AddNewNotification(text, "truck");
    EXPECT_EQ(notices.leftTopNotificationTemplates[0]->meesageText->Text(), "three") << "instead of the oldest";
    EventManager::computerScreenEnter();
    EXPECT_FALSE(panel.IsVisible());
    EventManager::computerScreenExit();
    EXPECT_TRUE(panel.IsVisible());
    Trekmont::WorldManagement::WorldEvents::OnDayEnd();
    EXPECT_FALSE(notices.leftTopNotificationTemplates[0]->Owner().ActiveSelf());
}

TEST_F(SmallScreensTest, NothingPausesTheGameUntilTheInformationIsRead) {
    using Trekmont::UISystem::InfoBoxUI;
    Load("Store");
    PassWelcome();
    static const Engine::Template box("information", [](SceneObject& screen) {
        screen.Add<Engine::Canvas>().order = 50;
        auto& card = Ui::AddObject(screen, "card");
        auto& info = screen.Add<InfoBoxUI>();
        info.infoBoxTemplate = {card, Ui::AddLabel(card, "text", ""),
                                Ui::AddButton(card, "understood", Engine::ControlStyle::Primary, "OK")};
        card.SetActive(false);
    });
    auto& info = *box.Make().Get<InfoBoxUI>();
    auto* player = Trekmont::Player::LocalPlayer();
    info.InitBehaviour(player);
    info.OnAttachment();
    info.OpenInfoBoxUI("The rent is due.");
    Frames(1);
    EXPECT_EQ(info.infoBoxTemplate.infoText->Text(), "The rent is due.");
    Press("pause");
    EXPECT_FALSE(player->GetModule<Trekmont::IPauseHandler>()->PauseActive());
    Press("understood");
    EXPECT_FALSE(IsShown("understood"));
    Press("pause");
    EXPECT_TRUE(player->GetModule<Trekmont::IPauseHandler>()->PauseActive());
}

TEST_F(SmallScreensTest, SmallHelpersDoTheirOneThing) {
    using namespace Trekmont;
    Engine::Preferences::SetString("PLAYER_LOCALE", "fa");
    auto& hidden = Scenes::Add("only from the left");
    hidden.Add<ActiveDisable>().disableIfArabic = true;

    auto& growing = Scenes::Add("growing");
    growing.Add<CustomScaleAnimation>().loop = false;

    auto& row = Scenes::Add("row");
    for (int i = 0; i < 3; ++i) row.AddChild("child").SetActive(false);
    row.Add<OpenChildrenSequentially>();

    Frames(1);
    EXPECT_FALSE(hidden.IsActive());
    Play(2);
    EXPECT_NEAR(growing.LocalScale().y, 0.5f, 0.05f);
    EXPECT_TRUE(row.Child(1).ActiveSelf());
    Play(3);
    EXPECT_EQ(growing.LocalScale(), Engine::Vec3(1)) << "and stays so";
    EXPECT_TRUE(row.Child(2).ActiveSelf());
}

}  // namespace
}  // namespace Velmora
