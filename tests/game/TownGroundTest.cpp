/*
 * Checks the town's ground and barriers: that thin things come to rest on it, that edges, gardens,
 * plants and posts stop the player or a ray, and that he can walk where a way should be open. Some
 * tests only cast rays from places worked out from the town plan. Others place the player with
 * LookAt, which takes the point to look at and then the place to stand, hold W for a while and
 * compare where he ends up. The last one sets him down in awkward spots and has the game move him.
 */
#include <algorithm>
#include <string>

#include "content/town/Houses.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/Rycle/Trash.h"
#include "legacy/Game/Rycle/TrashCreatManager.h"
#include "store/Utility/EventManager.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;

class TownGroundTest : public TownPlayTest {};

TEST_F(TownGroundTest, DroppedObjectsDoNotFallThroughTheGround) {
    constexpr int Rug = 5;
    constexpr float Above = 3, Thin = 0.08f;
    std::vector<const Engine::Template*> thin{Hollwick::GameSettings::Instance->houseFurnitureHolder.GetPrefab(Rug)};
    for (const auto& rubbish : Scenes::FindFirst<Hollwick::TrashCreatManager>()->kinds) thin.push_back(rubbish.Get());

    std::vector<Engine::Ref<Engine::SceneObject>> dropped;
    // The number dropped so far picks the next kind, so the kinds take turns along the street.
    const auto drop = [&](float x, float z) {
        const auto& what = *thin.at(dropped.size() % thin.size());
        auto& object = what.Make({x, Above, z});
        // Without rotation a thing keeps its flat side down, so it meets the ground at its
        // thinnest. Some kinds may have no body, hence the check.
        if (auto* body = object.Get<Engine::Rigidbody>()) body->SetConstraints(Engine::FreezeRotation);
        dropped.emplace_back(object);
    };
    for (float x = -66; x < 66; x += 2.3f) {  // both pavements, the road, the bends at its ends, and the meadow beyond
        for (const float z : {-4.8f, -1.0f, 4.6f, -47.7f, -38.1f, -60.0f}) drop(x, z);
    }
    Play(4);
    std::string lost;
    for (const auto& object : dropped) {
        const auto place = object->Position();
        // Starts 1 m up and sees only the ground layer, so neither the object itself nor things
        // standing about are taken for the ground.
        const auto ground =
            Engine::Physics::Raycast({place.x, 1, place.z}, {0, -1, 0}, 5, Engine::MaskOf(Engine::Layers::Ground));
        // No ground below counts as lost too. Otherwise it may lie up to 0.08 m under the surface.
        // The losses are gathered in one text, so a single failure names them all.
        if (!ground || place.y < ground->point.y - Thin)
            lost += object->name + " at " + std::to_string(place.x) + ", " + std::to_string(place.y) + ", " +
                    std::to_string(place.z) + "; ";
    }
    EXPECT_EQ(lost, "") << "of " << dropped.size();
}

TEST_F(TownGroundTest, NobodyWalksOffTheEndOfTheMeadow) {
    constexpr Engine::Vec3 InTown{-20, 1, 30};  // behind the houses
    for (const Engine::Vec3 way : {Engine::Vec3(1, 0, 0), {-1, 0, 0}, {0, 0, 1}}) {
        const auto end = Engine::Physics::Raycast(InTown, way, 200);
        ASSERT_TRUE(end) << way.x << ", " << way.z;
        // Steps back 1 m from whatever ended the ray and 1 m up, and looks down from there: the
        // barrier has to stand where there is still ground to walk on.
        EXPECT_TRUE(Engine::Physics::Raycast(end->point - way + Engine::Vec3(0, 1, 0), {0, -1, 0}, 5))
            << "it ends on the ground";
    }
}

TEST_F(TownGroundTest, GardensAreClosedOffAtBothEndsOfTheRow) {
    using TownPlan::HousesToLet;
    constexpr float Beyond = 3, Behind = HousePlan::Deep + 3;
    for (const float end : {HousesToLet.from, HousesToLet.to}) {
        // Points away from the row: 1 at its far end, -1 at its near one. The ray starts 3 m
        // outside and comes back 3.1 m, so it must meet something no later than 0.1 m past the
        // end.
        const float out = end == HousesToLet.to ? 1.0f : -1.0f;
        const auto from = HousesToLet.At(end + out * Beyond, Behind) + Engine::Vec3(0, 0.6f, 0);
        EXPECT_TRUE(Engine::Physics::Raycast(from, {-out, 0, 0}, Beyond + 0.1f)) << "open at " << end;
    }
}

TEST_F(TownGroundTest, PlayerCannotWalkIntoClimbingPlantsOnAWall) {
    const auto walls = Scenes::FindAll<Engine::MeshRenderer>();
    const auto isBesideTheCars = [](const auto* wall) {
        const auto yard = TownPlan::Cars.At(TownPlan::Cars.from + 10, 4);
        return wall->Owner().name == "side_ground" && glm::distance(wall->Owner().Position(), yard) < 3;
    };
    // Many pieces share this name, so the position picks the right one. The result is used without
    // a check, so a wall has to be within 3 m of that point.
    const auto& wall = (*std::ranges::find_if(walls, isBesideTheCars))->Owner();
    LookAt(wall.PointToWorld({1.2f, 1.5f, 0}), wall.PointToWorld({1.2f, 0.1f, 1.6f}));
    Hold(Engine::KeyCode::W, 1.5f);
    TakePicture("town-climber");
    // He starts 1.6 m from the wall's own origin and walks straight at it; the plants have to stop
    // him while he is still 0.5 m away.
    EXPECT_GT(wall.PointToLocal(Trekmont::Player::LocalPlayer()->Owner().Position()).z, 0.5f);
}

TEST_F(TownGroundTest, FlowersBesideTheHomeDoorBlockThePlayer) {
    const auto& edge = *GoHome().FindDeep("edge_home");
    LookAt(edge.PointToWorld({1.8f, 1.5f, 0.3f}), edge.PointToWorld({-1.2f, 0.35f, 0.3f}));
    Hold(Engine::KeyCode::W, 1.5f);
    TakePicture("town-flowers");
    // He starts at x = -1.2 and walks towards 1.8, so anything short of -0.4 means that the
    // flowers held him.
    EXPECT_LT(edge.PointToLocal(Trekmont::Player::LocalPlayer()->Owner().Position()).x, -0.4f);
}

TEST_F(TownGroundTest, PostsAndFlowerBoxesStopThePlayer) {
    const struct {
        const char *model, *what;
        Engine::Vec3 from, way;
    } cases[]{
        {"canopy", "left post", {1.98f, 0.6f, 2.2f}, {0, 0, -1}},
        {"canopy", "right post", {-1.98f, 0.6f, 2.2f}, {0, 0, -1}},
        {"reception", "left flower box", {-2.9f, 0.3f, -2.3f}, {1, 0, 0}},
        {"reception", "right flower box", {2.9f, 0.3f, -2.3f}, {-1, 0, 0}},
    };
    for (const auto& [model, what, from, way] : cases) {
        constexpr float Far = 1;  // not as far as the walls
        const auto& object = *Scenes::FindObject(model);
        // Start and direction are given in the model's own space and turned with it, so the cases
        // hold however it stands in the town.
        const auto hit = Engine::Physics::Raycast(object.PointToWorld(from), object.Rotation() * way, Far,
                                                  Engine::MaskOf(Engine::Layers::Furniture, Engine::Layers::Default));
        EXPECT_TRUE(hit) << what;
    }
}

TEST_F(TownGroundTest, PlayerCanWalkBetweenTheParkAndItsBusStopToTheStreet) {
    const auto behind = TownPlan::Park.At(TownPlan::Park.to + 0.5f, 2.1f);
    LookAt(behind + Engine::Vec3(0, 0, 5), behind);
    Hold(Engine::KeyCode::W, 1.2f);
    // He starts behind the park and walks towards greater z, so passing its front means that
    // nothing blocked the gap.
    EXPECT_GT(Trekmont::Player::LocalPlayer()->Owner().Position().z, TownPlan::Park.front);
}

TEST_F(TownGroundTest, PlayerCanWalkStraightFromTheBusStopToTheCasinoDoor) {
    // Switches off the walking paths, so that nobody using them gets in the way during the walk.
    for (const auto& path : Hollwick::CityAiManager::Instance->peopleWalkPath) path->Owner().SetActive(false);
    const auto& lot = TownPlan::Casino;
    LookAt(lot.At(lot.Middle()) + Engine::Vec3(0, 1.5f, 0), lot.At(lot.to + 2, -0.45f));
    Hold(Engine::KeyCode::W, 3.2f);
    TakePicture("town-casino-door");
    // He starts 2 m beyond the lot's end and walks towards its middle; being stopped on the way
    // leaves his x too large.
    EXPECT_LT(Trekmont::Player::LocalPlayer()->Owner().Position().x, lot.Middle() + 1);
}

TEST_F(TownGroundTest, StuckPlayerIsMovedToAStreetNearby) {
    using Engine::Vec3;
    const auto& player = *Trekmont::Player::LocalPlayer();
    for (const Vec3 stuck : {Vec3(-47, 3, 12), {35, 3, -12}, {-30, 3, -32}, {40, 3, -55}, {66, 3, -20}}) {
        player.characterMotor->Teleport(stuck);
        EventManager::StuckTeleportEvent();
        // Read without letting a frame pass, so the event has to move him at once.
        const Vec3 place = player.Owner().Position();
        EXPECT_LT(glm::distance(place, stuck), 20) << stuck.x << ", " << stuck.z;
        // The product is positive only if both lie on the same side of z = 0: from z = -12 he has
        // to end up at a negative z.
        EXPECT_GT(place.z * stuck.z, 0) << "not across Main Street";
        EXPECT_NEAR(place.y, 0, 0.1f) << "not on top of what stands there: " << place.x << ", " << place.z;
    }
}

}  // namespace
}  // namespace Velmora
