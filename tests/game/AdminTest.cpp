/*
 * Plays the store, the camp and the town to check what an admin can do and a player can't. There
 * are two ways in: the engine's developer console, reached through DeveloperConsole, and the
 * command line on the game's own screen, reached through AdminConsoleManager. Some tests type as a
 * player would, others call the command functions directly, and the results are read from the
 * profile, the world clock and the house market. The admin flag has to be set before a scene
 * loads.
 */
#include <SDL_events.h>

#include <cstring>

#include "engine/console/DeveloperConsole.h"
#include "engine/input/Input.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widgets.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/IPauseHandler.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/People/HouseSeller.h"
#include "legacy/Game/UI/TownAdminKeys.h"
#include "store/Developer/AdminConsoleManager.h"
#include "store/Developer/QuantumConsoleHelper.h"
#include "store/Game/Office/OfficeUpgrade.h"
#include "store/UI/Computer/ComputerController.h"
#include "tests/game/ShopPlayTest.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::DeveloperConsole;
using Engine::KeyCode;
using Engine::Scenes;
using Trekmont::WorldManagement::WorldManager;

// Passes on the base's constructors, so that DrawnConsoleTest can hand its flag through.
class AdminTest : public ShopPlayTest {
protected:
    using ShopPlayTest::ShopPlayTest;
    // The flag comes before Load because the scene's contents depend on it: without it no
    // QuantumConsoleHelper is found afterwards.
    void Enter(bool asAdmin) {
        Trekmont::LevelManager::isAdmin = asAdmin;
        Load("Store");
        PassWelcome();
        Frames(2);
    }
    void Type(const char* line) {
        Press("command");
        Engine::Input::FeedText(line);
        // The text gets a frame of its own, so it is in the field before Return sends it.
        Frames(1);
        Tap(KeyCode::Return);
    }
};

TEST_F(AdminTest, PlayersHaveNoConsole) {
    Enter(false);
    EXPECT_EQ(Scenes::FindFirst<QuantumConsoleHelper>(), nullptr);
    // Rules out an unfinished tutorial as the reason why F1 shows nothing.
    Profile().tutorialData.tutorialCompleted = true;
    Tap(KeyCode::F1);
    EXPECT_FALSE(IsShown("admin console"));
    Tap(KeyCode::F2);
    EXPECT_FALSE(DeveloperConsole::IsOpen());
}

TEST_F(AdminTest, DeveloperConsolePausesThePlayerAndRunsCommands) {
    Enter(true);
    DeveloperConsole::SetOpen(true);
    EXPECT_EQ(Mode(), Inputs::PlayerActionType::Pause);
    DeveloperConsole::SetOpen(false);
    EXPECT_EQ(Mode(), Inputs::PlayerActionType::Normal);

    const double money = Profile().money;
    // The loop checks only that each command is accepted; what they did is read a frame later. The
    // last one is checked for acceptance alone.
    for (const char* command : {"AddMoney 500", "SetLevel 7", "SetHour 17", "SetTotalDay 30", "SetTruckComeDelay 4.5",
                                "SetDisablePlayerUI"}) {
        EXPECT_TRUE(DeveloperConsole::Run(command)) << command;
    }
    Frames(1);
    EXPECT_EQ(Profile().money, money + 500);
    EXPECT_EQ(Profile().level, 7);
    EXPECT_EQ(WorldManager::Instance->M_Time().Hour, 17);
    EXPECT_EQ(WorldManager::Instance->TotalDays(), 30);
    EXPECT_FLOAT_EQ(Game::Cargo::TruckManager::SetTruckComeDelay, 4.5f);
    // The error is announced before the command that causes it: "much" is no number, so Run must
    // return false.
    ExpectError("AddMoney");
    EXPECT_FALSE(DeveloperConsole::Run("AddMoney much"));
}

TEST_F(AdminTest, KeyHintIsCorrectInTheFirstFrameAfterTheConsoleCloses) {
    Enter(true);
    const auto& computer = Scenes::FindFirst<Game::Computer::ComputerController>()->Owner();
    // The first point is what the player looks at, the second where he stands, both measured from
    // the computer.
    LookAt(computer.PointToWorld({0.12f, 1, 0}), computer.PointToWorld({0.3f, 0, 1.3f}));
    Play(0.4f);
    // The first tap opens the console and the second shuts it. The label is read right after the
    // closing frame, with no further frame in which a wrong letter could be put right.
    for (int i = 0; i < 2; ++i) {
        Engine::Input::FeedKey(KeyCode::F2, true);
        Engine::Input::FeedKey(KeyCode::F2, false);
        Frames(1);
    }
    EXPECT_EQ(Scenes::FindObject("interact 2")->FindDeep("letters")->Get<Engine::Label>()->Text(), "F");
}

class DrawnConsoleTest : public AdminTest {
protected:
    DrawnConsoleTest() : AdminTest(true) {}
};

TEST_F(DrawnConsoleTest, ConsoleNoticesAKeyTappedBetweenTwoFrames) {
    Enter(true);
    std::string heard;
    // The words are those after the command's name, so "say hello" leaves "hello" in front.
    DeveloperConsole::Command("say", "", [&heard](const auto& words) { heard = words.front(); });
    DeveloperConsole::SetOpen(true);
    for (int i = 0; i < 3; ++i) Draw();
    SDL_Event typed{.type = SDL_TEXTINPUT};
    // SDL's array has 32 bytes, and the nine characters fit with their closing zero.
    std::strcpy(typed.text.text, "say hello");
    SDL_PushEvent(&typed);
    Draw();
    // Both events wait in the queue for one Draw. A console that asked only for the key's state
    // once a frame would find it up again and miss the Return.
    for (const Uint32 type : {SDL_KEYDOWN, SDL_KEYUP}) {
        SDL_Event key{.type = type};
        key.key.keysym = {SDL_SCANCODE_RETURN, SDLK_RETURN, 0, 0};
        SDL_PushEvent(&key);
    }
    Draw();
    EXPECT_EQ(heard, "hello");
    DeveloperConsole::SetOpen(false);
}

TEST_F(AdminTest, AdminCommandLineReportsSuccessOrFailure) {
    Enter(true);
    Profile().tutorialData.tutorialCompleted = true;
    Tap(KeyCode::F1);
    ASSERT_TRUE(IsShown("command"));
    // Nothing has pressed the field, so the slash arrives only if opening the console gave it the
    // focus.
    Engine::Input::FeedText("/");
    Frames(1);
    EXPECT_EQ(Scenes::FindFirst<AdminConsoleManager>()->inputField->Text(), "/") << "one types at once";
    // With the focus in the field K is only a letter. The same tap at the end of the test, with
    // the console shut, raises the level to 1.
    Tap(KeyCode::K);
    EXPECT_EQ(Scenes::FindFirst<Game::OfficeUpgrade>()->shopAreaLevel, 0) << "letters aren't keys";
    EXPECT_TRUE(Me().GetModule<Trekmont::IPauseHandler>()->PauseActive());
    // Finds the newest line again at each call, since every command adds to the list.
    const auto lastLine = [] {
        const auto& lines = *Scenes::FindFirst<AdminConsoleManager>()->content;
        return lines.Child(lines.ChildCount() - 1).GetInChildren<Engine::Label>()->Text();
    };
    const double money = Profile().money;
    // The flag says whether the answer must contain "Succes", spelt as the game shows it. A
    // command is found among other words, but a missing amount fails, as does 99999999999, which
    // is more than a 32-bit int holds. A space at the end spoils "/BuyAllHouses ". Of all these
    // lines only the first may change the money, hence the 250 below.
    for (const auto& [line, works] : {std::pair{"/AddMoney 250", true},
                                      {"/AddMoney ", false},
                                      {"/AddMoney 99999999999", false},
                                      {"please /StopTime now", true},
                                      {"/BuyHouse 5", true},  // there are no houses here, and the player isn't charged
                                      {"/BuyHouse", false},
                                      {"/BuyAllHouses", true},
                                      {"/BuyAllHouses ", false},
                                      {"/Dance", false}}) {
        Scenes::FindFirst<AdminConsoleManager>()->ExecuteCommand(line);
        EXPECT_EQ(lastLine().find("Succes") != std::string::npos, works) << line;
    }
    EXPECT_EQ(Profile().money, money + 250);
    EXPECT_FALSE(WorldManager::Instance->TimeProgressionEnabled());
    Type("/AddMoney 1");
    // The field isn't pressed again as in Type, so this text arrives only if the focus outlived
    // the last Return. Adding 0 still gives a new line to read but leaves the money alone: 250 + 1
    // + 0 = 251.
    Engine::Input::FeedText("/AddMoney 0");
    Frames(1);
    Tap(KeyCode::Return);
    EXPECT_EQ(lastLine(), "/AddMoney 0  <color=green>Command Succes</color>") << "the next one can be typed at once";
    EXPECT_EQ(Profile().money, money + 251);
    // SetText with the button is the second way to send a line, and it must pay out just once: 251
    // + 2 = 253.
    Scenes::FindFirst<AdminConsoleManager>()->inputField->SetText("/AddMoney 2");
    Press("send command");
    EXPECT_EQ(Profile().money, money + 253);
    Tap(KeyCode::F1);
    EXPECT_FALSE(Me().GetModule<Trekmont::IPauseHandler>()->PauseActive());
    Tap(KeyCode::K);
    EXPECT_EQ(Scenes::FindFirst<Game::OfficeUpgrade>()->shopAreaLevel, 1);
}

TEST_F(AdminTest, TheCampHasTheCommandLineToo) {
    Trekmont::LevelManager::isAdmin = true;
    Load("Camp");
    WaitForCover();
    Tap(KeyCode::F1);
    Type("/AddMoney 250");
    // The 250 just added come on top of the 20 he has here.
    EXPECT_EQ(Profile().money, 270);
    Tap(KeyCode::F1);
    EXPECT_FALSE(IsShown("admin console"));
}

class TownAdminTest : public TownPlayTest {};

TEST_F(TownAdminTest, AdminGetsHousesAndCarsForFree) {
    auto& market = *Hollwick::HouseMarket::Instance;
    const auto own = market.Houses().size();
    const int money = Money();
    // The second 62 and the unknown 9999 must change nothing, so the three calls add one house.
    AdminConsoleManager::BuyOneHouse(62);
    AdminConsoleManager::BuyOneHouse(62);
    AdminConsoleManager::BuyOneHouse(9999);
    EXPECT_EQ(market.Houses().size(), own + 1);
    AdminConsoleManager::GiveAllHousesToRent();
    EXPECT_TRUE(market.Find(62)->IsAdvertised());
    EXPECT_FALSE(market.Find(62)->isForSale);
    AdminConsoleManager::AddAllHouseToPlayer();
    EXPECT_GT(market.Houses().size(), own + 15);
    // Searches the scene at each call, so it notices when the last seller has gone.
    const auto owner = [] { return Scenes::FindFirst<Hollwick::HouseSeller>() != nullptr; };
    EXPECT_TRUE(owner());
    EXPECT_TRUE(PlayUntil([&] { return !owner(); }, 60)) << "they have nothing left to sell";
    AdminConsoleManager::ClearAllPlayerHouses();
    EXPECT_EQ(market.Houses().size(), own) << "he still has his home";

    // As with the houses, neither a car he already has nor an unknown number adds one. The money
    // is compared only at the end and so covers the houses too.
    AdminConsoleManager::SpawnNewCar(1);
    AdminConsoleManager::SpawnNewCar(1);
    AdminConsoleManager::SpawnNewCar(99);
    EXPECT_EQ(Hollwick::CarStore::Instance->PlayersCars().size(), 1u);
    EXPECT_EQ(Money(), money);
}

TEST_F(TownAdminTest, AdminKeysOpenATestQuestion) {
    Scenes::Add("keys").Add<Hollwick::TownAdminKeys>();
    // The question must be gone before the next key is tapped, or the second "yes" could belong to
    // the first key.
    for (const auto key : {KeyCode::O, KeyCode::P}) {
        Tap(key);
        Press("yes");
        Frames(2);
        EXPECT_FALSE(IsShown("yes"));
    }
}

}  // namespace
}  // namespace Velmora
