/*
 * Checks path finding and walking agents on a small floor with a wall and a doorway. Ground and
 * walls are colliders that enter the mesh when it is baked, while shelves are obstacles cut out of
 * the finished mesh some time after they are placed or moved. Tests therefore place things, wait
 * or force the update, and only then ask for paths or send agents off. Agents move as the loop
 * runs, and are judged by where they end up, whether they still have a path, and sometimes by
 * every step between.
 */
#include "engine/navigation/Navigation.h"

#include <algorithm>

#include "engine/navigation/NavAgent.h"
#include "engine/navigation/NavObstacle.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"
#include "tests/engine/EngineTest.h"

namespace Engine {
namespace {

/// Two rooms of 10 x 10 m, joined by a doorway in the wall at z = 0.
class NavigationTest : public EngineTest {
protected:
    // The boxes must stand before the bake that reads them. The floor's top is at y = 0, from -5
    // to 5 in x and -10 to 10 in z. The walls cover x from -5 to -0.5 and from 0.5 to 5, which
    // leaves a doorway 1 m wide and 0.8 m deep.
    void SetUp() override {
        Physics::Start();
        Navigation::Start();
        Box(Layers::Ground, {0, -0.5f, 0}, {10, 1, 20});
        Box(Layers::Wall, {-2.75f, 1.5f, 0}, {4.5f, 3, 0.8f});
        Box(Layers::Wall, {2.75f, 1.5f, 0}, {4.5f, 3, 0.8f});
        Navigation::Bake({{-12, -1, -12}, {12, 3, 12}});
    }
    /// Waits until the holes of new obstacles are cut.
    static void Settle() { Loop::Run(0.5f); }
    static SceneObject& Box(int layer, Vec3 position, Vec3 size) {
        auto& object = Scenes::Add("box");
        object.SetLayer(layer);
        object.SetPosition(position);
        object.Add<BoxCollider>().SetSize(size);
        return object;
    }
    // Has an obstacle but no collider, so it changes the mesh without a new bake. The turn is in
    // degrees about the upright axis.
    static SceneObject& Shelf(Vec3 position, Vec3 size, float turn = 0) {
        auto& object = Scenes::Add("shelf");
        object.SetPose(position, FromEuler({0, turn, 0}));
        object.Add<NavObstacle>().size = size;
        return object;
    }
    static NavAgent& Agent(Vec3 position) {
        auto& object = Scenes::Add("agent");
        object.SetPosition(position);
        return object.Add<NavAgent>();
    }
};

TEST_F(NavigationTest, CompletePartialAndInvalidPathsAreDistinguished) {
    NavPath path;
    ASSERT_TRUE(Navigation::FindPath({-4, 0, -5}, {-4, 0, 5}, path));
    // Even touching the door post at x = -0.5, the way is 5.78 + 0.8 + 5.78 = 12.36 m, while a
    // straight line through the wall would be 10 m.
    EXPECT_GT(path.Length(), 12) << "through the door";
    EXPECT_LT(path.Length(), 14);
    EXPECT_NEAR(path.Corners().front().y, 0, 0.01f);
    EXPECT_FALSE(Navigation::Nearest({3, 0, 0}, 0.1f)) << "inside the wall";
    EXPECT_FALSE(Navigation::FindPath({0, 0, -5}, {0, 0, 50}, path)) << "nowhere near the mesh";
    EXPECT_EQ(path.Status(), PathStatus::Invalid);

    // Reaches from x = -1 to 1 and so fills the doorway. The path then ends on the near side, with
    // FindPath returning false although the path holds corners.
    Shelf({0, 0.5f, 0}, {2, 1, 1});
    Settle();
    EXPECT_FALSE(Navigation::FindPath({-4, 0, -5}, {-4, 0, 5}, path));
    EXPECT_EQ(path.Status(), PathStatus::Partial);
    EXPECT_LT(path.Corners().back().z, 0);
}

/// An agent that steps back for no reason gets stuck as soon as somebody is in its way.
TEST_F(NavigationTest, PathAcrossOpenFloorIsStraight) {
    // Lies between z = 5.5 and 5.9, clear of the paths at 6.8 to 7.3. Its hole still divides the
    // mesh near them, and those divisions must not bend a path.
    Shelf({-1, 0.5f, 5.7f}, {0.5f, 1, 0.4f});
    Settle();
    for (float x = -4.3f; x < 4.5f; x += 0.4f) {
        for (const float aside : {-0.6f, 0.0f, 0.6f}) {
            // The clamp keeps the goal half a metre from the floor's edge, where the mesh has no
            // room for an agent.
            const Vec3 from(x, 0, 6.8f), to(std::clamp(x + aside, -4.5f, 4.5f), 0, 7.3f);
            NavPath path;
            ASSERT_TRUE(Navigation::FindPath(from, to, path));
            EXPECT_NEAR(path.Length(), glm::distance(from, to), 0.01f) << x << ", " << aside;
        }
    }
}

TEST_F(NavigationTest, PathAvoidsAQueueUnlessThereIsNoOtherWay) {
    auto& queue = *Shelf({-1, 0.5f, 5}, {4, 1, 0.1f}).Get<NavObstacle>();
    queue.isPassable = true;
    Settle();
    NavPath path;
    ASSERT_TRUE(Navigation::FindPath({0.5f, 0, 4}, {0.5f, 0, 6}, path));
    // Straight through would be 2 m. Round the end of the queue at x = 1 it is at least 2.24 m,
    // and more with room for the shoulders.
    EXPECT_GT(path.Length(), 2.4f);
    ASSERT_TRUE(Navigation::FindPath({-1, 0, 4}, {0, 0, 5}, path)) << "into it";

    queue.SetEnabled(false);
    // Centred on x = -1 it now reaches from -7 to 5, past both edges of the floor. The size is
    // changed while the obstacle is off, so that switching it on brings in the new one.
    queue.size.x = 12;  // from wall to wall
    queue.SetEnabled(true);
    Settle();
    ASSERT_TRUE(Navigation::FindPath({0.5f, 0, 4}, {0.5f, 0, 6}, path));
    EXPECT_LT(path.Length(), 2.1f) << "there is no other way";
}

/// Wherever the gap lies relative to the mesh's cells, between shelves or beside a wall.
TEST_F(NavigationTest, AgentFitsThroughEveryGapThatThePlayerFitsThrough) {
    constexpr float Gap = 0.51f, Long = 20;
    // Looks for a path from 1 m before the gap to 1 m behind it. A partial path counts as closed,
    // because FindPath returns false for it.
    const auto isOpen = [](Vec3 middle, Vec3 across) {
        NavPath path;
        return Navigation::FindPath(middle - across, middle + across, path);
    };
    auto &left = Shelf({0, 0, 0}, {Long, 1, 0.5f}), &right = Shelf({0, 0, 0}, {Long, 1, 0.5f});
    for (int i = 0; i < 50; ++i) {
        const float offset = static_cast<float>(i % 10) * 0.013f;
        const Quat turn = FromEuler({0, static_cast<float>(i) * 7, 0});
        // Each shelf's centre lies (20 + 0.51) / 2 = 10.255 m from the middle, so its end is 0.255
        // m away and the gap is 0.51 m. At 20 m long, the shelves leave no way round on this
        // floor.
        const Vec3 middle(offset, 0.5f, 5 + offset), aside = turn * Right * (Long + Gap) * 0.5f;
        left.SetPose(middle - aside, turn);
        right.SetPose(middle + aside, turn);
        // Cuts the holes at once, where Settle would run half a second of the game for each of the
        // 50 placements.
        Navigation::UpdateNow();
        EXPECT_TRUE(isOpen(middle, turn * Forward)) << i;
    }
    left.Destroy();
    auto& wall = Box(Layers::Wall, {0, 0, 0}, {0.2f, 3, 10});
    for (int i = 0; i < 10; ++i) {
        const float face = 3 + static_cast<float>(i) * 0.013f;
        wall.SetPosition({face + 0.1f, 1.5f, 5});
        right.SetPose({face - Gap - Long / 2, 0.5f, 5}, NoRotation);
        // The wall is a collider, so moving it takes a new bake; UpdateNow was enough for the
        // shelves.
        Navigation::Bake({{-12, -1, -12}, {12, 3, 12}});
        EXPECT_TRUE(isOpen({face - Gap / 2, 0.5f, 5}, Forward)) << i;
    }
    // The last round's layout still stands: the shelf ends at x = 2.607 and the wall begins at
    // 3.117. The agent has to walk through that gap, not merely find a path.
    auto& agent = Agent({1, 0, 3});
    agent.SetDestination({1, 0, 7});
    Loop::Run(8);
    EXPECT_LT(glm::distance(agent.NextPosition(), Vec3(1, 0, 7)), 0.15f);
}

TEST_F(NavigationTest, AgentWalksThroughANarrowGapBetweenFurniture) {
    constexpr float Gap = 0.5f, Long = 1;
    auto &one = Shelf({0, 0, 0}, {0.5f, 1, Long}), &other = Shelf({0, 0, 0}, {0.5f, 1, Long});
    auto& agent = Agent({0, 0, 5});
    for (int i = 0; i < 25; ++i) {
        // Shifts the gap over a grid of 5 by 5 places, 2 cm apart, so that it meets the mesh's
        // cells differently each time.
        const Vec3 middle(static_cast<float>(i % 5) * 0.02f, 0, 5 + static_cast<float>(i / 5) * 0.02f);
        one.SetPosition(middle - Forward * (Long + Gap) * 0.5f);
        other.SetPosition(middle + Forward * (Long + Gap) * 0.5f);
        Navigation::UpdateNow();
        agent.Warp(middle + Vec3(-1.2f, 0, 1.2f));
        const Vec3 goal = middle + Vec3(1.2f, 0, -0.3f);
        agent.SetDestination(goal);
        Loop::Run(6);
        EXPECT_LT(glm::distance(agent.NextPosition(), goal), 0.15f) << i;
    }
}

TEST_F(NavigationTest, PathKeepsShoulderRoomAroundCorners) {
    Shelf({0, 0.5f, 5}, {2, 1, 1});
    Settle();
    NavPath path;
    ASSERT_TRUE(Navigation::FindPath({0, 0, 4}, {0, 0, 6}, path));
    // Start and goal, and at least two corners to get round the shelf.
    ASSERT_GE(path.Corners().size(), 4u);
    for (const Vec3 corner : path.Corners()) {
        // How far the corner lies outside the shelf on each axis, with 0 where it lies within its
        // extent. A corner at (1.2, 0, 4.4) gives 0.2 and 0.1, a distance of 0.224.
        const Vec3 beyond = glm::max(glm::abs(corner - Vec3(0, 0, 5)) - Vec3(1, 0, 0.5f), 0.0f);
        EXPECT_GT(glm::length(beyond), 0.22f);
    }
}

TEST_F(NavigationTest, ObstacleBlocksItsExactShapeAndFollowsItsObject) {
    auto& shelf = Shelf({0, 0.5f, 5}, {4, 1, 0.5f}, 45);
    Settle();
    const auto isFree = [](Vec3 point) { return Navigation::Nearest(point, 0.05f).has_value(); };
    // Forward turned by 45 degrees leads to +x; the long side lies along +x -z.
    EXPECT_FALSE(isFree({1, 0, 4}));
    // These two points lie 1.41 m off the middle across the thin side, whose half is 0.25 m. They
    // would be blocked if the turned shelf's upright bounds were cut out, since those reach 1.59
    // m.
    EXPECT_TRUE(isFree({1, 0, 6}));
    EXPECT_TRUE(isFree({-1, 0, 4}));
    for (int i = 0; i < 10; ++i) {
        // Moves by 1 mm each frame, which must not count as moving, or the hole would stay open
        // for as long as it trembles.
        shelf.SetPosition({0, i % 2 ? 0.5f : 0.501f, 5});
        Loop::Run(0.02f);
    }
    EXPECT_FALSE(isFree({1, 0, 4})) << "it only trembles";
    shelf.SetPosition({0, 0.5f, -5});
    Loop::Run(0.1f);
    EXPECT_TRUE(isFree({1, 0, 4})) << "the hole closes at once";
    EXPECT_TRUE(isFree({1, 0, -6})) << "and opens when the shelf rests";
    Loop::Run(0.5f);
    EXPECT_FALSE(isFree({1, 0, -6}));
    shelf.Destroy();
    Loop::Run(0.2f);
    EXPECT_TRUE(isFree({1, 0, -6}));
}

TEST_F(NavigationTest, AgentArrivesAndThenStandsStill) {
    auto& agent = Agent({-4, 0, -5});
    // At first the agent has no path yet, so its absence counts as arrival only from the third
    // frame on. The limit of 1000 frames, 20 seconds, ends the loop if it never arrives.
    for (int frame = 0; frame < 1000 && !(frame > 1 && !agent.HasPath()); ++frame) {
        agent.SetDestination({-4, 0, 5});
        Loop::Step(0.02f);
    }
    EXPECT_LT(glm::distance(agent.Owner().Position(), Vec3(-4, 0, 5)), 0.12f);
    for (int frame = 0; frame < 50; ++frame) {
        const Vec3 rest = agent.Owner().Position();
        // Sending the agent to where it already stands must start nothing, so position and
        // velocity are compared exactly.
        agent.SetDestination({-4, 0, 5});
        Loop::Step(0.02f);
        ASSERT_EQ(agent.Velocity(), Vec3(0));
        ASSERT_EQ(agent.Owner().Position(), rest);
        ASSERT_FALSE(agent.HasPath());
    }
    agent.SetDestination({4, 0, 5});
    Loop::Run(1);
    agent.speed = 0;
    const Vec3 held = agent.Owner().Position();
    Loop::Run(0.1f);
    EXPECT_EQ(agent.Owner().Position(), held);
    EXPECT_EQ(agent.Velocity(), Vec3(0));
}

/// Steps that end exactly where polygons meet.
TEST_F(NavigationTest, AgentNeverLeapsAcrossTheRoom) {
    Shelf({-3, 0.5f, 5}, {1, 1, 2}, 20);
    Shelf({1.5f, 0.5f, 3}, {2, 1, 0.5f}, 45);
    Settle();
    auto& agent = Agent({0, 0, 8});
    for (int i = 0; i < 96 * 93; ++i) {
        // A grid of points 0.1 m apart, x from -4.8 to 4.7 and z from 0.5 to 9.7.
        const Vec3 seam(static_cast<float>(i % 96 - 48) * 0.1f, 0, static_cast<float>(i / 96 + 5) * 0.1f);
        for (const float turn : {0.0f, 45.0f, 90.0f, 170.0f}) {
            const Vec3 before = seam - FromEuler({0, turn, 0}) * Forward * 0.1f;
            // Points in a hole or off the floor are left out, because the agent would rightly be
            // put somewhere else.
            if (!Navigation::Nearest(before, 0.01f) || !Navigation::Nearest(seam, 0.01f)) continue;
            agent.Warp(before);
            agent.SetNextPosition(seam);
            ASSERT_LT(glm::distance(agent.NextPosition(), seam), 0.05f) << seam.x << ' ' << seam.z;
        }
    }
}

TEST_F(NavigationTest, AgentSetsOutRightBesideACorner) {
    const auto& rail = Shelf({0, 0.5f, 5.08f}, {1.55f, 1, 0.5f}, 30);
    Settle();
    for (const float before : {0.39f, 0.4f, 0.41f}) {
        // Points are given relative to the rail: x = -0.92 lies just past its end at -0.775, and y
        // = -0.5 brings them down to the floor. Nearest then moves them onto the mesh if they are
        // too close to the rail.
        auto& agent = Agent(*Navigation::Nearest(rail.PointToWorld({-0.92f, -0.5f, before})));
        agent.SetDestination(*Navigation::Nearest(rail.PointToWorld({0.55f, -0.5f, 0.25f})));
        Loop::Run(3);
        EXPECT_FALSE(agent.HasPath()) << before;
        agent.Owner().Destroy();
    }
}

/// At 144 frames a second the first step is shorter than half a millimetre.
TEST_F(NavigationTest, AgentSetsOutBesideACornerAtAnyFrameRate) {
    Shelf({-1.6f, 0.5f, 5.2f}, {1.7f, 1, 0.5f});
    Settle();
    auto& agent = Agent({0, 0, 8});
    for (const float rate : {30.0f, 60.0f, 90.0f, 120.0f, 144.0f, 240.0f}) {
        for (const float past : {0.0004f, 0.0006f, 0.0008f}) {
            // A fraction of a millimetre past the corner, so that at high rates the first step is
            // about as short as what is left to the corner.
            agent.Warp({-0.5999f, 0, 4.8f + past});
            agent.SetDestination({-1.7f, 0, 4.8f});
            Loop::Run(3, 1 / rate);
            EXPECT_FALSE(agent.HasPath()) << rate << " frames a second, " << past;
        }
    }
}

/// Or an agent that stops there would stand for ever: no direction leads to where it already is.
TEST_F(NavigationTest, PathLeadsOnFromACornerThatWasReached) {
    const Vec3 goal(-1, 0, 7);
    NavPath path;
    ASSERT_TRUE(Navigation::FindPath({-0.3005f, 0, -0.4005f}, goal, path));
    const Vec3 corner = path.Corners()[1];
    // Starts a millionth of a metre before the corner. The next corner must be a different one, or
    // the agent would be steered towards its own place.
    ASSERT_TRUE(Navigation::FindPath(corner - Forward * 1e-6f, goal, path));
    EXPECT_GT(glm::distance(path.Corners()[1], corner), 0.1f);
}

TEST_F(NavigationTest, AgentsPassEachOtherInADoorway) {
    std::vector<NavAgent*> agents;
    // Even numbers start at z = -4 and odd ones at 4, spread over x from -3.3 to 3.3. With side =
    // -1 it gives the mirrored place, so six agents go each way through the 1 m doorway.
    const auto place = [](int i, int side) { return Vec3(i * 0.6f - 3.3f, 0, i % 2 ? side * 4 : side * -4); };
    for (int i = 0; i < 12; ++i) {
        agents.push_back(&Agent(place(i, 1)));
        agents.back()->SetDestination(place(i, -1));
    }
    Loop::Run(20);
    for (int i = 0; i < 12; ++i) {
        EXPECT_FALSE(agents[i]->HasPath());
        EXPECT_LT(glm::distance(agents[i]->NextPosition(), place(i, -1)), 0.15f);
    }
}

TEST_F(NavigationTest, AgentAvoidsTheAgentAheadOfItInACrowd) {
    // Six of these eight are 0.39 to 1.29 m from the walking agent, nearer than the one ahead at
    // 1.7 m. An agent that heeded only its closest neighbours could miss the one in its way.
    for (int i = 0; i < 8; ++i) Agent({-2.3f, 0, 3.25f + 0.5f * static_cast<float>(i)});
    const auto& ahead = Agent({-0.3f, 0, 5});
    auto& agent = Agent({-2, 0, 5});
    agent.SetDestination({4, 0, 5});
    float nearest = 5;
    for (int i = 0; i < 400; ++i) {
        Loop::Run(0.02f);
        // Measured after each step, since at the end nothing would show that the two had walked
        // through each other.
        nearest = std::min(nearest, glm::distance(agent.NextPosition(), ahead.NextPosition()));
    }
    EXPECT_GT(nearest, 0.4f);
}

TEST_F(NavigationTest, AgentSqueezesPastSomebodyStandingInAnAisle) {
    // They leave an aisle from x = -0.5 to 0.5, with somebody in the middle of it.
    for (const float side : {-1.0f, 1.0f}) Shelf({side, 0.5f, 5}, {1, 1, 4});
    Settle();
    Agent({0, 0, 5});
    auto& agent = Agent({0, 0, 2});
    agent.SetDestination({0, 0, 8});
    Loop::Run(15);
    EXPECT_LT(glm::distance(agent.NextPosition(), Vec3(0, 0, 8)), 0.15f);
}

TEST_F(NavigationTest, AgentsEscapeFromUnderFurnitureAndWaitForMissingGround) {
    auto& walker = Agent({0, 0, -5});
    walker.SetDestination({0, 0, 5});
    Loop::Run(1);
    // Put right on top of the walker, which is then inside a hole of the mesh and must first find
    // a way out.
    auto& shelf = Shelf(walker.Owner().Position(), {2, 1, 1});
    Loop::Run(8);
    EXPECT_FALSE(walker.HasPath()) << "it got out from under the shelf";
    EXPECT_LT(glm::distance(walker.Owner().Position(), Vec3(0, 0, 5)), 0.12f);
    shelf.Destroy();

    auto& lost = Agent({50, 0, 50});
    // No mesh is near it, so it has to stay exactly where it is instead of being pulled onto the
    // floor.
    lost.SetDestination({0, 0, 0});
    Loop::Run(0.1f);
    EXPECT_EQ(lost.Owner().Position(), Vec3(50, 0, 50));
    EXPECT_EQ(lost.Velocity(), Vec3(0));
    Navigation::Clear();
    // Given while there is no mesh at all. The agent keeps the destination and sets out once a new
    // mesh is baked.
    walker.SetDestination({0, 0, -5});
    Loop::Run(0.1f);
    EXPECT_FALSE(walker.HasPath());
    Navigation::Bake({{-12, -1, -12}, {12, 3, 12}});
    Loop::Run(0.1f);
    EXPECT_TRUE(walker.HasPath()) << "it still knows where it was sent";
}

TEST_F(NavigationTest, WayOutNeverLeadsThroughAWall) {
    // Covers z from 0.4 to 3.4 right behind the wall. From z = 0.8 the closest free floor is
    // across the wall, about 1.4 m away, and the edges in its own room are farther. Nearest goes
    // by distance alone, while WayOut must stay in the room.
    Shelf({3, 0.5f, 1.9f}, {4, 1, 3});
    Settle();
    const Vec3 builtIn{3, 0, 0.8f};
    EXPECT_LT(Navigation::Nearest(builtIn, 5)->z, 0);
    const auto out = Navigation::WayOut(builtIn);
    ASSERT_TRUE(out);
    EXPECT_GT(out->z, 0);
}

/// Round the blocks of a whole town: the straight way leads into dead ends all along.
TEST_F(NavigationTest, LongPathsAroundDeadEndsAreFound) {
    constexpr float Long = 140, Wide = 90, Block = 8;
    Box(Layers::Ground, {0, -0.5f, 0}, {Long, 1, Wide});
    for (float x = -Long / 2 + Block; x < Long / 2; x += Block) {
        const float open = static_cast<int>(x / Block) % 2 ? 6.0f : -6.0f;  // at one end, then at the other
        // Each wall is 84 m long on a floor 90 m wide. Shifted by 3 m it covers z from -39 to 45,
        // or the reverse, leaving a 6 m opening at one end.
        Box(Layers::Wall, {x, 1.5f, open / 2}, {0.6f, 3, Wide - 6});
        for (float z = -Wide / 2 + 4; z < Wide / 2 - 4; z += 3) Box(Layers::Wall, {x + 3, 1.5f, z}, {1, 3, 1});
    }
    Navigation::Bake({{-Long / 2, -1, -Wide / 2}, {Long / 2, 3, Wide / 2}});
    NavPath path;
    EXPECT_TRUE(Navigation::FindPath({-Long / 2 + 2, 0, 0}, {Long / 2 - 2, 0, 0}, path));
    // The straight line is 136 m; winding round the walls must make it more than 700 m.
    EXPECT_GT(path.Length(), Long * 5);
}

TEST_F(NavigationTest, AgentDoesNotMoveTheObjectWhenPositionUpdatesAreOff) {
    auto& agent = Agent({0, 0, -5});
    agent.updatePosition = agent.updateRotation = false;
    agent.SetDestination({0, 0, -2});
    Loop::Run(0.5f);
    EXPECT_EQ(agent.Owner().Position(), Vec3(0, 0, -5));
    // The agent itself has gone more than 0.3 m, though its object has not moved.
    EXPECT_GT(agent.NextPosition().z, -4.7f);
    agent.SetNextPosition({1, 0.3f, -5});
    EXPECT_LT(glm::distance(agent.NextPosition(), Vec3(1, 0, -5)), 0.01f) << "at the ground's height";
}

}  // namespace
}  // namespace Engine
