/*
 * Builds walls, floors and a whole house through the player's own controls and checks what is
 * offered, refused, paid for and passable on foot. Tests in the standing cabin use its local
 * coordinates and compare the number of parts, with the newest part last in the list. Tests of
 * offers alone set up finished floors and walls elsewhere, in world coordinates, and read
 * CanPlace. A placed piece is first a preview and becomes finished once its materials are
 * delivered.
 */
#include <algorithm>
#include <cmath>

#include "engine/input/Input.h"
#include "engine/render/MeshRenderer.h"
#include "tests/game/CabinPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using namespace Trekmont::BuildingSystem;

/// The walls and rooms of a house.
class CabinTest : public CabinPlayTest {};

TEST_F(CabinTest, WallSnapsToTheFloorAndIsBuiltOnceItHasItsMaterials) {
    Give("Log", 3);
    Give("Plank", 6);
    const auto parts = Cabin().Buildables().size();
    StandInCabin({0.3f, 0, -0.6f}, 90);
    Press("Book");
    Play(1);
    TakePicture("book");
    Press("build Wall");
    Play(1);
    ASSERT_TRUE(Building().CurrentPlaceable());
    TakePicture("cabin-allowed");
    const auto& cabin = Cabin().Owner();
    // Compared in the cabin's own frame, so the expected numbers hold however the cabin stands in
    // the world. The height of 0.30 is the one AddFinished walls are given too.
    const Vec3 place = cabin.PointToLocal(Building().CurrentPlaceable()->Owner().Position());
    EXPECT_NEAR(place.x, 1.94f, 0.01f);
    EXPECT_NEAR(place.y, 0.30f, 0.01f);

    Press("place piece");
    Frames(2);
    ASSERT_EQ(Cabin().Buildables().size(), parts + 1);
    // Taken before delivery, so the same wall is followed from preview to finished.
    const auto& wall = *Cabin().Buildables().back();
    EXPECT_EQ(wall.ActivationState(), BuildableActivationState::Preview);
    Play(0.5f);
    TakePicture("cabin-waiting");
    Deliver();
    EXPECT_EQ(wall.ActivationState(), BuildableActivationState::Placed);
    // A wall takes three planks and one log: 6 - 3 = 3 and 3 - 1 = 2 are left.
    EXPECT_EQ(Count("Plank"), 3);
    EXPECT_EQ(Count("Log"), 2);
    Play(1);
    TakePicture("cabin-wall");
}

TEST_F(CabinTest, CabinCanBeBuiltUpToTheRidge) {
    struct Step {
        const char* piece;
        Vec3 from;
        float yaw, pitch;
    };
    const auto before = Cabin().Buildables().size();
    // The order matters: a roof is refused without a wall to rest on, and a gable without a roof
    // above it.
    for (const auto& [piece, from, yaw, pitch] : {
             Step{"Wall", {0.3f, 0, -0.8f}, 90, 0},
             {"Wall", {0.3f, 0, 0.8f}, 90, 0},
             {"Window wall", {1, 0, -0.2f}, 180, 0},
             {"Roof", {1, 0, 0.6f}, 180, -35},
             {"Roof", {1, 0, -0.6f}, 0, -35},
             {"Left gable", {0, 0, -0.9f}, 90, -35},
             {"Right gable", {0, 0, 0.9f}, 90, -35},
             {"Ridge", {0.6f, 0, 0}, 90, -70},
         }) {
        SCOPED_TRACE(piece);
        Build(piece, from, yaw, pitch);
        EXPECT_EQ(Cabin().Buildables().back()->ActivationState(), BuildableActivationState::Placed);
    }
    // If a piece were refused, the last part would still be the finished one before it and pass
    // the check in the loop. The total of eight catches that.
    EXPECT_EQ(Cabin().Buildables().size(), before + 8);

    // Walks straight ahead for two seconds and returns where the player ended up, in cabin
    // coordinates. The key has to be released, or he would still be walking when the next check
    // begins.
    const auto walk = [this](Vec3 from, float yaw) {
        const auto& cabin = Cabin().Owner();
        Me().characterMotor->Teleport(cabin.PointToWorld(from));
        Me().lookHandler->SetLook(cabin.Euler().y + yaw, 10);
        Play(0.3f);
        Engine::Input::FeedKey(Engine::KeyCode::W, true);
        Play(2);
        Engine::Input::FeedKey(Engine::KeyCode::W, false);
        return cabin.PointToLocal(Me().Owner().Position());
    };
    constexpr Vec3 AtTheDoor{-1, 0.05f, -3.2f}, Middle{0, 0.35f, 0};
    EXPECT_LT(walk(AtTheDoor, 0).z, -2) << "it is closed";
    Press("interact");
    Play(1.5f);
    // From z = -3.2 he was stopped before -2 by the closed door; now he must get past the middle
    // of the cabin.
    EXPECT_GT(walk(AtTheDoor, 0).z, 0);
    for (const float corner : {45.0f, 135.0f, 315.0f}) {
        const Vec3 reached = walk(Middle, corner);
        // The smaller of the two distances must be large, so sliding along one wall without
        // reaching the corner isn't enough. The corner at 225 is left out, as it lies on the side
        // of the door.
        EXPECT_GT(std::min(std::abs(reached.x), std::abs(reached.z)), 1.5f) << "caught on the way to " << corner;
    }
    // The way out is checked with the door still open from before.
    EXPECT_LT(walk({-1, 0.35f, 0}, 180).z, -3);
    Stand({10.5f, 0.1f, 8}, 305, -5);
    TakePicture("cabin-finished");
    Press("Book");
    Play(1);
    Press("chapter By hand");
    Play(0.2f);
    TakePicture("book-by-hand");
}

TEST_F(CabinTest, DoorWallCannotReplaceAFinishedWall) {
    constexpr Vec3 Corner{0.3f, 0, 0.8f};
    Build("Wall", Corner, 90);
    const auto before = Cabin().Buildables().size();
    Build("Door wall", Corner, 90);
    ASSERT_EQ(Cabin().Buildables().size(), before);
    // After the refusal the first wall must still be the newest part, with its name and state
    // unchanged.
    const auto& wall = *Cabin().Buildables().back();
    EXPECT_EQ(wall.m_PlaceableName, "Wall");
    EXPECT_EQ(wall.ActivationState(), BuildableActivationState::Placed);
}

TEST_F(CabinTest, WallOnANewFloorIsRefusedInFrontOfAnExistingWall) {
    // StandInCabin adds 0.35 to the height, so -0.3 puts the player at 0.05, outside at ground
    // level instead of on the floor.
    Build("Foundation", {1, -0.3f, 4.5f}, 180, 29);
    const auto before = Cabin().Buildables().size();
    Build("Door wall", {1, 0, 3.7f}, 180, 45);
    EXPECT_EQ(Cabin().Buildables().size(), before);
    EXPECT_TRUE(IsTold("InTheWay"));
}

TEST_F(CabinTest, AWallNeedsAFloor) {
    Stand({-8, 0.1f, -1}, 150, 25);
    Choose("Wall");
    Press("place piece");
    Frames(2);
    // Still one structure: the refused wall didn't start a building of its own.
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 1u);
    EXPECT_TRUE(IsTold("JoinsOthers"));
    TakePicture("cabin-refused");
    const auto& cabin = Cabin().Owner();
    Stand(cabin.PointToWorld({0, 0.1f, -9.5f}), cabin.Euler().y, 0);
    Play(0.5f);
    Press("place piece");
    Frames(2);
    EXPECT_TRUE(IsTold("ComeCloser"));
    // One step on from the wall is the window wall; two steps back pass the wall again and reach
    // the foundation.
    Press("next piece");
    EXPECT_EQ(Building().CurrentPlaceable()->m_PlaceableName, "Window wall");
    for (int i = 0; i < 2; ++i) Press("previous piece");
    EXPECT_EQ(Building().CurrentPlaceable()->m_PlaceableName, "Foundation");
}

TEST_F(CabinTest, PlayerCanBuildAllFourWallsFromTheMiddleOfTheFloor) {
    constexpr Vec3 Hut(-8, 0.1f, -4.4f);
    AddFinished("Foundation", Hut, 0);
    const auto isSeen = [] { return Building().CurrentPlaceable()->Owner().Get<Engine::MeshRenderer>()->Enabled(); };
    for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
        Stand(Hut + Vec3(0, 0.35f, 0), side);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
        Play(0.2f);
        EXPECT_TRUE(Building().CanPlace() && isSeen()) << side;
        Building().EndBuilding();
        // The finished wall replaces the one just offered, so each further side is tried with more
        // of the room closed.
        AddFinished("Wall", Hut + Engine::FromEuler({0, side, 0}) * Vec3(0, 0.3f, 0.94f), side);
    }
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
    Play(0.2f);
    TakePicture("hut-walls");
    // All four edges are taken now. The preview must be hidden as well as refused.
    EXPECT_FALSE(Building().CanPlace());
    EXPECT_FALSE(isSeen()) << "it would stand across the room";
}

TEST_F(CabinTest, InnerWallIsNotOfferedThroughTheOuterWall) {
    for (const float z : {-3.0f, -1.0f}) {
        AddFinished("Foundation", {-6, 0, z}, 0);
        // The walls stand on the +x edges, -6 + 0.94 = -5.06. The player is outside them at x =
        // -4, looking along -x at the seam between the two floors at z = -2, where an inner wall
        // could go.
        AddFinished("Wall", {-5.06f, 0.3f, z}, 90);
    }
    Stand({-4, 0.1f, -2}, 270, -20);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
    Play(0.1f);
    EXPECT_FALSE(Building().CanPlace());
}

TEST_F(CabinTest, WallIsOfferedWhenThePlayerStandsCloseToTheEdgeOfTheFloor) {
    constexpr Vec3 Hut(-8, 0.1f, -4.4f);
    AddFinished("Foundation", Hut, 0);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
    for (const float fromEdge : {0.42f, 0.46f, 0.5f, 0.54f}) {
        for (const float down : {15.0f, 20.0f, 25.0f}) {
            // The floor reaches 1 m from its centre, so 0.42 m from the edge is z = 0.58, only
            // 0.36 m from where the wall will stand.
            Stand(Hut + Vec3(0, 0.35f, 1 - fromEdge), 0, down);
            EXPECT_TRUE(Building().CanPlace()) << fromEdge << " m from the edge, " << down << " degrees down";
        }
    }
    TakePicture("wall-close-up");
}

}  // namespace
}  // namespace Velmora
