/*
 * Plays the town's usable devices the way a player would and checks the money, prompts, positions
 * and sound that result. A test finds its device in the scene, sits down at it, stands before it
 * or looks at it, and then mostly works it through named buttons. Results that fade, move or ride
 * need game time, so Frames or Play runs between an action and the check that depends on it. The
 * expected sums build on a starting balance of 5000.
 */
#include "engine/app/Window.h"
#include "engine/audio/AudioSource.h"
#include "engine/ui/Canvas.h"
#include "legacy/Game/Atm/Atm.h"
#include "legacy/Game/City/InteractiveButton.h"
#include "legacy/Game/Garage/GarageDoorController.h"
#include "legacy/Game/Hotel/MotelDesk.h"
#include "legacy/Game/NewsPaper/NewsPaper.h"
#include "legacy/Utility/OutlinableZumo.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Trekmont::Player;

class CityDevicesTest : public TownPlayTest {};

TEST_F(CityDevicesTest, LoanIsFullyPaidBackInFiveInstalments) {
    auto& bank = SitDownAt<Hollwick::Atm>();
    TakePicture("bank");
    Press("Credit");
    TakePicture("bank-credit");
    Press("use");
    // The loan adds 5000 to the 5000 he starts with.
    EXPECT_EQ(Money(), 10000);
    TakePicture("bank-instalments");
    // An instalment is 1000, so 999 must be refused with a toast and stay untouched.
    Profile().BeginWith(999);
    Press("use");
    Frames(2);
    EXPECT_TRUE(IsShown("toast")) << "it is a dollar short";
    TakePicture("bank-too-little");
    EXPECT_EQ(Money(), 999);
    // Refills the balance while the loan stays open; five payments then take it from 10000 to
    // 5000.
    Profile().BeginWith(10000);
    for (int i = 0; i < 5; ++i) {
        EXPECT_TRUE(Profile().haveCredit);
        Press("use");
        Frames(2);
        EXPECT_FALSE(IsShown("Nothing to pay")) << "it would push down what is still fading";
        // Lets the fade finish before the next payment. After the fifth pass this is also what
        // brings up "Nothing to pay", which two frames after the press must still be absent.
        Play(0.6f);
    }
    EXPECT_TRUE(IsShown("Nothing to pay"));
    EXPECT_EQ(Money(), 5000);
    EXPECT_FALSE(Profile().haveCredit);
    EXPECT_EQ(Profile().CreditScore, 150);
    EXPECT_FALSE(IsShown("use")) << "nothing is left to pay";
    Press("leave");
    EXPECT_FALSE(bank.IsOpen());
    EXPECT_TRUE(IsShown("move")) << "and he can walk again";
}

TEST_F(CityDevicesTest, BusTakesThePlayerToTheChosenStop) {
    auto& stop = SitDownAt<Hollwick::InteractiveButton>();
    TakePicture("bus");
    Press("Casino");
    EXPECT_EQ(Money(), 5000) << "he is there already";
    const auto before = Player::LocalPlayer()->Owner().Position();
    Press("Garden Street");
    EXPECT_EQ(Money(), 4990);
    PressEscape();
    EXPECT_TRUE(stop.IsOpen()) << "nobody gets off under way";
    // An assertion rather than an expectation, because the distance below means nothing until the
    // ride has ended.
    ASSERT_TRUE(PlayUntil([&] { return !stop.IsOpen(); }, 5));
    EXPECT_GT(glm::distance(Player::LocalPlayer()->Owner().Position(), before), 30);
    EXPECT_TRUE(IsShown("move"));
    TakePicture("garden-street");
}

TEST_F(CityDevicesTest, BusStopAndMotelDeskCanBeTargetedAtEveryPart) {
    using Engine::Vec3;
    // Both the standing point and the parts are in the device's own space, so the table still
    // holds if a device is moved or turned in the scene.
    struct {
        const Engine::SceneObject& thing;
        Vec3 from;
        std::vector<Vec3> parts;
    } const things[] = {
        {Scenes::FindFirst<Hollwick::InteractiveButton>()->Owner(),
         {0, 0.1f, 2.4f},
         {{-1.6f, 1.2f, 0},
          {1.6f, 1.5f, 0.56f},
          {-0.9f, 1.6f, -0.56f},
          {0.5f, 0.5f, -0.2f}}},  // board, post, glass, bench
        {Scenes::FindFirst<Hollwick::Motel::MotelDesk>()->Owner(),
         {0.05f, 0.1f, 0.55f},
         {{0.05f, 0.7f, 0.3f}, {0.05f, 1.3f, -0.14f}}},  // the tops of desk and screen
    };
    for (const auto& path : Hollwick::CityAiManager::Instance->peopleWalkPath) path->Owner().SetActive(false);
    for (const auto& [thing, from, parts] : things) {
        for (const Vec3 part : parts) {
            LookAt(thing.PointToWorld(part), thing.PointToWorld(from));
            // The prompt alone could belong to some neighbouring object; the outline ties it to
            // this one.
            EXPECT_TRUE(thing.Get<OutlinableZumo>()->IsShown() && IsShown("interact"))
                << thing.name << " at " << part.x << ", " << part.y << ", " << part.z;
        }
    }
}

TEST_F(CityDevicesTest, PlayerCanReadTheNewspaperAndPutItBack) {
    const auto& sheet = Scenes::FindFirst<Hollwick::NewsPaper>()->paper->Owner();
    // A copy, taken before the sheet is picked up, whereas the reference above keeps giving the
    // current position.
    const auto lay = sheet.Position();
    SitDownAt<Hollwick::NewsPaper>();
    Play(0.6f);
    TakePicture("newspaper");
    EXPECT_LT(glm::distance(sheet.Position(), Player::LocalPlayer()->ViewTransform()->Position()), 0.7f);
    Press("leave");
    Play(0.6f);
    EXPECT_LT(glm::distance(sheet.Position(), lay), 0.01f) << "the next one wants to read it as well";
    EXPECT_TRUE(IsShown("move"));
}

TEST_F(CityDevicesTest, WholeNewspaperIsVisibleInANarrowWindow) {
    Engine::Window::Resize(960, 1080);
    const auto& paper = *SitDownAt<Hollwick::NewsPaper>().paper;
    Play(0.6f);
    // Only the width is checked: the left edge must lie right of 0 and the right edge left of 960.
    EXPECT_GT(paper.ToScreen({0, 0}).x, 0);
    EXPECT_LT(paper.ToScreen(paper.worldSize).x, 960);
}

TEST_F(CityDevicesTest, GarageDoorDoesNotCloseOnThePlayer) {
    auto& door = *Scenes::FindObject("garage 1")->GetInChildren<Hollwick::GarageDoorController>();
    StandBefore(door.Owner());
    TakePicture("garage");
    Press("interact");
    Play(1);
    EXPECT_TRUE(door.audioSource->IsPlaying());
    // Three seconds in all since the press, by which time the motor sound must have ended.
    Play(2);
    EXPECT_FALSE(door.audioSource->IsPlaying()) << "its motor has done its work";
    TakePicture("garage-open");
    // The spot is given in the space of the door's parent, so it does not depend on where the
    // opened door itself now is.
    Player::LocalPlayer()->characterMotor->Teleport(door.Owner().Parent()->PointToWorld({0.45f, 0.1f, -0.1f}));
    Frames(2);
    door.CloseGarageDoor();
    // As long as the opening was given, so a door that ignored the player would have had time to
    // shut.
    Play(3);
    EXPECT_TRUE(door.IsOpened());
}

}  // namespace
}  // namespace Velmora
