/*
 * Checks where roofs, gables, half walls and ridges may go, and what the player is told when they
 * may not. Most scenes are a small hut of finished parts away from the cabin; the player then
 * looks at a spot with a piece in hand, and CanPlace or the preview's position gives the answer.
 * Tests in the cabin itself go through Build and compare the number of parts instead. Hut, floor
 * and roof positions are world coordinates, and a side is named by the yaw that faces it, with 0
 * along +z.
 */
#include <algorithm>
#include <cmath>
#include <utility>
#include <vector>

#include "content/scenes/Building.h"
#include "engine/render/MeshRenderer.h"
#include "engine/ui/Label.h"
#include "tests/game/CabinPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using namespace Trekmont::BuildingSystem;

/// The pieces that close a house above its walls.
class CabinRoofTest : public CabinPlayTest {};

TEST_F(CabinRoofTest, SecondRoofAtACornerIsRefused) {
    constexpr Vec3 Corner{0.3f, 0, 0.8f};
    Build("Wall", Corner, 90);
    Build("Roof", Corner, 30, -35);
    const auto before = Cabin().Buildables().size();
    // The first roof is the newest part at this point. It is held on to because its outline is
    // checked after the second attempt.
    const auto& roof = Cabin().Buildables().back()->Owner();
    Build("Roof", Corner, 90, -35);
    EXPECT_EQ(Cabin().Buildables().size(), before);
    EXPECT_TRUE(IsTold("InTheWay"));
    EXPECT_GT(roof.Get<Engine::MeshRenderer>()->outline.a, 0) << "this one is in the way";
    TakePicture("cabin-second-roof");
}

TEST_F(CabinRoofTest, EachSideOfALoneRoofTakesOnlyThePieceThatClosesIt) {
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    AddFinished("Roof", Hut + Vec3(0, 2.7f, 0), 0);
    std::vector<std::pair<std::string, float>> fitting;
    // The results are gathered in loop order, piece first and then side, and the comparison below
    // depends on that order. The ridge is tried as well and must fit on no side of a single roof.
    for (const char* piece : {"Left gable", "Right gable", "Half wall", "Ridge"}) {
        for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
            Stand(Hut + Vec3(0, 0.35f, 0), side, -50);
            Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
            Play(0.1f);
            if (!Building().CanPlace()) continue;
            fitting.emplace_back(piece, side);
            TakePicture("hut-" + fitting.back().first);
        }
    }
    // With the roof at yaw 0, nothing fits at side 0, which is its low edge. The sides are
    // therefore also angles relative to the roof.
    EXPECT_EQ(fitting, (decltype(fitting){{"Left gable", 270}, {"Right gable", 90}, {"Half wall", 180}}));
}

TEST_F(CabinRoofTest, HalfWallGoesOnTheWallInViewNotOnTheWallBehindIt) {
    // Both walls lie straight ahead of the player: the hut's at z = -3 + 0.94 = -2.06, the next
    // room's at -1 + 0.94 = -0.06. Only the nearer one has a roof above it.
    constexpr Vec3 Hut(-8, 0, -3), NextRoom(-8, 0, -1);
    BuildHut(Hut);
    AddFinished("Foundation", NextRoom, 0);
    AddFinished("Wall", NextRoom + Vec3(0, 0.3f, 0.94f), 0);
    // Turned by 180, the roof has the side that takes a half wall at yaw 0, where the player
    // looks.
    AddFinished("Roof", Hut + Vec3(0, 2.7f, 0), 180);
    Stand(Hut + Vec3(0, 0.35f, 0), 0, -35);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Half wall"));
    Play(0.1f);
    EXPECT_TRUE(Building().CanPlace()) << "there is no roof over the other";
}

TEST_F(CabinRoofTest, EachRoomCanCloseItsOwnRoofAboveASharedWall) {
    constexpr Vec3 Owner(-8, 0, -3), Other(-8, 0, -1), Top(0, 2.7f, 0);
    // Takes the side of the wall relative to the roof's own yaw and gives the piece that closes
    // it, or null at the low edge. The angles are compared exactly, which works because they are
    // whole multiples of 90.
    const auto findClosing = [](float roofToWall) {  // nothing is open at the low edge of a roof
        const std::pair<float, const char*> all[] = {
            {90.0f, "Right gable"}, {180.0f, "Half wall"}, {270.0f, "Left gable"}};
        const auto* found = std::ranges::find(all, roofToWall, [](const auto& closing) { return closing.first; });
        return found == std::end(all) ? nullptr : found->second;
    };
    for (const Vec3 floor : {Owner, Other}) AddFinished("Foundation", floor, 0);
    AddFinished("Wall", Owner + Vec3(0, 0.3f, 0.94f), 0);
    // Two floors and one wall are the common start of all sixteen combinations. Each pass removes
    // parts from the back until this number is left, so the roofs and closing pieces of one pass
    // don't reach the next.
    const auto before = Cabin().Buildables().size();
    for (const float first : {0.0f, 90.0f, 180.0f, 270.0f}) {
        for (const float second : {0.0f, 90.0f, 180.0f, 270.0f}) {
            SCOPED_TRACE(std::to_string(first) + " and " + std::to_string(second));
            AddFinished("Roof", Owner + Top, first);
            AddFinished("Roof", Other + Top, second);
            const auto close = [&](Vec3 room, float side, float roof) {
                // Adding 360 keeps the angle from going negative: side 0 under a roof at 270 gives
                // 90, a right gable. Side 0 under a roof at 0 gives 360, which fmod turns into 0,
                // the low edge.
                const char* piece = findClosing(std::fmod(360 + side - roof, 360.0f));
                if (!piece) return;
                Me().characterMotor->Teleport(room + Vec3(0, 0.35f, 0));
                Me().lookHandler->SetLook(side, -45);
                Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
                Frames(2);
                EXPECT_TRUE(Building().CanPlace()) << piece << " seen towards " << side;
                const Vec3 place = Building().CurrentPlaceable()->Owner().Position();
                // The owner's piece belongs at z = -3 + 0.94 = -2.06 and the other room's at -1 -
                // 0.94 = -1.94. They are only 0.12 apart on the same wall, so the narrow tolerance
                // is what tells one room's place from the other's.
                EXPECT_NEAR(std::abs(place.z - room.z), 0.94f, 0.01f) << "below its own roof";
                Building().PlaceObject();
                Building().EndBuilding();
            };
            close(Owner, 0, first);
            // Here both roofs turn their half wall side to the shared wall: 0 - 180 and 180 - 0
            // both come to 180. The first half wall serves both, so no second one is asked for.
            const bool isRidge = first == 180 && second == 0;  // one wall closes both rooms
            if (!isRidge) close(Other, 180, second);
            if (first == 90 && second == 90) TakePicture("rooms-in-a-row");
            if (first == 90 && second == 270) TakePicture("rooms-crossed");
            while (Cabin().Buildables().size() > before) Cabin().RemovePart(*Cabin().Buildables().back());
            Frames(1);
        }
    }
}

TEST_F(CabinRoofTest, RoomEnclosedByItsNeighboursWallsCanHaveARoof) {
    constexpr Vec3 Room(-8, 0, -1), Top(0, 2.7f, 0);
    AddFinished("Foundation", Room, 0);
    // Returns where the preview stands, whether or not it may be placed there, so CanPlace has to
    // be checked separately.
    const auto look = [this](Vec3 from, float yaw, float pitch) {
        Me().characterMotor->Teleport(from);
        Me().lookHandler->SetLook(yaw, pitch);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Roof"));
        Frames(2);
        return Building().CurrentPlaceable()->Owner().Position();
    };
    // With a floor but no walls yet, the attempt must fail for want of a wall.
    look(Room + Vec3(0, 0.35f, 0), 150, 0);
    Building().PlaceObject();
    Frames(2);
    EXPECT_TRUE(IsTold("RestsOnWall"));
    for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
        const Vec3 out = Engine::FromEuler({0, side, 0}) * Engine::Forward;
        // A neighbour's floor is centred 2 m away and its wall stands 0.94 m from that centre, so
        // 2 - 0.94 = 1.06 m from this room, turned round to face it.
        AddFinished("Wall", Room + out * 1.06f + Vec3(0, 0.3f, 0), side + 180);
    }
    EXPECT_LT(glm::distance(look(Room + Vec3(0, 0, 3), 180, -20), Room + Top), 0.01f) << "not over the meadow";
    for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
        SCOPED_TRACE(side);
        const Vec3 out = Engine::FromEuler({0, side, 0}) * Engine::Forward;
        // Neighbours pile up from pass to pass, so in the last one the room has roofs on all four
        // sides and its own place must still be found.
        AddFinished("Foundation", Room + out * 2.0f, 0);
        AddFinished("Roof", Room + out * 2.0f + Top, side + 180);
        EXPECT_LT(glm::distance(look(Room + Vec3(0, 0.35f, 0), side, -40), Room + Top), 0.01f);
        EXPECT_TRUE(Building().CanPlace());
    }
}

TEST_F(CabinRoofTest, PlayerAimsAtAWallToBuildOnTopOfIt) {
    constexpr Vec3 Hut(-8, 0, -1), Inside(0, 0.35f, 0), Outside(0, 0.1f, 2.5f), Front(0, 1.5f, 0.94f);
    BuildHut(Hut);
    const auto isOffered = [&](const char* piece, Vec3 from, Vec3 wall) {
        Stand(Hut + from, 0);
        // Stand only settles the player; Face then turns the view to the wall, because the angle
        // differs with each starting point.
        Face(Hut + wall);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(piece));
        Play(0.1f);
        return Building().CanPlace();
    };
    EXPECT_TRUE(isOffered("Roof", Outside, Front));
    EXPECT_TRUE(isOffered("Roof", Inside, Front));
    auto& ceiling = Scenes::Add("ceiling");
    // The board hangs at 2.4 m, below the roof's place at 2.7 m, so it comes between that place
    // and a player inside.
    AddSolid(ceiling, "board", Engine::Layers::Wall, Hut + Vec3(0, 2.4f, 0), {1.8f, 0.05f, 1.8f});
    EXPECT_FALSE(isOffered("Roof", Inside, Front)) << "it hides the place";
    Press("place piece");
    Frames(2);
    // The walls are all there, so the message must speak of the view and not of a missing support.
    EXPECT_TRUE(IsTold("OutOfSight"));
    EXPECT_FALSE(IsTold("RestsOnWall"));
    TakePicture("out-of-sight");
    // The board has to go before the gable is tried, or it could hide that place too.
    ceiling.SetActive(false);
    AddFinished("Roof", Hut + Vec3(0, 2.7f, 0), 0);
    // The point at x = -0.94 is on the wall at side 270, where a left gable fits a roof at yaw 0.
    EXPECT_TRUE(isOffered("Left gable", Inside, {-0.94f, 1.5f, 0}));
}

TEST_F(CabinRoofTest, PlayerAimsAtTheSkyBetweenTheWallsToCloseTheRoof) {
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Roof"));
    // The same roof stays in hand while the player turns. Every second view goes towards a corner,
    // between two walls.
    for (float yaw = 0; yaw < 360; yaw += 45) {
        Stand(Hut + Vec3(0, 0.35f, 0), yaw, -45);
        EXPECT_TRUE(Building().CanPlace()) << yaw;
    }
}

TEST_F(CabinRoofTest, PieceThatFitsInViewGoesBeforeAPlaceAboveThePicture) {
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    AddFinished("Roof", Hut + Vec3(0, 2.7f, 0), 0);
    // From outside the +x wall the player looks along -x and slightly to -z, towards the edge at z
    // = -0.94 from the hut's centre, which is where this roof takes its half wall.
    Stand(Hut + Vec3(2.5f, 0.1f, -0.5f), 255, -30);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Half wall"));
    Play(0.1f);
    EXPECT_TRUE(Building().CanPlace());
}

TEST_F(CabinRoofTest, PlayerLookingDownIsToldThatThePlaceForTheRoofIsOutOfSight) {
    constexpr Vec3 Hut(-8, 0, -1);
    BuildHut(Hut);
    // A pitch of 75 is steeply down, while the place for the roof is overhead. The hut has its
    // four walls, so nothing but the view stands in the way.
    Stand(Hut + Vec3(0, 0.35f, 0), 0, 75);
    Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Roof"));
    Play(0.1f);
    Press("place piece");
    Frames(2);
    EXPECT_TRUE(IsTold("OutOfSight"));
    EXPECT_FALSE(IsTold("RestsOnWall"));
}

TEST_F(CabinRoofTest, PlayerIsToldThatARoofNeedsAWall) {
    constexpr Vec3 Room(-8, 0, -1), Top(0, 2.7f, 0);
    AddFinished("Foundation", Room, 0);
    for (const float side : {0.0f, 90.0f, 180.0f, 270.0f}) {
        const Vec3 arm = Room + Engine::FromEuler({0, side, 0}) * Vec3(0, 0, 2);
        AddFinished("Foundation", arm, 0);
        // The wall towards the middle room is left out, so that room is surrounded by roofs but
        // has no wall at any of its edges.
        for (const float turn : {-90.0f, 0.0f, 90.0f}) {
            const float yaw = side + turn;
            AddFinished("Wall", arm + Engine::FromEuler({0, yaw, 0}) * Vec3(0, 0.3f, 0.94f), yaw);
        }
        AddFinished("Roof", arm + Top, side);
    }
    for (const float yaw : {0.0f, 45.0f}) {
        SCOPED_TRACE(yaw);
        Stand(Room + Vec3(0, 0.35f, 0), yaw, -40);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName("Roof"));
        Play(0.1f);
        Building().PlaceObject();
        Frames(2);
        EXPECT_TRUE(IsTold("RestsOnWall"));
        EXPECT_FALSE(IsTold("InTheWay"));
        Building().EndBuilding();
        // IsTold asks for a message, not for the attempt that raised it, so time passes before the
        // second view.
        Play(6);
    }
}

TEST_F(CabinRoofTest, RoofAcceptsOnlyTheGableThatFitsItsSlope) {
    const auto isRefused = [this](const char* piece, Vec3 from, float yaw) {
        const auto before = Cabin().Buildables().size();
        Build(piece, from, yaw, -35);
        // Both conditions count: nothing was added, and the slope was the reason given. Build
        // hands out materials first, so a lack of them isn't what stops the piece.
        return Cabin().Buildables().size() == before && IsTold("FitsBelowSlope");
    };
    EXPECT_TRUE(isRefused("Left gable", {-1, 0, 0}, 180)) << "the roof's low edge is there";
    Play(5);

    Build("Wall", {0.3f, 0, -0.8f}, 90);
    EXPECT_TRUE(isRefused("Left gable", {0, 0, -0.9f}, 90)) << "there is no roof yet";
    TakePicture("gable-without-roof");
    Build("Window wall", {1, 0, -0.2f}, 180);
    Build("Roof", {1, 0, 0.6f}, 180, -35);
    Play(5);
    // Place and view are the same as for the left gable below; only the piece differs.
    EXPECT_TRUE(isRefused("Right gable", {0, 0, -0.9f}, 90)) << "it rises the other way";
    EXPECT_FALSE(isRefused("Left gable", {0, 0, -0.9f}, 90));
}

TEST_F(CabinRoofTest, GableIsFinishedOrRemovedTogetherWithItsSupport) {
    struct Step {
        const char* piece;
        Vec3 from;
        float yaw, pitch;
    };
    Build("Wall", {0.3f, 0, 0.8f}, 90);
    Build("Window wall", {1, 0, -0.2f}, 180);
    Build("Roof", {1, 0, 0.6f}, 180, -35);
    // Build gives two logs and four planks each time and leaves what isn't used. The stock must be
    // empty, because the checks below count planks down to zero.
    for (const char* rest : {"Log", "Plank"}) Me().Inventory()->RemoveItems(rest, Count(rest), Items::Everything);
    const auto layOut = [this](const Step& step) {
        StandInCabin(step.from, step.yaw, step.pitch);
        Building().StartBuilding(Trekmont::PlaceableDatabase::GetPlaceableByName(step.piece));
        Play(0.2f);
        Press("place piece");
        Frames(2);
    };
    // A gable needs both a wall below and a roof above. The first pair leaves the roof unfinished,
    // the second the wall.
    for (const auto& [holder, gable] : {
             std::pair{Step{"Roof", {1, 0, -0.6f}, 0, -35}, Step{"Right gable", {0, 0, 0.9f}, 90, -35}},
             {Step{"Wall", {0.3f, 0, -0.8f}, 90, 0}, Step{"Left gable", {0, 0, -0.9f}, 90, -35}},
         }) {
        SCOPED_TRACE(holder.piece);
        const auto before = Cabin().Buildables().size();
        const auto layOutBoth = [&] {
            layOut(holder);
            layOut(gable);
            ASSERT_EQ(Cabin().Buildables().size(), before + 2);
            // Five planks are just enough for both pieces: a wall takes three, which leaves two
            // for the gable. Without a log the holder stays unfinished, and the gable has to wait
            // with it although its planks are paid.
            Give("Plank", 5);
            Deliver();
            ASSERT_EQ(Count("Plank"), 0);
            EXPECT_EQ(Cabin().Buildables().back()->ActivationState(), BuildableActivationState::Preview)
                << "what holds it still needs a log";
        };
        layOutBoth();
        TakePicture("gable-waits");
        EXPECT_EQ(Scenes::FindObject("give up")->Find("label")->Get<Engine::Label>()->Text(), "Remove both");
        Press("give up");
        Frames(2);
        EXPECT_EQ(Cabin().Buildables().size(), before);

        // The second round starts without planks again. If giving up had returned the five, ten
        // would be in stock and the count in layOutBoth would not reach zero.
        layOutBoth();
        Give("Log", 1);
        Deliver();
        EXPECT_EQ(Cabin().Buildables().back()->ActivationState(), BuildableActivationState::Placed);
    }
}

}  // namespace
}  // namespace Velmora
