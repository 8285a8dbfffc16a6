/*
 * Plays in the town around the shop and checks that its daily round, its people and its doors
 * behave as the player expects. Time is moved by setting the clock of the WorldManager and letting
 * the game run, so that lights, traffic and bedtime react by themselves. Tests on people put the
 * player or a walker at an exact spot and then look at the prompt, the target in view or the
 * places walked through. Long runs sample the walkers at intervals and compare each sample with
 * the one before, which they keep by walker.
 */
#include <algorithm>
#include <cstdlib>
#include <map>

#include "content/town/TownPlan.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Renderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Template.h"
#include "engine/services/Analytics.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Label.h"
#include "framework/Input/Focus.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/World/WorldManager.h"
#include "legacy/Game/Casino/CasinoOpenLeaveDoor.h"
#include "legacy/Game/City/DayNightCycle.h"
#include "legacy/Game/City/DayNightLight.h"
#include "legacy/Game/City/GeneralTrigger.h"
#include "legacy/Game/City/MoneyBag.h"
#include "legacy/Game/City/MoneyBagMoneys.h"
#include "legacy/Game/City/OutdoorSounds.h"
#include "legacy/Game/City/ShinesInTheDark.h"
#include "legacy/Game/City/StreetIdentifier.h"
#include "legacy/Game/City/VirtualCameraController.h"
#include "legacy/Game/CityAI/CityAiManager.h"
#include "legacy/Game/FurnitureStore/FurnitureStore_SellPoint.h"
#include "legacy/Game/Home/Bed.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/SaleSign.h"
#include "legacy/Game/Interactables/Door.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "legacy/Game/People/CityAI_PeopleTalk.h"
#include "legacy/Game/People/Lawyer.h"
#include "legacy/Game/Signs/ComingSoonInteract.h"
#include "legacy/Game/Tv/TV_Controller.h"
#include "store/Game/Input/InputManager.h"
#include "store/Utility/EventManager.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Hollwick::CityAiManager;
using Hollwick::DayNightCycle;
using Trekmont::Player;
using Trekmont::WorldManagement::WorldManager;

class StreetTest : public TownPlayTest {
protected:
    static void GoTo(Vec3 place) { Player::LocalPlayer()->characterMotor->Teleport(place); }
    // Counts how often the event has been sent so far. Where earlier ones are possible, take the
    // count before and after and compare.
    static auto Sent(const char* event) { return std::ranges::count(Engine::Analytics::Sent(), event); }
    /// How many of the town's cars and pedestrians are active.
    static std::pair<int, int> Out() {
        // Places in the list may be empty, and those count as not active. The cars come first in
        // the result and the pedestrians second, so a full town is (20, 100).
        const auto count = [](const auto& all) {
            return std::ranges::count_if(all, [](const auto* one) { return one && one->IsActive(); });
        };
        return {count(Drivers()), count(PassersBy())};
    }
};

TEST_F(StreetTest, LightsComeOnInTheEveningAndPeopleLeaveAtNight) {
    const auto shining = [] {
        return std::ranges::count_if(Scenes::FindAll<Hollwick::ShinesInTheDark>(), [](const auto* light) {
            return light->Owner().template Get<Engine::MeshRenderer>()->Enabled();
        });
    };
    const auto& lamp = *Scenes::FindFirst<Hollwick::DayNightLight>()->lights.front();
    // Taken before the clock is touched, as the measure for the dark hours and for the return of
    // daylight at the end.
    const auto noon = Engine::Lighting::Current().skyUp;
    EXPECT_EQ(shining(), 0);
    EXPECT_EQ(Out(), std::pair(20, 100));

    auto& clock = *WorldManager::Instance;
    // After midnight is tried first, because a test for evening hours alone would miss a night
    // that ends at twelve.
    clock.SetHour(1);
    Play(0.2f);
    EXPECT_EQ(DayNightCycle::CurrentDarkness(), Hollwick::Darkness::Night);
    EXPECT_LT(Engine::Lighting::Current().skyUp.x, noon.x / 3);

    // At seven the small lights already shine, but the street lamps are still off and everybody is
    // still out. These start at different hours, so they are checked separately.
    clock.SetHour(19);
    Play(0.2f);
    EXPECT_GT(shining(), 100);
    EXPECT_FALSE(lamp.Owner().IsActive());
    EXPECT_EQ(Out(), std::pair(20, 100));

    clock.SetHour(21);
    Play(0.5f);
    // Half a second after nine some have already gone, those he can't see, while those in his view
    // are still walking. So the number must lie between the two extremes.
    EXPECT_LT(Out().second, 60) << "nobody sees the others leave";
    EXPECT_GT(Out().second, 0) << "whom he sees walks on";
    EXPECT_EQ(DayNightCycle::CurrentDarkness(), Hollwick::Darkness::Night);
    EXPECT_LT(Engine::Lighting::Current().skyUp.x, noon.x / 3);
    EXPECT_TRUE(lamp.Owner().IsActive());
    EXPECT_TRUE(PlayUntil([] { return Out() == std::pair(0, 0); }, 60));

    // The hour is 21 here, so it can only fall below 12 once the night is over. The two seconds
    // after it let lights and traffic change back before they are checked.
    ASSERT_TRUE(PlayUntil([&] { return clock.GetOclock() < 12; }, 200, 0.1f));
    Play(2);
    EXPECT_EQ(shining(), 0);
    EXPECT_FALSE(lamp.Owner().IsActive());
    EXPECT_EQ(Out(), std::pair(20, 100));
    EXPECT_NEAR(Engine::Lighting::Current().skyUp.x, noon.x, 0.02f);
}

TEST_F(StreetTest, PlayerGoesToBedAndWakesUpNextMorning) {
    GoHome();
    const auto& bed = *Scenes::FindFirst<Hollwick::Bed>();
    const auto lookAtBed = [&] {
        LookAt(bed.Owner().PointToWorld({0, 0.5f, 0}), bed.Owner().PointToWorld({-1.1f, 0.1f, 1.2f}));
    };
    lookAtBed();
    EXPECT_FALSE(IsShown("interact")) << "by day he can't sleep";
    TakePicture("bed-by-day");
    auto& clock = *WorldManager::Instance;
    clock.SetHour(20);
    Play(0.2f);
    EXPECT_FALSE(Hollwick::ShopHours::AreOpen());
    // Read before he goes to bed, to make sure that exactly one day passes and not two.
    const int today = clock.TotalDays();
    // He stands at the same spot as before and only looks elsewhere, 0.75 m up instead of 0.5. A
    // missing prompt is therefore due to the direction, not to the distance.
    LookAt(bed.Owner().PointToWorld({0.9f, 0.75f, 0.3f}), bed.Owner().PointToWorld({-1.1f, 0.1f, 1.2f}));
    TakePicture("bed-and-wall");
    EXPECT_FALSE(IsShown("interact")) << "he looks over the mattress, at the wall";
    lookAtBed();
    TakePicture("bed");
    Press("interact");
    Play(0.8f);
    TakePicture("in-bed");
    EXPECT_TRUE(Trekmont::Focus::Current->Hidden().hud) << "nothing lies over his view";
    EXPECT_TRUE(PlayUntil([&] { return clock.TotalDays() == today + 1; }, 5));
    // The night's save must be written completely before anybody asks whether there is one.
    FinishSaving();
    EXPECT_TRUE(Trekmont::SaveLoadManager::HasSave());
    Play(1);
    EXPECT_TRUE(Hollwick::ShopHours::AreOpen());
    EXPECT_FALSE(Hollwick::VirtualCameraController::Instance->vCam1->Owner().IsActive())
        << "he sees with his own eyes again";
}

TEST_F(StreetTest, PlayerGetsAFullNextDayAfterGoingToBedLate) {
    GoHome();
    auto& clock = *WorldManager::Instance;
    const float latest = Hollwick::ShopHours::Instance->lateSeconds;
    // Goes to bed halfway through the late period, then 0.1 s before its end.
    for (const float late : {latest / 2, latest - 0.1f}) {  // the second time, he would be sent to bed at that moment
        const int today = clock.TotalDays();
        clock.SetHour(23);
        Play(late, 0.1f);
        Scenes::FindFirst<Hollwick::Bed>()->OnInteract(*Trekmont::Player::LocalPlayer());
        ASSERT_TRUE(PlayUntil([&] { return clock.TotalDays() > today; }, 5));
        ASSERT_TRUE(PlayUntil([this] { return IsShown("good morning"); }, 5));
        Press("good morning");
        // Waits as long as a whole late period. If the time from the evening before went on
        // counting, only 0.1 s of it would be left in the second round, and the day would change
        // once more.
        Play(latest, 0.1f);
        EXPECT_EQ(clock.TotalDays(), today + 1);
        EXPECT_TRUE(Hollwick::ShopHours::AreOpen());
    }
}

TEST_F(StreetTest, BedtimeFadeWaitsUntilThePauseMenuIsClosed) {
    auto& clock = *WorldManager::Instance;
    clock.SetHour(20);
    const int today = clock.TotalDays();
    Hollwick::ShopHours::Instance->GoToBed();
    // The menu has to open before the fade has begun. A second later the view must still be clear,
    // and the day may only change after the game is resumed.
    Tap(Engine::KeyCode::Escape);  // at once
    Play(1);
    EXPECT_FALSE(Trekmont::UISystem::FadeScreenUI::CoversView());
    Press("resume");
    EXPECT_TRUE(PlayUntil([&] { return clock.TotalDays() == today + 1; }, 5));
}

TEST_F(StreetTest, PlayerIsToldWhenHeFellAsleepOutOfBed) {
    GoHome();
    // Reads the text from the word list instead of repeating it, so the check holds in any
    // language. It looks for it within the messages, as they may contain more than this.
    const auto isTold = [] {
        const auto text = Engine::Wording("General", "Fell asleep").Read();
        const auto toasts = Scenes::FindObject("messages")->GetAllInChildren<Engine::Label>();
        return std::ranges::any_of(toasts, [&](auto* toast) { return toast->Text().find(text) != std::string::npos; });
    };
    // The night in bed comes first. The other way round, the message from the first night could
    // still be on the screen and be taken for one from the second.
    for (const bool isInBed : {true, false}) {
        WorldManager::Instance->SetHour(23);
        Play(1);
        if (isInBed) Scenes::FindFirst<Hollwick::Bed>()->OnInteract(*Trekmont::Player::LocalPlayer());
        // Out of bed, nothing but the clock ends the night, so this wait has to cover the whole
        // late period.
        ASSERT_TRUE(PlayUntil([this] { return IsShown("good morning"); }, 60));
        Press("good morning");
        Play(0.5f);
        EXPECT_EQ(isTold(), !isInBed);
    }
}

TEST_F(StreetTest, PasserByWalkingPastADoorShowsNoPrompt) {
    Scenes::FindObject("traffic")->SetActive(false);
    auto& passerBy = Scenes::FindFirst<Hollwick::CityAI_PeopleTalk>()->Owner();
    const auto& doorway = Scenes::FindFirst<Hollwick::CasinoOpenLeaveDoor>()->Owner();
    LookAt(doorway.PointToWorld({0, 0.1f, 0}), doorway.PointToWorld({0, -0.9f, 3.5f}));  // one step too far away
    ASSERT_FALSE(IsShown("interact"));
    // Moves him 1.3 / 60 m per frame, a walking pace at 60 frames a second. He needs about 74
    // frames for the 1.6 m past the door, and the prompt must not flash up in one of them.
    for (float aside = -0.8f; aside < 0.8f; aside += 1.3f / 60) {
        passerBy.SetPosition(doorway.PointToWorld({aside, -1, 1.5f}));
        Frames(1);
        ASSERT_FALSE(IsShown("interact"));
    }
    passerBy.SetPosition(doorway.PointToWorld({0, -1, 1.5f}));
    EXPECT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 1)) << "who stays there can be talked to";
}

TEST_F(StreetTest, TheNightIsStillDarkAfterALoad) {
    WorldManager::Instance->SetHour(21);
    Play(0.5f);
    // Loads the game again at nine in the evening. The state of the night has to come from the
    // hour alone, since no change of hour happens after the load to set it off.
    SaveAndReturn();
    Play(0.5f);
    EXPECT_FALSE(Hollwick::ShopHours::AreOpen());
    EXPECT_EQ(Out(), std::pair(0, 0));
    EXPECT_TRUE(Scenes::FindFirst<Hollwick::DayNightLight>()->lights.front()->Owner().IsActive());
}

/// Prints how long each view takes to draw, and takes pictures.
TEST_F(StreetTest, StreetViewsAreTimedAndPhotographed) {
    if (!PicturesAreWanted()) GTEST_SKIP();
    // Only canvases that lie over the screen are hidden. Others belong to the town and stay in the
    // picture.
    for (auto* canvas : Scenes::FindAll<Engine::Canvas>())
        if (canvas->space == Engine::Canvas::Space::Screen) canvas->SetEnabled(false);
    auto& camera = Scenes::Active().Add("photographer").Add<Engine::Camera>();
    camera.priority = 100;
    struct View {
        const char* name;
        Vec3 eye, at;
    };
    constexpr View Views[] = {{"shops", {-20, 1.7f, 0.5f}, {0, 2.6f, 6}},
                              {"backs", {-12, 2.2f, -16}, {2, 2, -31}},
                              {"casino", {-40, 1.7f, -5}, {-47, 3, 7}},
                              {"home", {22, 1.7f, 1}, {28, 1.8f, 7}},
                              {"corner", {50, 1.7f, 1}, {62, 1.5f, -9}},
                              {"motel", {16.5f, 1.7f, -6}, {18.5f, 1.4f, -14}},
                              {"window", {-1.2f, 1.6f, 2.8f}, {-2.5f, 1.5f, 6.3f}},
                              {"park", {-2, 1.9f, -2}, {6, 1, -12}},
                              {"back-street", {-20, 1.7f, -43}, {10, 2.5f, -40}}};
    // Nine views at four hours make 36 pictures, with names such as street-shops-9. The numbers
    // printed are those of the frame drawn last.
    for (const int hour : {9, 15, 19, 21}) {
        WorldManager::Instance->SetHour(hour);
        Play(0.5f);
        for (const auto& [name, eye, at] : Views) {
            camera.Owner().SetPose(eye, Engine::LookRotation(at - eye));
            Frames(2);
            TakePicture("street-" + std::string(name) + "-" + std::to_string(hour));
            const auto& stats = Engine::Renderer::Stats();
            std::printf("%2d:00 %-12s %4d calls %7.2f ms\n", hour, name, stats.drawCalls, stats.prepareMilliseconds);
        }
    }
}

TEST_F(StreetTest, PlacesSendAnEventWhenThePlayerEnters) {
    const auto enter = [](const char* place) {
        GoTo(Scenes::FindObject("places")->Child(0).Position() + Vec3(0, 0, -9));
        // Each trigger with this name is visited, so with several the last one counts. His feet
        // are put 1.4 m below its middle, which places his body inside.
        for (auto* trigger : Scenes::FindAll<Hollwick::GeneralTrigger>())
            if (trigger->Owner().name == place) GoTo(trigger->Owner().Position() - Vec3(0, 1.4f, 0));
    };
    for (const auto& [place, event] :
         {std::pair{"home", "HomeEnter"}, {"office", "OfficeEnter"}, {"furniture store", "FurnitureStoreEnter"}}) {
        const auto before = Sent(event);
        enter(place);
        Play(0.3f);
        EXPECT_EQ(Sent(event), before + 1) << place;
    }

    // The streets are refilled while he is indoors, but not every time.
    auto& town = *CityAiManager::Instance;
    // Tells whether the walkers were replaced, by holding a reference to the first one: it becomes
    // empty when its object is destroyed. The time of the last visit is set back by hand, so
    // nobody has to wait for minutes. Either way the streets must be full when he is back outside.
    const auto repairs = [&](int secondsAgo) {
        const Engine::Ref<Engine::SceneObject> walker = PassersBy().front();
        town.lastTriggerTime = std::chrono::system_clock::now() - std::chrono::seconds(secondsAgo);
        enter("casino");
        Play(0.3f);
        GoTo({0, 0.1f, 4});
        Play(2);
        EXPECT_EQ(Out(), std::pair(20, 100));
        return !walker;
    };
    // 110 seconds are too few and 121 are enough, so the limit lies between them.
    EXPECT_FALSE(repairs(110));
    EXPECT_TRUE(repairs(121));

    // With both set, the view ends up shown.
    auto& both = Scenes::FindObject("home")->AddChild("view").Add<Hollwick::GeneralTrigger>();
    // Sets both switches and enters the trigger by a direct call. What is stored in the profile
    // and what is on the screen must agree afterwards.
    const auto pass = [&](bool hides, bool shows) {
        both.closeHUD = hides;
        both.activeHUD = shows;
        both.OnTriggerEnter(*Player::LocalPlayer()->Owner().Get<Engine::Collider>());
        EXPECT_EQ(Profile().lastHudActiveStatus, shows);
        EXPECT_EQ(Trekmont::Focus::Current->Hidden().hud, !shows);
    };
    pass(true, false);
    // Shows the view without going through the trigger, so the profile still says hidden. The load
    // must then follow the profile and hide it again.
    Velmora::Inputs::InputManager::Instance->SetHudShown(true);
    Trekmont::LevelEvents::onGameLoaded();
    EXPECT_TRUE(Trekmont::Focus::Current->Hidden().hud) << "also after a load";
    pass(true, true);
}

TEST_F(StreetTest, PassersByAreNotReplacedWhileThePlayerLooksOutOfTheCasino) {
    const auto& hall = TownPlan::Casino;
    GoTo(hall.At(hall.Middle() + 5.5f, 12.5f));
    Play(2);
    // Set to the beginning of the clock's time, so the last visit is long enough ago for a
    // replacement. If the walker is kept all the same, it isn't the waiting time that protects
    // him. It comes after the two seconds, or the entry itself could set it again.
    CityAiManager::Instance->lastTriggerTime = {};
    const Engine::Ref<Engine::SceneObject> walker = PassersBy().front();
    GoTo(hall.At(hall.Middle(), 8));
    Play(0.3f);
    EXPECT_TRUE(walker);
}

TEST_F(StreetTest, ObjectsBelowTheWorldAreDestroyedButNotThePlayer) {
    auto& thing = Scenes::Active().Add("lost");
    thing.Add<Engine::BoxCollider>();
    thing.Add<Engine::Rigidbody>();
    // Becomes empty when the object is destroyed, so it can be asked safely afterwards, unlike the
    // plain reference above.
    const Engine::Ref<Engine::SceneObject> lost = thing;
    thing.SetPosition({0, -30, -20});
    Play(0.2f);
    EXPECT_FALSE(lost);
    GoTo({0, -29.5f, -20});
    Play(0.2f);
    EXPECT_TRUE(Player::LocalPlayer());
}

TEST_F(StreetTest, StreetsHaveNameSignsAndPeopleHaveUniqueNames) {
    std::vector<std::string> names;
    for (const auto* sign : Scenes::FindAll<Hollwick::StreetIdentifier>())
        names.push_back(sign->Owner().Get<Engine::SolidText>()->Text());
    EXPECT_EQ(std::ranges::count(names, "Main Street"), 4);
    EXPECT_EQ(std::ranges::count(names, "Garden Street"), 8);

    names.clear();
    for (const auto* person : Scenes::FindAll<Hollwick::CityAI_PeopleTalk>())
        names.push_back(person->characterName.Read());
    // Sorting brings equal names side by side, where adjacent_find sees them: Ann, Bob, Bob would
    // give the first Bob instead of the end.
    std::ranges::sort(names);
    EXPECT_GE(names.size(), 100);
    EXPECT_EQ(std::ranges::adjacent_find(names), names.end());
}

TEST_F(StreetTest, ALockedDoorOnlyRattles) {
    auto& door = *Scenes::FindFirst<Quorvex::Game::Interactables::Door>();
    auto& player = *Player::LocalPlayer();
    // Keeps the rotation the door has at this moment, so it must be made while the door is still
    // shut.
    const auto turned = [&door, shut = door.Owner().LocalRotation()] {
        return Engine::Angle(shut, door.Owner().LocalRotation()) > 0.01f;
    };
    door.OnInteract(player);
    EXPECT_TRUE(PlayUntil(turned, 0.4f));
    Play(0.3f);
    EXPECT_TRUE(PlayUntil([&] { return door.IsOpen(); }, 0.3f)) << "it stands ajar for a moment";
    // Used again while it rattles. It must still fall shut and turn back fully, not stay ajar or
    // open.
    door.OnInteract(player);
    Play(1.5f);
    EXPECT_FALSE(door.IsOpen());
    EXPECT_FALSE(turned());

    door.SetIsLocked(false);
    const auto use = [&](float seconds) {
        door.OnInteract(player);
        Play(seconds);
    };
    use(4);
    const auto open = door.Owner().LocalRotation();
    EXPECT_TRUE(door.IsOpen());
    // Starts to close it, then uses it again halfway. The door has to go back to the same angle as
    // when it was fully open, within one degree.
    use(0.4f);  // it is still closing
    use(4);
    EXPECT_LT(Engine::Angle(open, door.Owner().LocalRotation()), 1) << "used again, it turns round";
    use(4);
    EXPECT_FALSE(door.IsOpen());

    // After three frames it already counts as open, though it has hardly moved. Saving and loading
    // its state at that point must give a closed door.
    door.OnInteract(player);
    Frames(3);
    EXPECT_TRUE(door.IsOpen());
    door.LoadMembers(door.SaveMembers());
    EXPECT_FALSE(door.IsOpen()) << "saved when it had only just begun to open";
}

TEST_F(StreetTest, TheCasinoIsHeardInsideAndTheStreetOutside) {
    const auto& door = *Scenes::FindFirst<Hollwick::CasinoOpenLeaveDoor>();
    const auto& street = Scenes::FindFirst<Hollwick::OutdoorSounds>()->Owner();
    // Gives two answers for a spot at the given distance from the casino's door: whether the
    // casino's sound plays, and whether the source of the street's sounds is within 1 m of the
    // camera. Positive z is outside, negative z inside.
    const auto heard = [&](float z) {
        GoTo(door.Owner().PointToWorld({0, -0.9f, z}));  // without passing the doorway, as after a load
        Play(0.6f);
        const float away = glm::distance(street.Position(), Engine::Camera::Main()->Owner().Position());
        return std::pair(door.ambianceCasino->IsPlaying(), away < 1);
    };
    EXPECT_EQ(heard(3), std::pair(false, true));
    EXPECT_EQ(heard(-4), std::pair(true, false));
    // Two visits to spots have been made by now, but only one of them inside.
    EXPECT_EQ(Sent("CasinoEnter"), 1);
    EXPECT_EQ(heard(3), std::pair(false, true));
}

TEST_F(StreetTest, SuitcaseIsOnlyThereForNewPlayers) {
    auto& bag = *Scenes::FindObject("suitcase")->Get<Hollwick::MoneyBag>();
    auto& money = *bag.moneyBagMoneys;
    auto& player = *Player::LocalPlayer();
    // A reference into the profile, so the changes below are seen by the suitcase at once.
    auto& learnt = Profile().tutorialData;
    Trekmont::LevelManager::onGameLoaded();
    EXPECT_FALSE(bag.Owner().IsActive());

    learnt.tutorialCompleted = false;
    bag.Owner().SetActive(true);
    bag.GameLoad();
    bag.OnInteract(player);
    // The money can't be taken while the suitcase is still opening: not yet after 0.8 s, but after
    // 1.2 s.
    Play(0.8f);
    EXPECT_FALSE(money.InteractionEnabled());
    Play(0.4f);
    EXPECT_TRUE(money.InteractionEnabled());
    const int before = Money();
    money.OnInteract(player);
    // Taking the money hides it without changing the amount the player owns, so the sum must be
    // the same as before.
    EXPECT_EQ(Money(), before);
    EXPECT_FALSE(money.Owner().IsActive());

    // Shown again by hand, to see that a load hides it once the tutorial has gone past its first
    // step.
    money.Owner().SetActive(true);
    learnt.currentTutorialIndex = 1;
    bag.GameLoad();
    EXPECT_FALSE(money.Owner().IsActive());
    // The suitcase itself goes only on the morning after the tutorial is completed.
    learnt.tutorialCompleted = true;
    EventManager::NewDayStart_PlayerWakeUp();
    EXPECT_FALSE(bag.Owner().IsActive());
}

TEST_F(StreetTest, PasserByTurnsTowardsThePlayerDuringATalk) {
    auto& walker = *PassersBy()[3];
    auto& player = *Player::LocalPlayer();
    GoTo(walker.PointToWorld({1.2f, 0.1f, 0.3f}));
    Frames(2);
    walker.Get<Hollwick::CityAI_PeopleTalk>()->OnInteract(player);
    Play(1);
    const Vec3 way = Engine::Normalized(player.Owner().Position() - walker.Position());
    // He starts almost sideways to the player: 1.2 m to the side and 0.3 m ahead give 0.3 / 1.24,
    // about 0.24. A value over 0.9 means that he has turned to within some 26 degrees.
    EXPECT_GT(glm::dot(walker.Forward(), way), 0.9f);
}

TEST_F(StreetTest, PasserByWhoTalkedUntilMorningStaysInTheStreet) {
    auto& walker = *PassersBy()[3];
    auto& talk = *walker.Get<Hollwick::CityAI_PeopleTalk>();
    GoTo(walker.PointToWorld({1.2f, 0.1f, 0.3f}));
    Frames(2);
    talk.OnInteract(*Player::LocalPlayer());
    auto& clock = *WorldManager::Instance;
    const int today = clock.TotalDays();
    clock.SetHour(23);
    // Waits five seconds beyond the moment at which the player would otherwise be sent to bed. The
    // day must not change until the talk is ended with Escape.
    Play(Hollwick::ShopHours::Instance->lateSeconds + 5, 0.1f);
    EXPECT_EQ(clock.TotalDays(), today) << "nobody is sent to bed in the middle of a conversation";
    Tap(Engine::KeyCode::Escape);
    ASSERT_TRUE(PlayUntil([this] { return IsShown("good morning"); }, 5));
    Press("good morning");
    Play(6);
    // He stopped walking for the talk and then a night went by. He must be out again and ready for
    // another talk, not left in the state of the evening.
    EXPECT_TRUE(walker.IsActive());
    EXPECT_TRUE(talk.InteractionEnabled());
}

TEST_F(StreetTest, PasserByDoesNotVanishInFrontOfThePlayerAfterAnEveningTalk) {
    auto& walker = *PassersBy()[3];
    GoTo(walker.PointToWorld({1.2f, 0.1f, 0.3f}));
    Frames(2);
    walker.Get<Hollwick::CityAI_PeopleTalk>()->OnInteract(*Player::LocalPlayer());
    WorldManager::Instance->SetHour(21);
    Play(1);
    Tap(Engine::KeyCode::Escape);
    // Keeps him in view for 16 * 0.5 = 8 seconds, turning after him as he walks. Passers-by leave
    // at this hour, but not while they are looked at.
    for (int i = 0; i < 16; ++i) {
        Face(walker.Position());
        Play(0.5f);
        ASSERT_TRUE(walker.IsActive());
    }
    // The difference points from the walker to the player, so this turns the player's back on him.
    // Now he may go, and has to do so soon.
    LookAlong(Player::LocalPlayer()->Owner().Position() - walker.Position(), 0);
    EXPECT_TRUE(PlayUntil([&] { return !walker.IsActive(); }, 3));
}

TEST_F(StreetTest, PassersByWalkAroundFurnitureOnThePavement) {
    // Half is half the size of the sofa, so it covers 2.2 m along the pavement and 1 m across it.
    constexpr Vec3 Place{-2, 0, -5}, Half{1.1f, 1, 0.5f};
    const auto& furniture = Hollwick::GameSettings::Instance->houseFurnitureHolder;
    constexpr int Sofa = 11;
    furniture.GetPrefab(Sofa)->Make(Place);
    LookAt(Place + Vec3(0, 0.6f, 0), {1.5f, 0.1f, -0.5f});
    Play(4);  // until those already there have walked on
    int passed = 0, through = 0;
    std::map<const Engine::SceneObject*, float> before;
    for (int i = 0; i < 200; ++i) {
        // Four samples a second for 50 seconds. To cross the sofa lengthways unnoticed between two
        // of them, somebody would have to walk nearly 9 m per second.
        Play(0.25f, 0.033f);
        for (const auto* walker : PassersBy()) {
            const Vec3 away = walker->Position() - Place;
            // Only walkers near the sofa count, or those on other pavements would be taken for
            // people who pass it.
            if (std::abs(away.z) > 3 || std::abs(away.x) > 6) continue;
            through += std::abs(away.x) < Half.x && std::abs(away.z) < Half.z;
            const auto last = before.find(walker);
            // A change of sign means that he has got from one side to the other: 0.2 and then -0.1
            // give -0.02. On the first sample there is nothing to compare with.
            passed += last != before.end() && last->second * away.x < 0;
            before[walker] = away.x;
        }
        if (i == 60) TakePicture("sofa-on-pavement");
    }
    // Without somebody passing, the zero below would prove nothing, for instance if the sofa
    // blocked the whole pavement.
    EXPECT_GT(passed, 3);
    EXPECT_EQ(through, 0);
}

/// Past owners at their doors, past each other, and past the player among them.
TEST_F(StreetTest, PassersByWalkAroundEachOther) {
    const auto people = PassersBy();
    std::map<std::pair<const Engine::SceneObject*, const Engine::SceneObject*>, int> together;
    std::map<const Engine::SceneObject*, Vec3> before;
    int longest = 0, all = 0;
    for (int i = 0; i < 600; ++i) {
        Play(0.2f, 0.033f);
        for (std::size_t one = 0; one < people.size(); ++one) {
            // Takes only those before him in the list, so each pair is looked at once and always
            // in the same order, which its key in the map relies on.
            for (std::size_t other = 0; other < one; ++other) {
                if (glm::distance(people[one]->Position(), people[other]->Position()) > 0.35f) continue;
                // Counts all rounds in which the two were within 0.35 m, also when they weren't in
                // a row. A count of 5 stands for about one second in total.
                longest = std::max(longest, ++together[{people[one], people[other]}]);
                ++all;
            }
        }
        // Every 100 rounds, so every 20 seconds, each walker must have got more than 3 m further.
        // This keeps them from avoiding each other by standing still. The first time it only notes
        // the places.
        if (i % 100) continue;
        for (const auto* walker : people) {
            const auto last = before.find(walker);
            EXPECT_TRUE(last == before.end() || glm::distance(last->second, walker->Position()) > 3)
                << "at " << walker->Position().x << ", " << walker->Position().z;
            before[walker] = walker->Position();
        }
    }
    EXPECT_LT(longest, 10) << "fifths of a second that two were in one place";
    EXPECT_LT(all, 20) << "the same for everybody";
}

// Compares x and z only, since a place on the ground is below the board. Signs without a collider
// can't be in anybody's way and are skipped. The bounds run along the axes of the world, so for a
// turned sign they are larger than the board itself.
bool IsInABoard(Vec3 place) {
    const auto boards = Scenes::FindAll<Hollwick::SaleSign>();
    return std::ranges::any_of(boards, [place](const auto* board) {
        const auto* solid = board->Owner().template Get<Engine::Collider>();
        if (!solid) return false;
        const auto bounds = solid->WorldBounds();
        return place.x > bounds.min.x && place.x < bounds.max.x && place.z > bounds.min.z && place.z < bounds.max.z;
    });
}

/// Also on a slow phone, and when the player has been in their way beside his letterbox.
TEST_F(StreetTest, PassersByDoNotGetStuckAtHouseSigns) {
    Hollwick::HouseMarket::Instance->TryBuy(42, 0, false);
    const auto& house = *Scenes::FindObject("house 42");
    std::map<const Engine::SceneObject*, Vec3> before;
    for (int i = 0; i < 30; ++i) {
        // The player's visits come in threes: beside the house, then far away at the origin, then
        // away for another round. Each visit is a little further along, from x = -3 to 0.6, at
        // changing distances from the house.
        const auto place = static_cast<float>(i / 3);
        if (i % 3 == 0) GoTo(house.PointToWorld({-3 + 0.4f * place, 0.1f, 1 + 0.3f * static_cast<float>(i % 4)}));
        if (i % 3 == 1) GoTo({0, 0.1f, 0});
        // Even rounds run in steps of 0.1 s and odd ones in steps of 0.066 s, because long steps
        // make it easiest for a walker to end up inside something.
        Play(12, i % 2 ? 0.066f : 0.1f);
        for (const auto* walker : PassersBy()) {
            const Vec3 at = walker->Position();
            const auto last = before.find(walker);
            // Less than 10 cm in 12 seconds means stuck. A walker seen for the first time has no
            // earlier place and can't be.
            const bool stays = last != before.end() && glm::distance(last->second, at) < 0.1f;
            ASSERT_FALSE(stays) << "at " << at.x << ", " << at.z;
            before[walker] = at;
            EXPECT_FALSE(IsInABoard(at)) << "at " << at.x << ", " << at.z;
        }
    }
}

/// Through a stall, and past a television that is narrower than its cupboard.
TEST_F(StreetTest, ObjectsCannotBeTargetedThroughTheirEmptyParts) {
    // Looks at a point given relative to the object, from 2.2 m in front of it. The place to stand
    // is the same for each point, so only the direction decides whether exactly this object is the
    // target.
    const auto isUsable = [this](const Engine::SceneObject& thing, Vec3 place) {
        LookAt(thing.PointToWorld(place), thing.PointToWorld({0, 0, 2.2f}));
        const auto hover = Player::LocalPlayer()->GetModule<Trekmont::IInteractionHandler>()->Hover();
        return hover && hover->Interactable && &hover->Interactable->Object() == &thing;
    };
    Scenes::FindObject("traffic")->SetActive(false);
    const auto& stall = Scenes::FindFirst<Hollwick::FurnitureStore_SellPoint>()->Owner();
    EXPECT_TRUE(isUsable(stall, {0, 0.6f, 0.3f}));
    EXPECT_FALSE(isUsable(stall, {0, 1.5f, -0.3f}));
    const auto& television = GoHome().GetInChildren<Hollwick::TV_Controller>()->Owner();
    EXPECT_TRUE(isUsable(television, {0, 1, 0}));
    EXPECT_FALSE(isUsable(television, {0.8f, 1, 0}));
}

/// Somebody walks by between the player and what he is about to use.
TEST_F(StreetTest, PasserByInFrontOfASignDoesNotTakeItsPrompt) {
    auto& sign = Scenes::FindFirst<Hollwick::ComingSoonInteract>()->Owner();
    auto& walker = *PassersBy().front();
    Scenes::FindObject("traffic")->SetActive(false);
    // The whole traffic has been switched off, and with it whoever belongs to it. Taken out of it,
    // this one walker is active again and the only one left there to disturb.
    walker.SetParent(nullptr);
    const auto before = [&sign](float metres) { return sign.Position() + sign.Forward() * metres; };
    const auto& hover = *Player::LocalPlayer()->GetModule<Trekmont::IInteractionHandler>();
    LookAt(sign.PointToWorld({0, 1.1f, 0}), before(1.9f));
    walker.SetPosition(before(0.9f));
    Play(0.2f);
    ASSERT_TRUE(hover.Hover());
    EXPECT_EQ(&hover.Hover()->Interactable->Object(), &sign);
    // With the sign gone he becomes the target at the same spot. So he was within reach before,
    // and the sign was preferred to him.
    sign.SetActive(false);
    Play(0.2f);
    ASSERT_TRUE(hover.Hover());
    EXPECT_EQ(&hover.Hover()->Interactable->Object(), &walker);

    sign.SetActive(true);
    LookAt(sign.PointToWorld({0, 1.1f, 0}), before(3.2f));  // still too far away
    // He is 1.2 m from the player and 0.3 m beside the line of sight, near enough to be used if he
    // were looked at.
    walker.SetPosition(before(2) + sign.Right() * 0.3f);
    Play(1);
    EXPECT_FALSE(hover.Hover()) << "he only stands beside what the player looks at";
}

/// The key must not switch to a passer-by when the player is about to talk to somebody.
TEST_F(StreetTest, PasserByInFrontOfTheLawyerDoesNotTakeHisPrompt) {
    auto& lawyer = Hollwick::Lawyer::Instance->Owner();
    auto& walker = *PassersBy().front();
    Scenes::FindObject("traffic")->SetActive(false);
    walker.SetParent(nullptr);
    const auto& hover = *Player::LocalPlayer()->GetModule<Trekmont::IInteractionHandler>();
    LookAt(lawyer.PointToWorld({0, 1.2f, 0}), lawyer.PointToWorld({0, 0.1f, 1.9f}));
    // At 9 m he is out of the way, which shows that the lawyer can be reached at all. At 0.9 m he
    // stands between the two, as the player is 1.9 m from the lawyer.
    for (const float away : {9.0f, 0.9f}) {
        walker.SetPosition(lawyer.PointToWorld({0, 0, away}));
        Play(0.2f);
        ASSERT_TRUE(hover.Hover());
        EXPECT_EQ(&hover.Hover()->Interactable->Object(), &lawyer);
    }
}

}  // namespace
}  // namespace Velmora
