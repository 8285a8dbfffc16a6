/*
 * Follows a building site in the town from the sale of the land to the finished house in the
 * player's hands. HouseBuildController holds the state, which runs through Building and Builded to
 * Placed; Placed means that the house has been handed over and the site manager may go. One test
 * buys everything as a player would, while most jump into the middle with LoadMembers. Its list
 * begins with the state (2 Building, 3 Builded, 4 Placed) and the days still to build, and ends
 * with the house's index in the list of buildable houses. SaveAndReturn loads the town again, so
 * whatever is needed afterwards is looked up anew.
 */
#include "engine/navigation/Navigation.h"
#include "engine/render/Mesh.h"
#include "engine/render/MeshRenderer.h"
#include "engine/ui/Label.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/SaveSystem/LevelEvents.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/World/WorldEvents.h"
#include "legacy/Game/BuildingHouse/ConstructionManager.h"
#include "legacy/Game/BuildingHouse/HouseBuildController.h"
#include "legacy/Game/BuildingHouse/LandSaleSignController.h"
#include "legacy/Game/BuildingHouse/SitePart.h"
#include "legacy/Game/BuildingHouse/WorkerController.h"
#include "legacy/Game/Dialogue/DialogueManager.h"
#include "legacy/Game/House/HouseMailbox.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/HouseTransactionType.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/Managers/ShopHours.h"
#include "legacy/Game/People/PlayerCamChange.h"
#include "tests/game/FinishSaving.h"
#include "tests/game/TownPlayTest.h"

namespace Hollwick {
namespace {

using Engine::Scenes;

class BuildingLandTest : public Velmora::TownPlayTest {};

TEST_F(BuildingLandTest, HouseIsBuiltOnTheLandThePlayerBuys) {
    Profile().BeginWith(60000);
    auto& site = *Scenes::FindFirst<HouseBuildController>();
    StandBefore(*site.landSaleSignController, 1.3f);
    TakePicture("land");
    Press("interact");
    Play(0.3f);
    TakePicture("land-question");
    Press("no");
    EXPECT_EQ(Money(), 60000);
    StandBefore(*site.landSaleSignController, 0.5f);
    Press("interact");
    Play(0.3f);
    // Return must answer the question like its "yes" button.
    Tap(Engine::KeyCode::Return);
    EXPECT_EQ(Money(), 60000 - 6300);
    Play(0.3f);
    TakePicture("land-bought");
    EXPECT_TRUE(IsShown("interact")) << "he reads the board that has come";
    Press("interact");
    Play(0.5f);
    TakePicture("build-house");
    EXPECT_EQ(site.buildableHouseListSO.GetBuildHousePrice(3), 38999);
    // Values a house by its model as the market would on a sale. The list has to rise by this
    // value, though equal neighbours pass.
    const auto worth = [](const BuildableHouse& house) {
        return HouseMarket::PriceOf(HouseTransactionType::Sell, house.houseModel, 0);
    };
    EXPECT_TRUE(std::ranges::is_sorted(site.buildableHouseListSO.buildableHouseList, {}, worth)) << "more for more";
    Press("build");
    ASSERT_EQ(site.HouseStatus(), BuildHouseStatus::Building);
    // In spite of its name this is what he has left. After the land he had 53700, so the check
    // below means that the house cost more than 23700.
    const int paid = Money();
    EXPECT_LT(paid, 30000);
    Play(30);
    const auto look = [&] {
        LookAt(site.Owner().PointToWorld({0, 1.2f, -3}), site.Owner().PointToWorld({-4, 0.1f, 4.5f}));
    };
    look();
    TakePicture("building");
    Engine::NavPath around;
    EXPECT_TRUE(Engine::Navigation::FindPath(site.Owner().PointToWorld({-3.4f, 0, -3}),
                                             site.Owner().PointToWorld({3.4f, 0, -3}), around));
    // The two points are 6.8 apart in a straight line, so a path longer than 8 has to go around
    // the site.
    EXPECT_GT(around.Length(), 8) << "nobody walks through the house";
    const auto& sides = site.buildableList;
    // Looks only at the first piece of each side; one standing anywhere is enough.
    EXPECT_TRUE(std::ranges::any_of(sides, [](const auto& side) {
        return side.buildables.front()->built->ActiveSelf();
    })) << "the crew is at work";
    const auto before = site.HouseBuildTimer();
    EXPECT_LT(before, 1);
    // No time passes between saving and loading, so the days left must come back exactly as they
    // were.
    const auto saved = site.SaveMembers();
    site.LoadMembers(saved);
    EXPECT_EQ(site.HouseBuildTimer(), before);
    Profile().BeginWith(-10);  // wages may have used up his money meanwhile
    // 0.001 of a day is about 86 seconds on the game's clock, so the house is finished almost at
    // once, even though he is in debt.
    site.LoadMembers({2, 0.001f, 1.0f, 2, 0});
    ASSERT_TRUE(PlayUntil([&] { return site.HouseStatus() == BuildHouseStatus::Builded; }, 5));
    Play(1);
    EXPECT_TRUE(HouseMarket::Instance->Find(site.houseNo)) << "it is his";
    look();
    TakePicture("built");
    EXPECT_TRUE(sides.back().buildables.back()->built->ActiveSelf());

    // The Ref turns false once the object is gone, which the wait for his departure asks for; a
    // plain reference couldn't tell.
    const Engine::Ref<Engine::SceneObject> manager = site.constructionManger->Owner();
    StandBefore(*manager, 1.2f);
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
    Press("interact");
    Play(0.6f);
    Press("answer 1");
    Play(0.6f);
    TakePicture("farewell");
    // The answer alone hands the house over, while the talk is still on the screen.
    EXPECT_EQ(site.HouseStatus(), BuildHouseStatus::Placed);
    PressEscape();
    EXPECT_TRUE(PlayUntil([&] { return !manager; }, 60)) << "he goes home";

    // Taken before saving, because loading a house already handed over must give neither the skill
    // point nor the house a second time.
    const int points = Profile().skillPoint, houses = static_cast<int>(HouseMarket::Instance->Houses().size());
    SaveAndReturn();
    Play(0.5f);
    EXPECT_EQ(Profile().skillPoint, points) << "he has learnt from it once";
    EXPECT_EQ(static_cast<int>(HouseMarket::Instance->Houses().size()), houses);
    auto& market = *HouseMarket::Instance;
    market.Sell(*market.Find(17), 1000);
    SaveAndReturn();
    EXPECT_FALSE(HouseMarket::Instance->Find(17)) << "what is sold stays sold";
}

TEST_F(BuildingLandTest, LandBoughtRightAfterLoadingIsUnsavedWork) {
    Profile().BeginWith(60000);
    StandBefore(*Scenes::FindFirst<HouseBuildController>()->landSaleSignController, 1.3f);
    SaveAndReturn();
    Frames(10);
    const auto& levels = *Trekmont::LevelManager::Instance();
    EXPECT_FALSE(levels.HasUnsavedWork());
    Press("interact");
    Play(0.3f);
    Press("yes");
    // The map opens straight after the purchase, with no play in between, so the purchase itself
    // has to count as unsaved work and not the time that passes.
    Press("map");  // time stands still
    EXPECT_TRUE(levels.HasUnsavedWork());
}

TEST_F(BuildingLandTest, TheSiteManagerSaysHowLongItTakes) {
    auto& site = *Scenes::FindFirst<HouseBuildController>();
    // Parts that are zero are left out: 1.5 days is one day and 0.5 x 24 = 12 hours, 2 has no
    // hours, and 0.5 has no days.
    for (const auto& [days, time] : {std::pair{1.5f, "1 day and 12 hours"}, {2, "2 days"}, {0.5f, "12 hours"}}) {
        site.LoadMembers({2, days, 2.0f, 2, 0});
        site.constructionManger->OnInteract(*Trekmont::Player::LocalPlayer());
        EXPECT_EQ(DialogueManager::Instance->Line().Read(), "We still need " + std::string(time) + ".");
        // Ends the talk, so that the next round begins a new one with its own line.
        site.constructionManger->StopTalk();
    }
}

TEST_F(BuildingLandTest, NobodyFromTheSiteVanishesBeforeThePlayersEyes) {
    auto& site = *Scenes::FindFirst<HouseBuildController>();
    site.LoadMembers({2, 0.001f, 1.0f, 2, 0});
    // Puts the player on the site, where he would see anybody disappear.
    Trekmont::Player::LocalPlayer()->characterMotor->Teleport(site.Owner().PointToWorld({1, 0.1f, 2.5f}));
    const auto builders = Scenes::FindAll<WorkerController>();
    const auto builder = std::ranges::find(builders, false, &WorkerController::isHotelWorker);
    // Stops the test if there is no builder, since the iterator is read further down.
    ASSERT_NE(builder, builders.end());
    ASSERT_TRUE(PlayUntil([&] { return site.HouseStatus() == BuildHouseStatus::Builded; }, 5));
    EXPECT_GT(SeeOff((*builder)->Owner()), 25);
    // The builder goes by himself when the house is done, but the manager waits for the handover
    // and has to be sent away.
    site.constructionManger->LeaveWithoutFarewell();
    EXPECT_GT(SeeOff(site.constructionManger->Owner()), 25);
}

TEST_F(BuildingLandTest, SiteManagerLeavesWhenTheFinishedHouseIsSold) {
    auto& site = *Scenes::FindFirst<HouseBuildController>();
    site.LoadMembers({2, 0.001f, 1.0f, 2, 0});
    ASSERT_TRUE(PlayUntil([&] { return site.HouseStatus() == BuildHouseStatus::Builded; }, 5));
    const Engine::Ref<ConstructionManager> manager = site.constructionManger;
    // Sells through the market without any talk. That must hand the house over as well and silence
    // the manager at once, though he is still there and has yet to walk home.
    HouseMarket::Instance->Sell(*HouseMarket::Instance->Find(site.houseNo), 1000);
    EXPECT_EQ(site.HouseStatus(), BuildHouseStatus::Placed);
    EXPECT_FALSE(manager->InteractionEnabled());
    EXPECT_TRUE(PlayUntil([&] { return !manager; }, 60)) << "he goes home";
}

TEST_F(BuildingLandTest, FinishedHouseIsHandedOverWhenThePlayerUsesIt) {
    const auto sites = Scenes::FindAll<HouseBuildController>();
    // One site is handed over by walking in, the other by using its letterbox, so neither check
    // can profit from the other.
    auto &entered = *sites.at(0), &asked = *sites.at(1);
    const auto stands = [](const auto* site) { return site->HouseStatus() == BuildHouseStatus::Builded; };
    // Brings all sites to the end of their building time and waits until every house stands.
    const auto finish = [&] {
        for (auto* site : sites) site->LoadMembers({2, 0.001f, 1.0f, 2, 0});
        return PlayUntil([&] { return std::ranges::all_of(sites, stands); }, 5);
    };
    ASSERT_TRUE(finish());
    const auto& house = entered.spawnedHouseOwnerPoint->Owner();
    // He stands in front of the house, at z = 1.5, and looking at it must not count as using it.
    LookAt(house.Position(), house.PointToWorld({0, 0.1f, 1.5f}));
    EXPECT_TRUE(stands(&entered)) << "he only looks at it";
    // Now he stands at z = -2, inside the house, and that alone hands it over, without a word to
    // the manager.
    LookAt(house.PointToWorld({0, 1, -5}), house.PointToWorld({0, 0.4f, -2}));
    EXPECT_EQ(entered.HouseStatus(), BuildHouseStatus::Placed);
    EXPECT_FALSE(entered.constructionManger->InteractionEnabled());

    const auto& letterbox = asked.spawnedHouseOwnerPoint->Owner().GetInChildren<HouseMailbox>()->Owner();
    LookAt(letterbox.PointToWorld({0, 1.1f, 0}), letterbox.PointToWorld({0, 0.1f, 1.3f}));
    ASSERT_TRUE(PlayUntil([this] { return IsShown("interact"); }, 5));
    Press("interact");
    Play(0.5f);
    PressEscape();
    EXPECT_EQ(asked.HouseStatus(), BuildHouseStatus::Placed);

    // An old save may have both the sign and the site manager.
    HouseMarket::Instance->Advertise(*HouseMarket::Instance->Find(asked.houseNo), true, 50'000);
    // Sets the state back to Builded although the house is already on offer. Loading the site
    // leaves it so, and only the event after the whole game has loaded puts it right, since the
    // offer shows that the player uses the house.
    asked.LoadMembers({3, 0.0f, 1.0f, 2, 0});
    ASSERT_TRUE(stands(&asked));
    Trekmont::LevelEvents::onGameLoaded();
    EXPECT_EQ(asked.HouseStatus(), BuildHouseStatus::Placed);
}

TEST_F(BuildingLandTest, BuiltHouseKeepsItsModelAfterLoading) {
    auto& site = *Scenes::FindFirst<HouseBuildController>();
    constexpr int Last = 4, BrickHouseInTown = 13;  // old saves have only the house's index in their list
    // The index 4 in the site's list and the model number 13 in the town mean the same house. The
    // hologram already goes by the model while the house is being built.
    site.LoadMembers({2, 0.5f, 1.0f, 2, Last});
    EXPECT_TRUE(Scenes::FindObject("House hologram 13"));
    site.LoadMembers({4, 0.0f, 1.0f, 2, Last});
    EXPECT_EQ(site.spawnedHouseOwnerPoint->HouseModel(), BrickHouseInTown);
    SaveAndReturn();
    EXPECT_EQ(Scenes::FindFirst<HouseBuildController>()->spawnedHouseOwnerPoint->HouseModel(), BrickHouseInTown);
}

TEST_F(BuildingLandTest, DoorSavedOpenCanBeShutAfterLoading) {
    auto& site = *Scenes::FindFirst<HouseBuildController>();
    site.LoadMembers({2, 0.001f, 1.0f, 2, 0});
    ASSERT_TRUE(PlayUntil([&] { return site.HouseStatus() == BuildHouseStatus::Builded; }, 5));
    // Uses the door once from inside and returns its rotation before and after. House, player and
    // door are looked up in each call, because the second call comes after loading.
    const auto useDoor = [this] {
        const auto& house = Scenes::FindFirst<HouseBuildController>()->spawnedHouseOwnerPoint->Owner();
        auto& player = *Trekmont::Player::LocalPlayer();
        player.characterMotor->Teleport(house.PointToWorld({0, 0.4f, -3}));
        Play(0.5f);
        auto& door = *house.GetInChildren<Trekmont::Door>();
        const auto before = door.Owner().LocalRotation();
        door.OnInteract(player);
        Play(2);
        return std::pair(before, door.Owner().LocalRotation());
    };
    // The first use leaves the door open by more than 80 degrees, and so it is saved. The second
    // use must bring it back to within one degree of shut; a door that took its loaded position
    // for shut would swing on instead.
    const auto [shut, open] = useDoor();
    ASSERT_GT(Engine::Angle(shut, open), 80);
    SaveAndReturn();
    EXPECT_LT(Engine::Angle(shut, useDoor().second), 1);
}

TEST_F(BuildingLandTest, TreeInFrontOfTheHouseIsHiddenDuringTheTalk) {
    std::vector<Engine::MeshRenderer*> trees;
    // The list is made once, since no scene is loaded in this test, and it also holds the trees
    // whose renderer is switched off later.
    for (auto* each : Scenes::FindAll<Engine::MeshRenderer>())
        if (each->mesh && each->mesh->name == "tree") trees.push_back(each);
    const auto unseen = [&trees] { return std::ranges::count(trees, false, &Engine::MeshRenderer::Enabled); };
    auto& camera = *PlayerCamChange::Instance;
    long hidden = 0;
    for (const auto* site : Scenes::FindAll<HouseBuildController>()) {
        camera.ActiveHouseCam(site->Owner());
        Play(0.6f);
        TakePicture("house-talk-" + std::to_string(site->houseNo));
        // Adds up the trees hidden at each site while its camera is on. After closing it a single
        // frame has to bring them all back, or they would be counted again at the next site.
        hidden += unseen();
        camera.ClosePeopleTalkCam();
        Frames(1);
        EXPECT_EQ(unseen(), 0);
    }
    EXPECT_EQ(hidden, 1) << "before one of the two";
}

TEST_F(BuildingLandTest, PlayerIsToldInTheMorningOfAHouseFinishedOvernight) {
    using Trekmont::UISystem::FadeScreenUI;
    const auto& site = *Scenes::FindFirst<HouseBuildController>();
    // A tenth of a day is 2.4 hours, so the house is finished while he sleeps.
    Scenes::FindFirst<HouseBuildController>()->LoadMembers({2, 0.1f, 1.0f, 2, 0});
    ShopHours::Instance->GoToBed();
    ASSERT_TRUE(PlayUntil([&] { return site.HouseStatus() == BuildHouseStatus::Builded; }, 5));
    // The screen is still dark when the house is done, so a message shown at that moment would go
    // unseen; it has to be there after the morning greeting.
    ASSERT_TRUE(FadeScreenUI::CoversView());
    ASSERT_TRUE(PlayUntil([this] { return IsShown("good morning"); }, 5));
    Press("good morning");
    Play(0.2f);
    const auto messages = Scenes::FindObject("messages")->GetAllInChildren<Engine::Label>();
    EXPECT_TRUE(std::ranges::any_of(
        messages, [](const auto* message) { return message->Text().find("is built") != std::string::npos; }));
    TakePicture("built-overnight");
    const auto house = HouseMarket::Instance->Find(site.houseNo);
    for (int i = 0; i < 5; ++i) {  // on any morning the house may get dirty
        // Set again each time, so that every one of the five mornings finds a new house. Dirt
        // comes by chance, and a single clean morning would prove little.
        house->isNew = true;
        Trekmont::WorldManagement::WorldEvents::ShopOpens();
    }
    EXPECT_EQ(house->houseInfo.Dirt(), 0);
}

}  // namespace
}  // namespace Hollwick
