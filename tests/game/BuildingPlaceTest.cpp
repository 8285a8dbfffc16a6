/*
 * Places pieces as a player would: he stands at a spot, looks along a yaw and pitch, takes a piece
 * in hand and tries to put it down. Results are read from CanPlace() after a short Play, or from
 * the number of StructureManager objects after "place piece". The scene starts with one structure,
 * the cabin, so a count of 1 means a refusal and 2 means that one new house was begun. Refusals
 * also show in the keys given to IsTold and in the outline of the object in the way. Time or
 * frames must pass between moving, pressing and checking.
 */
#include <algorithm>
#include <cmath>
#include <utility>

#include "content/scenes/Building.h"
#include "engine/physics/Collider.h"
#include "engine/render/MeshRenderer.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/World/WorldEvents.h"
#include "tests/game/CabinPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using namespace Trekmont::BuildingSystem;

/// Where pieces may be placed.
class BuildingPlaceTest : public CabinPlayTest {};

TEST_F(BuildingPlaceTest, PieceCannotBePlacedOutOfSight) {
    constexpr Vec3 Hut(-8, 0, -1);
    AddFinished("Foundation", Hut, 0);
    // Building is started afresh at each call, so no answer hangs on the pitch tried before.
    // Positive pitch looks down: -30 looks up, 8 is almost level, and 25 meets the ground a little
    // way ahead.
    const auto isOffered = [&](float pitch) {
        Stand(Hut + Vec3(0, 0.35f, 0), 180, pitch);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Foundation"));
        Play(0.1f);
        return Building().CanPlace();
    };
    EXPECT_FALSE(isOffered(-30)) << "it would lie below the picture";
    EXPECT_FALSE(isOffered(8)) << "nor does another house begin behind it";
    EXPECT_TRUE(isOffered(25));
    // Yaw 180 looks along negative z, so a wall at z -0.94 from the hut's middle stands in front
    // of the player. The pitch of 25 was accepted just before, so the wall alone makes the
    // difference.
    AddFinished("Wall", Hut + Vec3(0, 0.3f, -0.94f), 180);
    EXPECT_FALSE(isOffered(25)) << "it would lie behind the wall";
}

TEST_F(BuildingPlaceTest, PieceAppearsWhereThePlayerLooks) {
    const Vec3 cabin = Cabin().Owner().Position();
    for (const char* name : {"Foundation", "Wall"}) {
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(name));
        for (float around = 0; around < 360; around += 45) {
            for (const float past : {-40.0f, 40.0f}) {
                // Steps 7 units back from the cabin against the direction of `around`, so that
                // this yaw would look straight at it. For 0 that is cabin - (0, 0, 7). Adding -40
                // or 40 then turns the view past either side.
                const Vec3 from = cabin - Engine::FromEuler({0, around, 0}) * Vec3(0, 0, 7);
                Stand({from.x, 0.1f, from.z}, around + past, 10);
                const auto& eyes = *Me().ViewTransform();
                const auto& piece = dynamic_cast<Engine::Component&>(*Building().CurrentPlaceable()).Owner();
                // A piece straight ahead makes 90 degrees with the right axis of the view,
                // whatever its height. The tolerance lets it drift sideways to between 58 and 122
                // degrees.
                EXPECT_NEAR(Engine::Angle(eyes.Right(), piece.Position() - eyes.Position()), 90, 32)
                    << name << " from " << around << ", looking past the cabin by " << past;
            }
        }
    }
}

TEST_F(BuildingPlaceTest, NewHouseCanBeStartedOnlyOnFreeGround) {
    Stand({-8, 0.1f, -1}, 180, 25);
    Choose("Foundation");
    TakePicture("cabin-new");
    Press("place piece");
    Frames(2);
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 2u);
    EXPECT_TRUE(Building().CurrentPlaceable()) << "the next one is in hand";

    // Nothing is chosen again: the piece that stayed in hand after the first placement is the one
    // refused here, so the count stays at 2.
    Stand({-2.2f, 0.1f, 3.4f}, 10, 25);
    TakePicture("cabin-denied");
    Press("place piece");
    Frames(2);
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 2u) << "the fire is in the way";
    EXPECT_TRUE(IsTold("InTheWay"));
    Press("cancel building");
    Frames(2);
    EXPECT_FALSE(Building().CurrentPlaceable());
}

TEST_F(BuildingPlaceTest, PieceCannotBePlacedInMidAir) {
    auto& rock = Scenes::Add("rock");
    rock.SetPosition({-8, 1, -1});
    // The box is 2 high and centred on y 1, so its top is at 2 and the player stands on it at 2.1.
    // Looking level from there leaves the piece without ground beneath it.
    rock.Add<Engine::BoxCollider>().SetSize({1, 2, 1});
    Stand({-8, 2.1f, -1}, 150, 0);
    Choose("Foundation");
    Press("place piece");
    Frames(2);
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 1u);
    EXPECT_TRUE(IsTold("Unsteady"));
}

TEST_F(BuildingPlaceTest, NothingIsBuiltOntoTheFireOrThroughTheBackpack) {
    const Vec3 fire = Scenes::FindFirst<Trekmont::Campfire>()->Owner().Position();
    const Vec3 backpack = Scenes::FindObject("backpack")->Position();
    for (const Vec3 thing : {fire, backpack}) {
        for (const char* piece : {"Foundation", "Crate", "Log bench", "Standing torch", "SleepingBag"}) {
            // The thing lies 0.3 to the side and 2 ahead; atan(0.3 / 2) is about 8.5 degrees, so a
            // yaw of 9 looks almost straight at it.
            Stand(thing + Vec3(-0.3f, 0.1f, -2), 9, 38);
            Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
            Play(0.1f);
            TakePicture(std::string(thing == fire ? "fire-" : "backpack-") + piece);
            EXPECT_FALSE(Building().CanPlace()) << piece;
        }
    }
}

TEST_F(BuildingPlaceTest, PieceCannotBePlacedBehindAnObstacle) {
    constexpr Vec3 Here{-8, 0.1f, -1};
    // Returns the number of structures, not whether building worked, so callers compare it with
    // the count taken beforehand.
    const auto build = [&] {
        Stand(Here, 180, 25);
        Choose("Foundation");
        Press("place piece");
        Frames(2);
        return Scenes::FindAll<StructureManager>().size();
    };
    auto& machine = Scenes::Add("machine");
    AddSolid(machine, "side", Engine::Layers::Interactable, Here + Vec3(0, 1, -1), {0.3f, 2, 0.3f});
    const auto before = Scenes::FindAll<StructureManager>().size();
    EXPECT_EQ(build(), before);
    EXPECT_TRUE(IsTold("InTheWay"));
    Press("cancel building");
    // The same spot, view and piece now succeed, which shows that the machine was the only thing
    // in the way.
    machine.SetActive(false);
    EXPECT_EQ(build(), before + 1);
}

TEST_F(BuildingPlaceTest, NothingIsBuiltBeyondTheFence) {
    Stand({15.5f, 0.1f, -1}, 117);
    // Chosen once for both angles, so the second attempt needs the refused piece to be still in
    // hand.
    Choose("Foundation");
    for (const float down : {10.0f, 30.0f}) {  // aimed well behind the fence, and through it
        Me().lookHandler->SetLook(117, down);
        Play(0.3f);
        Press("place piece");
        Frames(2);
        EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 1u) << down;
    }
    EXPECT_TRUE(IsTold("InTheWay"));
}

TEST_F(BuildingPlaceTest, ObjectInTheWayOfAPieceIsHighlighted) {
    const auto& shoes = *Scenes::FindObject("Pickup Spring shoes")->GetInChildren<Engine::MeshRenderer>();
    Stand(shoes.Owner().Position() - Vec3(0, 0, 3), 0, 30);
    Choose("Foundation");
    Press("place piece");
    Play(0.3f);
    TakePicture("cabin-in-the-way");
    // An alpha above 0 means that an outline is drawn. It is there 0.3 after the refusal and must
    // be gone 2 later, so the highlight ends by itself.
    EXPECT_GT(shoes.outline.a, 0);
    Play(2);
    EXPECT_EQ(shoes.outline.a, 0);
}

TEST_F(BuildingPlaceTest, NoBushGrowsThroughAFloor) {
    // Looked up afresh at each use, so that the checks after SaveAndContinue see the bush of the
    // continued game rather than an object from before.
    const auto findBush = [] { return Scenes::FindObject("bush_1")->Parent(); };  // the one with berries
    const Vec3 place = findBush()->Position();
    auto& floor = Cabin().AddPart(*Trekmont::PlaceableDatabase::GetPlaceableByName("Foundation"), place,
                                  Engine::FromEuler({0, 30, 0}), true);
    Stand(place + Vec3(0, 0.1f, -4), 0, 15);
    TakePicture("bush-before-floor");
    EXPECT_TRUE(findBush()->ActiveSelf()) << "the floor isn't built yet";
    // Only the change to Placed may hide the bush. Don't use `floor` after SaveAndContinue, as it
    // refers to the part made before loading.
    floor.SetActivationState(BuildableActivationState::Placed, true);
    Play(0.3f);
    TakePicture("bush-after-floor");
    EXPECT_FALSE(findBush()->ActiveSelf());
    SaveAndContinue();
    // A fatal assertion inside a helper only leaves the helper, so the test has to stop here
    // itself.
    if (HasFatalFailure()) return;
    EXPECT_FALSE(findBush()->ActiveSelf());
    // The floor was added last, so it is the last part. The bush comes back, which means that it
    // was switched off and not destroyed.
    Cabin().RemovePart(*Cabin().Buildables().back());
    Frames(2);
    EXPECT_TRUE(findBush()->ActiveSelf());
}

TEST_F(BuildingPlaceTest, FoundationNeedsRoomForItsWalls) {
    Stand({-8, 0.1f, -1}, 180, 25);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Foundation"));
    Play(0.1f);
    const auto& place = dynamic_cast<Engine::Component&>(*Building().CurrentPlaceable()).Owner();
    auto& stall = Scenes::Add("stall");
    // Foundations side by side lie 2 apart, so a floor reaches about 1 from its middle. The
    // counter is 0.2 wide: at 1.11 it begins at 1.01, just outside the floor, and is still refused
    // because a wall would need that room.
    AddSolid(stall, "counter", Engine::Layers::Wall, {0, 1, 0}, {0.2f, 0.6f, 0.2f});
    auto& bench = Scenes::Add("bench");
    AddSolid(bench, "seat", Engine::Layers::Furniture, {0, 0.34f, 0}, {0.2f, 0.2f, 0.2f});
    auto& torch = Trekmont::PlaceableDatabase::GetPlaceableByName("Standing torch")->Make();
    torch.Get<Buildable>()->SetActivationState(BuildableActivationState::Placed, false);
    for (auto* thing : {&stall, &bench, &torch}) {
        for (const auto& [away, fits] : {std::pair{1.5f, true}, {1.11f, false}}) {
            // Measured in the piece's own space, so the distance holds whichever way the piece
            // faces.
            thing->SetPosition(place.PointToWorld({away, 0, 0}));
            Play(0.1f);
            EXPECT_EQ(Building().CanPlace(), fits) << thing->name << " at " << away;
        }
        // Switched off before the next one is tried, or it would go on blocking the place and the
        // next 1.5 would fail.
        thing->SetActive(false);
    }
    auto& tree = Scenes::Add("tree");
    // These leaves hang at about 3.2, above the walls. At 1.11 they are allowed, unlike the
    // counter; at 0.9 they span 0.8 to 1.0, reach over the floor and are refused.
    AddSolid(tree, "leaves", Engine::Layers::Wall, {0, 3.2f, 0}, {0.2f, 0.3f, 0.2f});
    for (const auto& [away, fits] : {std::pair{1.11f, true}, {0.9f, false}}) {
        tree.SetPosition(place.PointToWorld({away, 0, 0}));
        Play(0.1f);
        EXPECT_EQ(Building().CanPlace(), fits) << "they may touch the roof's edge";
    }
}

TEST_F(BuildingPlaceTest, PlayerCanExtendTheCabinFromTheEdgeOfItsFloor) {
    constexpr Vec3 Hut(-8, 0, -1);
    AddFinished("Foundation", Hut, 0);
    // The torch stands 0.9 from the middle of its own floor and so about 1.1 from the middle of
    // the next one. A free-standing torch that near is refused, but one on the neighbouring floor
    // must not stop the cabin from growing.
    auto& torch =
        Trekmont::PlaceableDatabase::GetPlaceableByName("Standing torch")->Make(Hut + Vec3(0.7f, 0.3f, -0.9f));
    torch.Get<Buildable>()->SetActivationState(BuildableActivationState::Placed, false);
    Stand(Hut + Vec3(0, 0.35f, -0.9f), 180, 25);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Foundation"));
    Play(0.1f);
    EXPECT_TRUE(Building().CanPlace());
}

TEST_F(BuildingPlaceTest, NothingIsBuiltIntoATreesLeaves) {
    auto trees = Scenes::FindAll<Trekmont::ResourceGathering::Gatherable>();
    // Picks the tree nearest to the world's origin. The first star follows the iterator and the
    // second the element it points at.
    auto& tree =
        **std::ranges::min_element(trees, {}, [](const auto* each) { return glm::length(each->Owner().Position()); });
    const Vec3 middle(0, 0, 6), trunk = tree.Owner().Position();
    // A level unit vector from the trunk towards `middle`; heights are left out so that the steps
    // along it stay on the ground. The floor is aimed 2 from the trunk and the player stands 4
    // from it, looking back at the tree.
    const Vec3 in = Engine::Normalized(Vec3(middle.x - trunk.x, 0, middle.z - trunk.z));
    const auto outwards = Engine::LookRotation(-in);
    const Vec3 place = Vec3(trunk.x, 0, trunk.z) + in * 2.0f;
    const float yaw = Engine::ToEuler(outwards).y;
    Stand(place + in * 2.0f, yaw, 40);
    Choose("Foundation");
    Press("place piece");
    Play(0.3f);
    TakePicture("floor-at-tree");
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 1u) << "the roof wouldn't fit";
    EXPECT_TRUE(IsTold("NoRoomAbove"));
    EXPECT_GT(tree.m_BaseVisuals->outline.a, 0);
    Press("cancel building");
    Play(1.5f);

    // Added straight to the cabin, past the refusal just seen, so that a wall can be tried on this
    // floor. `before` is taken afterwards and therefore counts the floor.
    Cabin().AddPart(*Trekmont::PlaceableDatabase::GetPlaceableByName("Foundation"), place, outwards, true);
    const auto before = Cabin().Buildables().size();
    const auto placeWall = [&] {
        Stand(place + in + Vec3(0, 0.35f, 0), yaw, 0);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Wall"));
        Play(0.3f);
        TakePicture("wall-at-tree");
        Press("place piece");
        Play(0.3f);
    };
    placeWall();
    EXPECT_EQ(Cabin().Buildables().size(), before);
    EXPECT_GT(tree.m_BaseVisuals->outline.a, 0);
    // Felling the tree is the only change between the two calls of placeWall, so the leaves were
    // what kept the wall out.
    tree.Damage(Trekmont::DamageInfo(100));
    Play(8);
    placeWall();
    EXPECT_EQ(Cabin().Buildables().size(), before + 1);
    Stand({0, 0.1f, 1}, 0);
    Trekmont::WorldManagement::WorldEvents::ShopOpens();
    EXPECT_TRUE(tree.IsSpent()) << "it doesn't grow into the wall";
}

TEST_F(BuildingPlaceTest, OnlyFreePiecesCanBeTurned) {
    const auto turn = [this](const char* piece) {
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
        Play(0.2f);
        const auto& object = Building().CurrentPlaceable()->Owner();
        const float before = object.Euler().y;
        Press("turn piece");
        Frames(2);
        // Brings the difference into -180 to 180, so a turn across the full circle still counts
        // right: from 350 to 35 gives -315, which becomes 45.
        return std::remainder(object.Euler().y - before, 360);
    };
    StandInCabin({0.3f, 0, -0.6f}, 90);
    EXPECT_NEAR(turn("Wall"), 0, 0.01f);
    Stand({-8, 0.1f, -1}, 180, 25);
    // Started once outside `turn` to see the angle it begins with: 0, although the player looks
    // along 180.
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Crate"));
    Play(0.2f);
    EXPECT_NEAR(Building().CurrentPlaceable()->Owner().Euler().y, 0, 0.01f) << "nobody has turned it";
    EXPECT_NEAR(turn("Crate"), 45, 0.01f);
}

TEST_F(BuildingPlaceTest, ThingThePlayerLooksAtIsStillOutlinedAfterARefusal) {
    const auto& log = MakeItem("Log")->Info().m_Pickup->Make({-8, 0.3f, -2.4f});
    Stand({-8, 0.1f, -1}, 180, 50);
    const auto& look = *log.GetInChildren<Engine::MeshRenderer>();
    // A copy, while `look` goes on following the renderer. The log must already be outlined here,
    // or getting the same outline back at the end would prove nothing.
    const auto before = look.outline;
    ASSERT_GT(before.a, 0);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Foundation"));
    Play(0.3f);
    Press("place piece");
    Frames(2);
    EXPECT_NE(look.outline, before) << "it is in the way";
    Play(2);
    EXPECT_EQ(look.outline, before);
}

TEST_F(BuildingPlaceTest, TwoQuickTapsPlaceOnePiece) {
    Stand({-8, 0.1f, -1}, 180, 25);
    Choose("Foundation");
    // Called directly with no frame in between, so the second call comes before the game has moved
    // on. One cabin and one new house make 2.
    Building().PlaceObject();
    Building().PlaceObject();
    Frames(2);
    EXPECT_EQ(Scenes::FindAll<StructureManager>().size(), 2u);
}

}  // namespace
}  // namespace Velmora
