/*
 * Places torches, sleeping bags, benches and crates on open ground and on cabin floors, and checks
 * their price, position and state after a load. A piece in hand becomes a waiting one with "place
 * piece", and Deliver then pays for it in money or materials. Whatever must survive a load is
 * looked up again afterwards instead of being kept from before. Several tests sweep or compare
 * view angles, because the place of a piece follows from where the player looks.
 */
#include <cmath>

#include "content/camp/Undergrowth.h"
#include "framework/Building/Placeables/StandingTorch.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "framework/_Core/IPlayerProfile.h"
#include "tests/game/CabinPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;

/// Free-standing things in a camp.
class CampFurnitureTest : public CabinPlayTest {};

TEST_F(CampFurnitureTest, TorchIsPaidForOnDeliveryAndStaysAfterALoad) {
    const auto torches = [] { return Scenes::FindAll<Trekmont::StandingTorch>().size(); };
    // Torches that already stand in the scene are counted first, so only the new one makes a
    // difference.
    const auto known = torches();
    const double money = Trekmont::IPlayerProfile::Current->Money();
    Stand({0, 0.05f, 1}, 180, 20);
    Press("Book");
    Play(1);
    Press("chapter Camp");
    Play(0.3f);
    TakePicture("book-camp");
    Press("build Standing torch");
    Play(1);
    Press("place piece");
    Play(0.5f);
    TakePicture("torch-waiting");
    EXPECT_EQ(Trekmont::IPlayerProfile::Current->Money(), money) << "it isn't delivered yet";
    Deliver();
    // Placing costs nothing; the 12 are taken on delivery.
    EXPECT_EQ(Trekmont::IPlayerProfile::Current->Money(), money - 12);
    Play(1);
    TakePicture("torch-bought");
    SaveAndContinue();
    EXPECT_EQ(torches(), known + 1);
    EXPECT_FALSE(IsShown("Build")) << "nothing is left to pay";
}

TEST_F(CampFurnitureTest, PlayerIsToldThatHeCannotPayForASecondPiece) {
    constexpr int SleepingBag = 18;
    const auto& profile = *Trekmont::IPlayerProfile::Current;
    for (const bool isPaid : {true, false}) {
        const double money = profile.Money();
        // The two yaws keep the bags apart, so the second is refused for its price and not for
        // lying on the first.
        Stand({-8, 0.1f, -1}, isPaid ? 154 : 211, 37);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("SleepingBag"));
        Play(0.2f);
        Press("place piece");
        Deliver();
        // The money is read anew in each pass: the first bag takes 18, the second must leave the
        // sum as it is.
        EXPECT_EQ(profile.Money(), money - (isPaid ? SleepingBag : 0));
        // The short IsTold looks only in VelmoraGeneralTable, and this message is in another
        // table.
        EXPECT_EQ(PackPlayTest::IsTold({"MessageDisplayerTable", "Message12"}), !isPaid);
    }
    TakePicture("sleeping-bag-too-dear");
}

TEST_F(CampFurnitureTest, FinishedFurnitureIsStillFinishedAfterALoad) {
    // Unlike Build, this hands out no materials, so logs must be given before a bench is asked
    // for.
    const auto build = [this](const char* piece, float yaw, float pitch) {
        Stand({-8, 0.1f, -1}, yaw, pitch);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
        Play(0.2f);
        Press("place piece");
        Deliver();
    };
    // Finds the plants anew on every call, which lets the same count be used before and after the
    // load.
    const auto hiddenPlants = [] {
        const auto& plants = Scenes::FindFirst<Undergrowth>()->Owner();
        int hidden = 0;
        for (std::size_t i = 0; i < plants.ChildCount(); ++i) hidden += plants.Child(i).ActiveSelf() ? 0 : 1;
        return hidden;
    };
    const int before = hiddenPlants();
    build("SleepingBag", 154, 37);
    Give("Log", 3);
    build("Log bench", 211, 30);
    EXPECT_EQ(hiddenPlants(), before + 2) << "each stands where grass grew";
    SaveAndContinue();
    TakePicture("furniture-after-load");
    EXPECT_EQ(hiddenPlants(), before + 2);
    Give("Log", 3);
    // The same direction as the first bench but looking 7.5 degrees higher, so that the view meets
    // the bench already there and the new one goes on top.
    build("Log bench", 211, 22.5f);
    TakePicture("stacked-benches");
    EXPECT_EQ(Count("Log"), 0);
    EXPECT_FALSE(IsShown("Build")) << "the upper one stands on a finished one";
}

TEST_F(CampFurnitureTest, FurnitureCanStandOnACabinFloor) {
    StandInCabin({-1, 0, 1}, 90, 35);
    for (const char* piece : {"Log bench", "Crate", "SleepingBag"}) {
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
        Play(0.2f);
        EXPECT_TRUE(Building().CanPlace()) << piece;
        const float turn = Building().CurrentPlaceable()->Owner().Euler().y - Cabin().Owner().Euler().y;
        // The remainder by 45 is zero for every eighth of a turn and lies close to it on both
        // sides: 89.95 gives -0.05, not 44.95.
        EXPECT_NEAR(std::remainder(turn, 45), 0, 0.1f) << piece << " stands askew";
    }
    Build("Crate", {-1, 0, 1}, 90, 35);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Crate"));
    Play(0.2f);
    const auto& upper = Building().CurrentPlaceable()->Owner();
    // The floorboards are at 0.3, so anything higher rests on the first crate.
    EXPECT_GT(Cabin().Owner().PointToLocal(upper.Position()).y, 0.3f) << "on the other one";
    EXPECT_NEAR(std::remainder(upper.Euler().y - Cabin().Owner().Euler().y, 45), 0, 0.1f);
}

TEST_F(CampFurnitureTest, PlayerCanSleepInASleepingBagInTheSmallestCabin) {
    const auto isAsleep = [] { return Me().GetModule<Trekmont::ISleepHandler>()->SleepActive(); };
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    Stand(Hut + Vec3(0, 0.35f, -0.5f), 0, 10);
    Press("Book");
    Play(1);
    Press("chapter Camp");
    Play(0.3f);
    Press("build SleepingBag");
    Play(1);
    TakePicture("bag-in-small-cabin");
    // The player stands half a metre behind the middle, yet the bag must be centred in the room to
    // fit between the walls.
    EXPECT_NEAR(Building().CurrentPlaceable()->Owner().Position().z, Hut.z, 0.1f) << "no end is in a wall";
    Press("place piece");
    // Looks down at the bag, as Deliver presses the button only while it is shown.
    Me().lookHandler->SetLook(0, 72);
    Play(0.5f);
    Deliver();
    Play(1);
    TakePicture("bag-in-cabin");
    Press("interact");
    EXPECT_TRUE(PlayUntil(isAsleep, 5));
}

TEST_F(CampFurnitureTest, SleepingBagStaysOnTheFloorboardsFromEveryViewAngle) {
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("SleepingBag"));
    // Moves the player without putting the bag away, so one preview is followed through all the
    // views. The hut stands at height 0, which makes 0.3 the top of its floor; with 3 mm of
    // tolerance, sinking into a gap or climbing a wall fails.
    const auto look = [&](float aside, float down) {
        Me().characterMotor->Teleport(Hut + Vec3(aside, 0.35f, -0.4f));
        Me().lookHandler->SetLook(0, down);
        Frames(2);
        const float height = Building().CurrentPlaceable()->Owner().Position().y;
        EXPECT_NEAR(height, 0.3f, 0.003f) << aside << " m aside, " << down << " degrees down";
    };
    // Steps of 5 mm across 30 cm are fine enough to meet a narrow gap.
    for (float aside = -0.15f; aside < 0.15f; aside += 0.005f) look(aside, 63);  // includes a gap between two boards
    for (float down = 0; down < 60; ++down) look(0, down);                       // includes edges of the wall's boards
}

TEST_F(CampFurnitureTest, RoofIsFinishedAboveAnUnfinishedBench) {
    using namespace Trekmont::BuildingSystem;
    const auto& cabin = Cabin().Owner();
    const auto& bench = Trekmont::PlaceableDatabase::GetPlaceableByName("Log bench")
                            ->Make(cabin.PointToWorld({1.1f, 0.3f, 1.5f}), cabin.Rotation());
    // The bench is left waiting for its logs in front of the player, so two unfinished things are
    // near when the roof is delivered.
    bench.Get<Buildable>()->SetActivationState(BuildableActivationState::Preview, false);
    Build("Roof", {1, 0, 0}, 0, -40);
    const auto& roof = *Cabin().Buildables().back();
    // The name is checked too, since a refused roof would leave some other finished part at the
    // end of the list.
    EXPECT_EQ(roof.m_PlaceableName, "Roof");
    EXPECT_EQ(roof.ActivationState(), BuildableActivationState::Placed);
}

}  // namespace
}  // namespace Velmora
