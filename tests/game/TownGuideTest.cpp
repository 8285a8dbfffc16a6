/*
 * Plays the town's guidance for the player: the map and its goal, the morning report, notices,
 * picture tutorials, the loading cover and the mirrored Arabic layout. A test presses named
 * controls or feeds pointer and key events, lets frames or time pass, and then reads what is shown
 * or stored. Map, tutorial and clock belong to the running game, so a step starts from whatever
 * the step before it left open, chosen or stopped. A derived fixture repeats the map, tutorial and
 * report on a wide screen in Arabic.
 */
#include "engine/app/Application.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/testing/ScriptedAdvertiser.h"
#include "engine/text/Localisation.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/DailyReport/DailyReportUI.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "legacy/Game/NavigationMap/MapGoal.h"
#include "legacy/Game/NavigationMap/NavigationMap.h"
#include "legacy/Game/NavigationMap/NavigationMapImage.h"
#include "legacy/Game/NavigationMap/NavigationSystemCanvasController.h"
#include "legacy/Game/NavigationMap/PlaceSign.h"
#include "legacy/Game/Tutorial/VisualTutorialUI.h"
#include "legacy/Game/Tutorial/VisualTutorialUI_Template.h"
#include "store/Utility/EventManager.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::KeyCode;
using Engine::Vec2;
using Engine::Vec3;
using Game::MoneyPurpose;
using Hollwick::NavigationMap;
using Hollwick::VisualTutorialType;
using Hollwick::VisualTutorialUI;
using Trekmont::Player;
using Trekmont::WorldManagement::WorldManager;

/// The map, the morning's report and the town's explanations.
class TownGuideTest : public TownPlayTest {
protected:
    // The scripted advertiser is installed after the base set-up, so that it is the one in use
    // when a test begins.
    void SetUp() override {
        TownPlayTest::SetUp();
        Engine::Advertising::Use(std::make_unique<Engine::ScriptedAdvertiser>());
    }
    static NavigationMap& Map() { return *NavigationMap::Instance; }
    // A click is three pointer states with a frame after each: over the place, pressed, released.
    // Without the frames between them the interface would have no chance to see the press before
    // the release.
    void Click(Vec2 pixel, int button = 0) {
        Engine::Input::FeedPointer(0, pixel, false);
        Frames(1);
        Engine::Input::FeedPointer(0, pixel, true, button);
        Frames(1);
        Engine::Input::FeedPointer(0, pixel, false, button);
        Frames(1);
    }
    // Reads the number the player sees. std::stoi stops at the first character that doesn't belong
    // to the number, so a unit behind it is ignored; a text without a leading number throws.
    static int Metres() {
        const auto& guide = *Engine::Scenes::FindFirst<Hollwick::NavigationSystemCanvasController>();
        return std::stoi(guide.indicatorPanel->distance->Text());
    }
    // Skips the evening by setting the clock to 23, then waits for both screens in their order. A
    // failed ASSERT leaves only this helper, not the test that called it.
    void SleepThroughTheNight() {
        WorldManager::Instance->SetHour(23);
        ASSERT_TRUE(PlayUntil([this] { return IsShown("bedtime"); }, 60));
        ASSERT_TRUE(PlayUntil([this] { return IsShown("good morning"); }, 60));
    }
};

TEST_F(TownGuideTest, HudIsMirroredInArabic) {
    const auto isLeft = [](const char* part, const char* canvas = "hud") {
        const auto& object = *Engine::Scenes::FindObject(canvas)->FindDeep(part);
        const auto place = object.Get<Engine::Rect>()->ScreenPosition();
        return place.x < Engine::Application::ScreenPixels().x / 2;
    };
    // English comes second, so the way back from the mirrored layout is tested too, and English is
    // selected at the end.
    for (const char* language : {"ar", "en"}) {
        Engine::Localisation::Select(language);
        Frames(2);
        const bool isArabic = language == std::string_view("ar");
        // The pause and map buttons sit on the right in English and the other three parts on the
        // left, hence EQ here and NE below.
        EXPECT_EQ(isLeft("pause"), isArabic);
        EXPECT_EQ(isLeft("map", "navigation"), isArabic);
        for (const char* part : {"money", "messages", "house dirt"}) EXPECT_NE(isLeft(part), isArabic) << part;
    }
}

TEST_F(TownGuideTest, NewPlayerIsNotifiedOfTheWelcomeLetter) {
    EXPECT_TRUE(PlayUntil([this] { return IsShown("notice"); }, 4));
    TakePicture("town-welcome");
}

TEST_F(TownGuideTest, MapLeadsToThePlaceThePlayerClicks) {
    Press("map");
    Play(0.5f);
    ASSERT_TRUE(Map().IsOpen());
    Click(Map().userLocationIndicator->Get<Engine::Rect>()->ScreenPosition());
    ASSERT_TRUE(Map().CurrentGoal());
    // The start is kept for later: the way to the next goal is measured from it. Only x and z are
    // compared, so a difference in height doesn't count.
    const auto here = Player::LocalPlayer()->Owner().Position(), goal = Map().CurrentGoal()->place;
    EXPECT_LT(glm::distance(Vec2(here.x, here.z), Vec2(goal.x, goal.z)), 3.6f) << "the place next to him, at most";
    Click(Map().imageNavigationMap->Owner().Get<Engine::Rect>()->ScreenPosition(), 1);
    EXPECT_FALSE(Map().CurrentGoal());

    // The right click has just removed the goal. Choosing a place by its button sets another,
    // which the sign and the distance below need.
    Press("place");
    Play(1.2f);
    TakePicture("town-map");
    Tap(KeyCode::M);
    Play(0.3f);
    EXPECT_FALSE(Map().IsOpen());
    EXPECT_TRUE(IsShown("goal sign"));
    const int before = Metres();
    const Vec3 way = Map().CurrentGoal()->place - here;
    // Halves the way along x only. With a way of 40 by 30 the distance falls from 50 to about 36,
    // enough to show in whole metres.
    Player::LocalPlayer()->characterMotor->Teleport(here + Vec3(way.x / 2, 0.1f, 0));
    LookAlong(way, 0);
    Play(0.4f);
    EXPECT_LT(Metres(), before);
    TakePicture("town-goal");

    auto& kept = *Engine::Scenes::FindFirst<Hollwick::MapGoal>();
    // Members are saved while the goal exists, the goal is removed through the interface, and the
    // same object then reads them back. The name is copied first, as it has to outlive the removed
    // goal.
    const auto saved = kept.SaveMembers();
    const auto name = Map().CurrentGoal()->name;
    Tap(KeyCode::M);
    Play(0.3f);
    Press("remove goal");
    Tap(KeyCode::Escape);
    Play(0.3f);
    EXPECT_FALSE(IsShown("goal sign"));
    EXPECT_TRUE(IsShown("map"));

    kept.LoadMembers(saved);
    kept.Resume(Trekmont::LoadStep::People);
    ASSERT_TRUE(Map().CurrentGoal()) << "in the saved game";
    EXPECT_EQ(Map().CurrentGoal()->name, name);

    const int offered = Hollwick::HouseOwnerSpawnManager::Instance->activeHouseSellerHouseIndex.front();
    const auto* plot = Hollwick::HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(offered);
    // LeadTo gets only a position; the name has to come from the house that stands there. For
    // house 43 it reads "House 43".
    Map().LeadTo(plot->Owner().Position());
    EXPECT_EQ(Map().CurrentGoal()->name.Read(), "House " + std::to_string(offered)) << "somebody else's";
}

TEST_F(TownGuideTest, MapGoalIsNotReachedThroughAWall) {
    const auto& home = GoHome();
    const auto& plots = Hollwick::HouseOwnerSpawnManager::Instance->houseOwnerSpawnPoints;
    // Plots count as neighbours at 5 units, give or take 0.5: 4.6 fits, 6 doesn't. The result is
    // dereferenced at once, so such a plot has to exist.
    const auto isNextDoor = [&home](const auto& plot) {
        return std::abs(glm::distance(plot->Owner().Position(), home.Position()) - 5) < 0.5f;
    };
    const auto& next = (*std::ranges::find_if(plots, isNextDoor))->Owner();
    const float side = home.PointToLocal(next.Position()).x > 0 ? 1.0f : -1.0f;
    const auto standAt = [this](Vec3 place) {
        Player::LocalPlayer()->characterMotor->Teleport(place);
        Play(0.3f);
    };
    Map().LeadTo(next.Position());
    // He stands in his own house close to the wall on the neighbour's side. By distance alone the
    // goal might count as reached; it counts only once he stands before that house.
    standAt(home.PointToWorld({side * 2.05f, 0.4f, -0.5f}));
    EXPECT_TRUE(Map().CurrentGoal());
    standAt(next.PointToWorld({0.5f, 0.1f, 2}));
    EXPECT_FALSE(Map().CurrentGoal());

    Map().LeadTo(home.Position());
    standAt(home.PointToWorld({0.5f, 0.4f, -2}));
    EXPECT_FALSE(Map().CurrentGoal()) << "he is at home";
}

/// The screens are mirrored, but the town isn't.
class ArabicTownGuideTest : public TownGuideTest {
protected:
    // The size is set in the constructor because that runs before SetUp, where the screen is
    // needed.
    ArabicTownGuideTest() {
        width = 2400;
        height = 1080;
    }
    void SetUp() override {
        TownGuideTest::SetUp();
        Engine::Localisation::Select("ar");
        Frames(2);
    }
};

TEST_F(ArabicTownGuideTest, MapKeepsEastOnTheRight) {
    Player::LocalPlayer()->characterMotor->Teleport({30, 0.1f, -40});
    Play(0.3f);
    Press("map");
    Play(0.5f);
    Click(Map().userLocationIndicator->Get<Engine::Rect>()->ScreenPosition());
    ASSERT_TRUE(Map().CurrentGoal());
    // A click whose x was mirrored would lead to about -30, far outside the 3.6 allowed around 30.
    EXPECT_NEAR(Map().CurrentGoal()->place.x, 30, 3.6f);
    Play(1.2f);
    TakePicture("town-map-ar");
    Tap(KeyCode::Escape);
    Play(0.3f);
    TakePicture("town-goal-ar");
    // An empty record makes the topics unseen again, so that Cleaning can open here.
    Profile().tutorialData = {};
    Profile().tutorialData.Seen(VisualTutorialType::Letting) = true;  // it would open by itself
    VisualTutorialUI::Instance->OpenUI(VisualTutorialType::Cleaning);
    Play(4);
    TakePicture("picture-tutorial-ar");
    Press("got it");
    SleepThroughTheNight();
    Play(2);
    TakePicture("morning-report-ar");
}

TEST_F(TownGuideTest, MorningReportShowsYesterdaysIncomeAndExpenses) {
    // A fresh page in the book comes first, so the report shows the amounts entered here and not
    // earlier ones.
    Profile().book.StartNextDay();
    Profile().UpdatePocketMoneyCount(3600, true);
    Profile().UpdatePocketMoneyCount(-1240, true);
    Profile().Change(-1000, MoneyPurpose::Credit);
    const double before = Money();
    constexpr int Home = 60;
    // Runs while the report covers the screen next morning, so the letter's notice has to wait
    // until the report is closed.
    WorldManager::ShopOpens.Add(nullptr, [] { EventManager::OnEndHouseRent(Home); });
    SleepThroughTheNight();
    Play(2);
    TakePicture("morning-report");
    EXPECT_FALSE(IsShown("bedtime"));
    const auto& report = *Engine::Scenes::FindFirst<Hollwick::DailyReportUI>();
    EXPECT_EQ(report.incomeValueText->Text(), "+$3,600");
    EXPECT_EQ(report.creditValueText->Text(), "-$1,000");
    const double tax = before - Money();
    EXPECT_GT(tax, 0) << "the evening's tax was paid";
    // The entries make 3,600 - 1,240 - 1,000 = 1,360, and the tax taken overnight comes off that:
    // with a tax of 60 the total is "+$1,300".
    EXPECT_EQ(report.totalCalculate->Text(), "+$" + Engine::FormatNumber(1360 - tax, "#,##0"));
    // This message must be held back, not dropped: ten seconds pass under the report, and it still
    // has to appear afterwards.
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage("Rent came in", false);
    Play(0.5f);
    EXPECT_FALSE(IsShown("toast")) << "it would lie over the report";
    Play(10);
    Press("good morning");
    Play(0.2f);
    EXPECT_TRUE(IsShown("notice")) << "a letter's, which he couldn't read yet";
    EXPECT_TRUE(IsShown("toast"));
    EXPECT_TRUE(IsShown("pause"));
    EXPECT_EQ(Profile().book.Today(MoneyPurpose::Credit), 0) << "a new day";
}

TEST_F(TownGuideTest, MessageDisappearsWhenTheMapOpens) {
    Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage("Rent came in", false);
    Play(0.5f);
    // Makes sure the toast was there at all, or its absence after the map opens would prove
    // nothing.
    EXPECT_TRUE(IsShown("toast"));
    Press("map");
    Frames(3);
    EXPECT_FALSE(IsShown("toast"));
}

TEST_F(TownGuideTest, PictureTutorialOpensOnceForEachTopic) {
    auto& tutorial = *VisualTutorialUI::Instance;
    Profile().tutorialData = {};
    Profile().tutorialData.Seen(VisualTutorialType::Letting) = true;  // it would open by itself
    Press("map");
    Frames(3);
    // Two requests for the same topic while the map is open must lead to one showing later; the
    // sheet after it is already the next topic.
    tutorial.OpenUI(VisualTutorialType::Furnishing);
    tutorial.OpenUI(VisualTutorialType::Furnishing);
    Play(0.5f);
    EXPECT_FALSE(tutorial.IsOpen()) << "the map is being read";
    Tap(KeyCode::Escape);
    Play(4);
    ASSERT_TRUE(tutorial.IsOpen());
    EXPECT_EQ(Engine::Time::Scale(), 0);
    TakePicture("picture-tutorial");
    Press("got it");
    Frames(3);
    ASSERT_TRUE(tutorial.IsOpen()) << "carrying comes after furnishing";
    // This Escape comes too early and must not count, as the loop expects exactly one stage after
    // its own first Escape.
    Tap(KeyCode::Escape);
    Play(1.1f);  // nothing can be skipped until the sheet is visible
    // Three Escapes bring in the stages one by one, and the sheet stays open. Only the next one
    // closes it.
    for (const int begun : {1, 2, 3}) {
        Tap(KeyCode::Escape);
        Frames(2);
        const auto& stages = tutorial.sheet->stages;
        EXPECT_EQ(std::ranges::count_if(stages, [](const auto& stage) { return stage->alpha > 0; }), begun);
    }
    EXPECT_TRUE(tutorial.IsOpen());
    Tap(KeyCode::Escape);
    Frames(2);
    EXPECT_FALSE(tutorial.IsOpen());
    EXPECT_TRUE(Profile().tutorialData.yukiiVisualTutorialCompleted);
    tutorial.OpenUI(VisualTutorialType::Carrying);
    Play(0.3f);
    EXPECT_FALSE(tutorial.IsOpen());
}

TEST_F(TownGuideTest, LoadingScreenClearsAlthoughAPageStopsTheClock) {
    auto& cover = *Trekmont::UISystem::FadeScreenUI::Instance();
    cover.Fade(true, 0, 15, 0);
    Play(0.5f);
    cover.Fade(false, 0, 1, 0);
    Press("map");
    Frames(3);
    // The map stops the clock just after the cover begins to clear. It is still more than half
    // opaque here, so the rest of the fade must run although the time scale is 0.
    EXPECT_GT(cover.m_CanvasGroup->alpha, 0.5f);
    Play(1);
    EXPECT_EQ(Engine::Time::Scale(), 0);
    EXPECT_EQ(cover.m_CanvasGroup->alpha, 0);
}

TEST_F(TownGuideTest, PlayerIsToldOnlyOnceThatNobodySellsHousesAtNight) {
    auto& motor = *Player::LocalPlayer()->characterMotor;
    const Vec3 elsewhere = Player::LocalPlayer()->Owner().Position();
    const Vec3 houses = Engine::Scenes::FindObject("houses for sale")->Position() - Vec3(0, 1.4f, 0);
    // Waits for an old toast to go first, or it would be taken for a new one. Then he leaves and
    // returns, so that he arrives anew.
    const auto hearsOfIt = [&] {
        EXPECT_TRUE(PlayUntil([this] { return !IsShown("toast"); }, 20));
        motor.Teleport(elsewhere);
        Play(0.3f);
        motor.Teleport(houses);
        Play(0.3f);
        return IsShown("toast");
    };
    EXPECT_FALSE(hearsOfIt()) << "by day he sees the owners";
    WorldManager::Instance->SetHour(21);
    EXPECT_TRUE(PlayUntil([] { return !Hollwick::ShopHours::AreOpen(); }, 3));
    Frames(3);
    EXPECT_TRUE(hearsOfIt());
    TakePicture("town-houses-at-night");
    EXPECT_FALSE(hearsOfIt());
}

TEST_F(TownGuideTest, NewPlayerGetsTheLettingTutorialAtTheHouses) {
    auto& tutorial = *VisualTutorialUI::Instance;
    auto& motor = *Player::LocalPlayer()->characterMotor;
    Profile().tutorialData = {};
    // The first lessons count as done while no picture topic has been seen, which is the state in
    // which the sheet may open by itself.
    Profile().tutorialData.tutorialCompleted = true;
    motor.Teleport(Player::LocalPlayer()->Owner().Position() + Vec3(20, 0, 0));
    Play(2);
    EXPECT_FALSE(tutorial.IsOpen()) << "before other shops he looks around";
    motor.Teleport(Engine::Scenes::FindObject("houses for sale")->Position() - Vec3(0, 1.4f, 0));
    ASSERT_TRUE(PlayUntil([&] { return tutorial.IsOpen(); }, 3));
    // Pressed before the stages have appeared, the button only brings them all in; it takes a
    // second press to close the sheet.
    Press("Go on");
    Frames(2);
    ASSERT_TRUE(tutorial.IsOpen()) << "there was nothing to read yet";
    EXPECT_EQ(tutorial.sheet->stages.back()->alpha, 1);
    Press("got it");
    EXPECT_TRUE(Profile().tutorialData.Seen(VisualTutorialType::Letting));
    Play(3);
    EXPECT_FALSE(tutorial.IsOpen()) << "the rest comes when it is needed";
}

}  // namespace
}  // namespace Velmora
