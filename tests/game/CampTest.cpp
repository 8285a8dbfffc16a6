/*
 * Checks how the camp feels to walk through: moving, jumping, crouching, aiming, barriers, needs,
 * death and doors. Tests place the player at a known spot with a known view, hold keys for some
 * simulated time, and then compare position, eye height, state, sounds or what the interaction has
 * found. Most numbers are distances in the camp, with yaw 0 facing along z and 90 along x. Keys
 * that are fed stay down until they are released, which some tests use to keep him moving while
 * something else happens.
 */
#include <algorithm>
#include <cmath>
#include <utility>

#include "content/camp/CampPlan.h"
#include "content/furniture/Slender.h"
#include "engine/core/Bounds.h"
#include "engine/core/Random.h"
#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/Building/Placeables/Door.h"
#include "framework/Building/Placeables/SleepingBag.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IInteractionHandler.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/ItemInfo.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/IMotionController.h"
#include "framework/Vitals/Consumable.h"
#include "framework/Vitals/IHealthManager.h"
#include "framework/Vitals/IStaminaController.h"
#include "framework/Vitals/IVitalManagers.h"
#include "framework/_Core/Player.h"
#include "settings/TunewellRunner.h"
#include "store/Utility/EventManager.h"
#include "tests/game/CampPlayTest.h"

namespace Velmora {
namespace {

using Engine::KeyCode;
using Engine::Vec3;
using Trekmont::MotionStateType;

/// With a keyboard, whose keys are held for a while.
class CampTest : public CampPlayTest {
protected:
    // The half second afterwards lets him drop onto the ground and gives the interaction time to
    // find what he looks at.
    void Look(Vec3 from, float yaw, float pitch) {
        Me().characterMotor->Teleport(from);
        Me().lookHandler->SetLook(yaw, pitch);
        Play(0.5f);
    }
    void HoldKeys(std::initializer_list<KeyCode> keys, float seconds) {
        // Presses the keys together and lets go of them after the time has passed, so Shift and W
        // act as a run from the first frame.
        for (const auto key : keys) Engine::Input::FeedKey(key, true);
        Play(seconds);
        for (const auto key : keys) Engine::Input::FeedKey(key, false);
    }
    void Stand(Vec3 place, float yaw) { Look(place, yaw, 0); }
    static Vec3 Place() { return Me().Owner().Position(); }
    // Measured from his feet, so it doesn't depend on the ground's height: about 1.65 standing and
    // 0.9 crouching.
    static float EyeHeight() { return Me().ViewTransform()->Position().y - Place().y; }
    static MotionStateType Way() { return Me().GetModule<Trekmont::IMotionController>()->ActiveStateType(); }
};

TEST_F(CampTest, RunningIsFasterThanWalkingAndFootstepsMatchTheGround) {
    Stand({-8, 0.1f, -1}, 90);
    HoldKeys({KeyCode::W}, 1.5f);
    // He starts at x = -8 and walks along x, so adding 8 gives the distance: about 4.6 in 1.5
    // seconds, or 3 per second.
    const float walked = Place().x + 8;
    EXPECT_NEAR(walked, 4.6f, 0.5f);
    EXPECT_TRUE(Heard("Grass_SoftFootstep"));
    EXPECT_FALSE(Heard("Earth_SoftFootstep"));
    Play(0.5f);
    EXPECT_EQ(Way(), MotionStateType::Idle);

    // Same start, direction and time as the walk, so the two distances can be compared directly.
    // After a walk of 4.6 a run must exceed 6.44.
    Stand({-8, 0.1f, -1}, 90);
    HoldKeys({KeyCode::W, KeyCode::LeftShift}, 1.5f);
    EXPECT_GT(Place().x + 8, walked * 1.4f);
    EXPECT_TRUE(Heard("Grass_HardFootstep"));

    // Other places, other ground: bare earth here, and then the cabin's floor.
    Stand({-3, 0.1f, 4.5f}, 90);
    HoldKeys({KeyCode::W}, 1);
    EXPECT_TRUE(Heard("Earth_SoftFootstep"));
    Stand({4.4f, 0.5f, 12.6f}, 90);
    HoldKeys({KeyCode::W}, 0.8f);
    EXPECT_TRUE(Heard("Wood_SoftFootstep")) << "in the cabin";
}

TEST_F(CampTest, JumpIsEquallyHighAtAnyFrameRateAndReachesAStone) {
    for (const float rate : {15.0f, 60.0f, 240.0f}) {
        Stand({-1, 0.1f, -1}, 90);
        float highest = 0;
        // Both changes arrive before the next step. A jump must not be missed because the key is
        // already up when the frame is worked out.
        Engine::Input::FeedKey(KeyCode::Space, true);
        Engine::Input::FeedKey(KeyCode::Space, false);  // pressed and released within one frame
        // Steps the game itself instead of playing, to control the length of a frame: about 18
        // steps at a rate of 15, and 288 at 240. The highest point has to be the same within 0.03.
        for (float now = 0; now < 1.2f; now += 1 / rate) {
            Engine::Application::Step(1 / rate);
            highest = std::max(highest, Place().y);
        }
        EXPECT_NEAR(highest, 1, 0.03f) << rate;
    }
    EXPECT_LT(Me().GetModule<Trekmont::IStaminaController>()->Stamina(), 0.95f) << "a jump costs breath";
    EXPECT_NEAR(Place().y, 0, 0.05f);

    // A short run-up towards the stone, with W held through the jump.
    Stand({0.6f, 0.1f, 1.8f}, 90);
    Engine::Input::FeedKey(KeyCode::W, true);
    Play(0.35f);
    Press("Jump");
    // Being high alone could be the jump itself; being high and on the ground means that he has
    // landed on the stone.
    ASSERT_TRUE(PlayUntil([] { return Place().y > 0.3f && Me().characterMotor->IsGrounded(); }, 1.5f));
    Engine::Input::FeedKey(KeyCode::W, false);
    Frames(1);
    EXPECT_TRUE(Heard("Stone_FallImpact"));
}

TEST_F(CampTest, TheGateStaysLockedAndTellsTheWayToTown) {
    // First with a level view close to the gate, then from further back looking down, since both
    // should offer the interaction.
    Look({-1.9f, 0.1f, 24.8f}, 0, 0);
    EXPECT_TRUE(IsShown("interact"));
    Look({-1.9f, 0.1f, 24}, 0, 35);
    TakePicture("camp-gate");
    Press("interact");
    Play(0.5f);
    EXPECT_TRUE(IsTold({"General1", "Way to town"}));
    // Pushes and jumps against the gate after it was used; it must not have let him through.
    HoldKeys({KeyCode::W, KeyCode::Space}, 1.5f);
    EXPECT_LT(Place().z, 25.2f);
}

TEST_F(CampTest, PlayerCannotGetOverTheFenceFromAnyHeight) {
    using namespace CampPlan;
    // Measured on the ground, without height, so that a player high in the air isn't taken for one
    // outside.
    const auto fromMiddle = [] { return glm::distance(Engine::Vec2(Place().x, Place().z), Middle); };
    int bushes = 0;
    for (const auto* food : Engine::Scenes::FindAll<Trekmont::Consumable>()) {
        const Vec3 place = food->Owner().Position();
        // Looks at bushes in the half of the camp beyond its middle along z and skips other food.
        if (food->Owner().name != "bush_1" || place.z < Middle.y) continue;
        ++bushes;
        // Drops him onto the bush from above. If it held him, it would be a step up to the fence.
        Stand(place + Vec3(0, 1.3f, 0), 0);
        EXPECT_LT(Place().y, 0.3f) << "a bush holds nobody up at " << place.x << " " << place.z;
        // From the near side it must still be possible to pick from the bush, though it doesn't
        // hold him.
        Stand(place + Vec3(0, 0.1f, -1.3f), 0);
        Face(place + Vec3(0, 0.5f, 0));
        Play(0.3f);
        EXPECT_TRUE(IsShown("interact")) << place.x << " " << place.z;
    }
    // Fails if no bush was found, since the loop would then have checked nothing.
    EXPECT_GT(bushes, 0);
    for (const float high : {1.2f, 4.0f, 9.0f, 20.0f}) {  // he may have piled up things there
        for (const float yaw : {-7.0f, 0.0f, 100.0f}) {
            const Vec3 out = Engine::FromEuler({0, yaw, 0}) * Engine::Forward;
            // Starts 1 inside the edge and runs straight outwards while jumping. From 20 up he is
            // still in the air meanwhile, so the barrier has to reach far above the fence.
            Me().characterMotor->Teleport(Vec3(Middle.x, high, Middle.y) + out * (Edge - 1));
            Me().lookHandler->SetLook(yaw, 0);
            HoldKeys({KeyCode::W, KeyCode::LeftShift, KeyCode::Space}, 0.6f);
            EXPECT_LT(fromMiddle(), Edge) << high << " " << yaw;
        }
    }
}

/// Also while crouching. The hands are drawn close to the eyes, in front of the leaves.
TEST_F(CampTest, PlayersEyesStayOutOfTheLeavesOfSmallTrees) {
    constexpr float Hands = 0.1f;
    for (const char* name : {"young_pine", "sapling"}) {
        const auto& tree = *Engine::Scenes::FindObject(name);
        // The mesh is in the tree's own space, which is why the eye is converted into it below.
        const auto& mesh = *tree.Get<Engine::MeshRenderer>()->mesh;
        for (const bool crouches : {false, true}) {
            if (crouches) Press("Crouch");
            for (const float yaw : {0.0f, 140.0f, 250.0f}) {
                const Vec3 way = Engine::FromEuler({0, yaw, 0}) * Engine::Forward;
                // Starts 1.1 from the trunk, facing it, and walks until the tree stops him. Three
                // directions are tried because a crown isn't equally wide all round.
                Stand(tree.Position() - way * 1.1f, yaw);
                HoldKeys({KeyCode::W}, 0.5f);
                const Vec3 eye = tree.PointToLocal(Me().ViewTransform()->Position());
                // Just the leaves at the height of the eyes matter, 0.1 above and below, so a wide
                // crown further up does no harm.
                const auto leaves = SliceOf(mesh, eye.y - Hands, eye.y + Hands);
                // Compares with the widest reach of that slice plus the space for the hands:
                // leaves reaching 0.5 need an eye more than 0.6 from the trunk's axis.
                EXPECT_GT(std::hypot(eye.x, eye.z), std::max(leaves.max.x, leaves.max.z) + Hands)
                    << name << " " << crouches << " " << yaw;
            }
            // The same button switches crouching off again, so the next tree begins with him
            // upright.
            if (crouches) Press("Crouch");
        }
    }
}

TEST_F(CampTest, PlayerCannotStandOnAFriendsHead) {
    constexpr Vec3 BesideHerOnTheBench{-1.64f, 0.6f, 6.81f};
    Stand(BesideHerOnTheBench, 208);
    // Makes sure that he stands on the bench first; from elsewhere he might not reach her at all.
    ASSERT_NEAR(Place().y, 0.43f, 0.05f);
    HoldKeys({KeyCode::W, KeyCode::Space}, 0.3f);
    Play(1);
    // The bench is at 0.43, so anything up to it is fine and anything above 0.5 means he stands on
    // her.
    EXPECT_LT(Place().y, 0.5f);
}

TEST_F(CampTest, PlayerCrouchesUnderTheTrunkAndStandsUpOnlyPastIt) {
    const Vec3 trunk{4.7f, 0, -0.2f};
    Stand({4.7f, 0.1f, -2.2f}, 0);
    // Walking upright must end at the trunk; otherwise there would be no reason to crouch.
    HoldKeys({KeyCode::W}, 2);
    EXPECT_LT(Place().z, trunk.z) << "too tall";

    Press("Crouch");
    Play(0.8f);
    EXPECT_NEAR(EyeHeight(), 0.9f, 0.05f);
    ASSERT_TRUE(PlayUntil(
        [&] {
            // Pressed again at each check, so that he keeps going until he is past the trunk's
            // middle, still partly beneath it.
            Engine::Input::FeedKey(KeyCode::W, true);
            return Place().z > trunk.z;
        },
        3));
    Engine::Input::FeedKey(KeyCode::W, false);
    // Asks to stand up where there is no room. He has to stay down rather than push his head into
    // the trunk.
    Press("Crouch");
    Play(1);
    EXPECT_EQ(Way(), MotionStateType::Crouch);
    EXPECT_LT(EyeHeight(), 1);
    // Once he is out from under it he rises without another press, as the earlier wish still
    // counts.
    HoldKeys({KeyCode::W}, 1.5f);
    Play(1);
    EXPECT_EQ(Way(), MotionStateType::Idle);
    EXPECT_NEAR(EyeHeight(), 1.65f, 0.05f);
}

TEST_F(CampTest, PlayerTiresFromRunningAndRecovers) {
    Stand({-5, 0.1f, -0.5f}, 90);
    int steps = 0;
    // Counts finished steps, to show that he was really running back and forth and not stuck
    // somewhere.
    Me().GetModule<Trekmont::IMotionController>()->onStepCycleEnded.Add(nullptr, [&steps] { ++steps; });
    Engine::Input::FeedKey(KeyCode::LeftShift, true);
    bool tired = false;
    for (int round = 0; round < 20 && !tired; ++round) {  // back and forth
        // Turns round after each stretch of 1.5 seconds, so he stays on the same free ground. He
        // must tire within 20 stretches, or 30 seconds.
        Me().lookHandler->SetLook(round % 2 ? 270 : 90, 0);
        HoldKeys({KeyCode::W}, 1.5f);
        tired = Me().GetModule<Trekmont::IMotionController>()->IsStateLocked(MotionStateType::Run);
    }
    EXPECT_TRUE(tired);
    TakePicture("camp-tired");
    EXPECT_GT(steps, 20);
    EXPECT_GT(Me().HealthManager()->Health(), 99);
    // Shift is still down here; standing still has to be enough to recover.
    Play(5);
    EXPECT_FALSE(Me().GetModule<Trekmont::IMotionController>()->IsStateLocked(MotionStateType::Run));
}

TEST_F(CampTest, OpenPackEndsARunAndAJump) {
    const auto breath = [] { return Me().GetModule<Trekmont::IStaminaController>()->Stamina(); };
    Stand({-8, 0.1f, -1}, 90);
    // These keys stay down while the pack opens. If they went on acting, he would keep running and
    // lose breath.
    for (const auto key : {KeyCode::W, KeyCode::LeftShift}) Engine::Input::FeedKey(key, true);
    Play(1.5f);
    const float before = breath();
    Tap(KeyCode::I);
    Play(4);
    EXPECT_GT(breath(), before) << "he stands still";
    // Released before the pack is closed, so that he doesn't set off again and spoil the
    // comparison of places.
    for (const auto key : {KeyCode::W, KeyCode::LeftShift}) Engine::Input::FeedKey(key, false);
    const Vec3 place = Place();
    Tap(KeyCode::I);
    Play(1);
    EXPECT_LT(glm::distance(Place(), place), 0.02f);

    Press("Jump");
    Play(0.2f);
    // Opens the pack in mid-air. He must neither hang there nor lose the jump at once, but come
    // down as usual.
    Tap(KeyCode::I);
    EXPECT_GT(Place().y, 0.3f);
    Play(1);
    EXPECT_LT(Place().y, 0.05f);
    const auto eyes = [] { return Engine::Camera::Main()->Owner().Position().y; };
    // The camera's height with the pack open; it is compared right after closing, when a sudden
    // jump of the view would show.
    const float landed = eyes();
    Tap(KeyCode::I);
    EXPECT_NEAR(eyes(), landed, 0.1f) << "the view hops";
}

TEST_F(CampTest, PlayerSlipsOffATentUnhurt) {
    Stand({-9, 0.1f, 7}, 90);
    Engine::Input::FeedKey(KeyCode::LeftShift, true);
    // Runs and jumps against the tent in both directions, to get onto it and slide off as often as
    // possible.
    for (int i = 0; i < 10; ++i) {
        Me().lookHandler->SetLook(i % 2 ? 270 : 90, 0);
        HoldKeys({KeyCode::W, KeyCode::Space}, 1.5f);
    }
    EXPECT_EQ(Me().HealthManager()->Health(), 100);
}

TEST_F(CampTest, TentClothBlocksThePlayerButItsRopesDoNot) {
    const auto& tent = *Engine::Scenes::FindObject("tent");
    // Sweeps a ball of radius 0.2 between two points in the tent's own space and reports whether
    // no wall was hit. The way's length limits the sweep, so things beyond the end don't count.
    const auto isFree = [&tent](Vec3 from, Vec3 to) {
        const Vec3 start = tent.PointToWorld(from), way = tent.PointToWorld(to) - start;
        return !Engine::Physics::SphereCast(start, 0.2f, Engine::Normalized(way), glm::length(way),
                                            Engine::MaskOf(Engine::Layers::Wall));
    };
    // Both sides are tried. The way along the tent at 1.4 crosses the ropes, while the one from 2
    // to the middle has to meet the cloth.
    for (const float side : {-1.0f, 1.0f}) {
        EXPECT_TRUE(isFree({side * 1.4f, 0.5f, 2.2f}, {side * 1.4f, 0.5f, -2.2f})) << "along its side, over the ropes";
        EXPECT_FALSE(isFree({side * 2, 0.5f, 0}, {0, 0.5f, 0}));
    }
}

TEST_F(CampTest, BedCanBeUsedFromInFrontOfItsTent) {
    const auto& tent = *Engine::Scenes::FindObject("tent");
    const Vec3 in = -tent.Forward();
    // Turns a direction into a yaw: atan2 of x and z gives 0 for straight along z and 90 for
    // straight along x.
    Look(tent.PointToWorld({0.3f, 0, 2.14f}), glm::degrees(std::atan2(in.x, in.z)), 40);
    EXPECT_TRUE(IsShown("interact"));
}

TEST_F(CampTest, PlayerCanCrawlIntoEachTentAndUseItsBed) {
    int tents = 0;
    for (const auto* bag : Engine::Scenes::FindAll<Trekmont::SleepingBag>()) {
        const auto& bed = bag->Owner();
        // Skips sleeping bags that aren't a tent's bed.
        if (bed.name != "bed") continue;
        ++tents;
        // The way in is the bed's right, and the middle lies 0.47 behind its origin, so the path
        // fits however a tent is turned.
        const Vec3 in = bed.Right(), middle = bed.Position() - bed.Forward() * 0.47f;
        Stand(middle - in * 2.6f + Vec3(0, 0.1f, 0), glm::degrees(std::atan2(in.x, in.z)));
        Press("Crouch");
        HoldKeys({KeyCode::W}, 2.2f);
        // He started 2.6 from the middle, so being within 1.2 means that he got well inside.
        EXPECT_LT(glm::distance(Place(), middle), 1.2f) << "something is in the way";
        Face(bed.Position());
        Play(0.3f);
        TakePicture("tent-" + std::to_string(tents));
        EXPECT_TRUE(IsShown("interact"));
        Press("Crouch");
    }
    // Guards the checks above: with a renamed or missing bed the loop would pass without having
    // looked at it.
    EXPECT_EQ(tents, 2);
}

TEST_F(CampTest, UnstuckTeleportDoesNotHurtThePlayer) {
    for (int i = 0; i < 4; ++i) {
        // Repeated, because a fall after each teleport could add up to a loss that one alone might
        // not show.
        EventManager::StuckTeleportEvent();
        Play(1);
    }
    EXPECT_EQ(Me().HealthManager()->Health(), 100);
}

TEST_F(CampTest, BerriesFeedThePlayerAndGrowBack) {
    Stand({-1.5f, 0.1f, 1.6f}, 0);
    Me().lookHandler->SetLook(0, 58);
    Play(0.2f);
    const auto& hunger = *Me().GetModule<Trekmont::IHungerManager>();
    const float before = hunger.Value();
    TakePicture("camp-berries");
    Press("interact");
    Play(0.2f);
    // Hunger changes with time as well, so the gain of 13.5 is allowed to differ by 3.
    EXPECT_NEAR(hunger.Value(), before + 13.5f, 3);
    // An eaten bush must offer nothing until it has grown back, which has to have happened after
    // 62 seconds.
    EXPECT_FALSE(IsShown("interact"));
    Play(62, 0.05f);
    EXPECT_TRUE(IsShown("interact"));
}

TEST_F(CampTest, PlayerIsWarnedOfThirstBeforeAndWhenItHurts) {
    auto& thirst = *Me().GetModule<Trekmont::IThirstManager>();
    const Engine::Wording warning("General1", "Thirsty");
    // The second round shows that the warnings come again after he has drunk, and not just once
    // per game.
    for (int time = 0; time < 2; ++time) {
        // Slightly above the first limit. The value sinks by itself, so there is no warning after
        // 1 second but one after 3.
        thirst.SetValue(25.3f);
        Play(1);
        EXPECT_FALSE(IsTold(warning));
        Play(2);
        EXPECT_TRUE(IsTold(warning));
        EXPECT_FALSE(thirst.Hurts());
        TakePicture("camp-thirsty");
        Play(5);
        EXPECT_FALSE(IsTold(warning)) << "once is enough";
        // Slightly above the second limit, where the warning has to appear once more although it
        // was already given.
        thirst.SetValue(5.1f);
        Play(2);
        EXPECT_TRUE(IsTold(warning));
        Play(4);
        EXPECT_FALSE(IsTold(warning));
        thirst.SetValue(60);
        Play(1);
    }
}

TEST_F(CampTest, EachNeglectedNeedHurtsEvenIfTheOthersAreMet) {
    // Held as the common interface, so that one loop can set the needs and tell the neglected one
    // by its address.
    Trekmont::IVitalManager* needs[]{Me().GetModule<Trekmont::IEnergyManager>(),
                                     Me().GetModule<Trekmont::IHungerManager>(),
                                     Me().GetModule<Trekmont::IThirstManager>()};
    for (const auto* neglected : needs) {
        // The others are filled up in each round, so a loss of health can come from the neglected
        // need alone.
        for (auto* need : needs) need->SetValue(need == neglected ? 0.0f : 100.0f);
        // Health isn't restored between the rounds, so each is compared with its own start.
        const float before = Me().HealthManager()->Health();
        Play(20);
        EXPECT_LT(Me().HealthManager()->Health(), before - 2);
    }
}

TEST_F(CampTest, PlayerDiesInTheFireAndCanRespawn) {
    const auto& health = *Me().HealthManager();
    Me().characterMotor->Teleport({-0.05f, 0.6f, 5.4f});
    Me().lookHandler->SetLook(0, 50);
    ASSERT_TRUE(PlayUntil([&] { return health.Health() < 70; }, 5));
    Play(0.3f);
    TakePicture("camp-burnt");
    ASSERT_TRUE(PlayUntil([&] { return !health.IsAlive(); }, 15));
    const Vec3 place = Place();
    Hold(KeyCode::W, 1);
    // Dead, he must not react to keys; the position is compared exactly.
    EXPECT_EQ(Place(), place);
    // Standing, his eyes would be 1.65 up. Less than 1 shows that the view has fallen with him.
    EXPECT_LT(Me().ViewTransform()->Position().y, place.y + 1);
    Play(2);
    TakePicture("camp-dead");
    // With the waits before it this makes 6 seconds since his death, enough for the respawn button
    // to be ready.
    Play(3);
    Press("respawn");
    Play(3);
    EXPECT_TRUE(health.IsAlive());
    EXPECT_NEAR(EyeHeight(), 1.65f, 0.05f);
    // A level view has almost no upward part; a view still tilted from the fall would have one.
    EXPECT_NEAR(Me().ViewTransform()->Forward().y, 0, 0.1f);
    // Moves him to open ground to show that the controls work again after the respawn.
    Me().characterMotor->Teleport({-4, 0.1f, 0});
    Play(0.5f);
    HoldKeys({KeyCode::W}, 1);
    EXPECT_GT(glm::distance(Place(), {-4, 0, 0}), 1.5f);
}

TEST_F(CampTest, SmallItemIsTargetedWhenAimingJustBesideIt) {
    constexpr float Away = 1.2f;
    const Vec3 from{-8, 0.1f, -4};
    auto& stone = Trekmont::ItemDatabase::GetItemByName("Stone")->m_Pickup->Make(from + Vec3(0, 0.2f, Away));
    Play(1);
    // Measured after the stone has come to rest, as its edge is what the aim is set beside.
    const auto bounds = stone.Get<Engine::Collider>()->WorldBounds();
    const auto isFoundFrom = [&](float beside) {
        // Sideways distance from the player to a point the given width beyond the stone's edge.
        const float aside = bounds.max.x - from.x + beside;
        // The eye's height over the distance on the ground is the tangent of the angle to look
        // down. With the eye at 1.65 and 0.16 aside, the distance is 1.21, which gives a yaw of
        // 7.6 and a pitch of 53.7 degrees.
        const float down = Me().ViewTransform()->Position().y / glm::length(Engine::Vec2(aside, Away));
        Look(from, glm::degrees(std::atan2(aside, Away)), glm::degrees(std::atan(down)));
        const auto hover = Me().interactionHandler->Hover();
        return hover && hover->Interactable == stone.Get<Trekmont::ItemPickup>();
    };
    EXPECT_TRUE(isFoundFrom(0.06f));
    // The help with aiming has its limits: 0.4 beside the stone is no longer meant for it.
    EXPECT_FALSE(isFoundFrom(0.4f));
}

TEST_F(CampTest, DroppedItemsDoNotSinkIntoASlope) {
    const auto isAbove = [](Vec3 place) {
        // Looks for the ground straight below from a height of 3 down to -2. No ground there
        // counts as sunk.
        const auto ground =
            Engine::Physics::Raycast({place.x, 3, place.z}, -Engine::Up, 5, Engine::MaskOf(Engine::Layers::Ground));
        return ground && place.y > ground->point.y;
    };
    std::vector<const Engine::Template*> pickups;
    for (const auto& category : Trekmont::ItemDatabase::Instance->m_Categories) {
        for (const auto& item : category.m_Items) {
            // Items that can't lie in the world have no template and are left out.
            if (item.m_Pickup) pickups.push_back(item.m_Pickup.Get());
        }
    }
    ASSERT_FALSE(pickups.empty());
    for (int round = 0; round < 3; ++round) {
        std::vector<Engine::Ref<Engine::SceneObject>> dropped;
        for (const auto* pickup : pickups) {
            // Rings of 11, 13 and 15 round the same centre, so the items meet different parts of
            // the slope.
            const float away = 11 + 2 * static_cast<float>(round);
            // Spreads the items evenly by how many have been dropped so far: with 40 of them, they
            // are 9 degrees apart.
            const auto around = Engine::FromEuler({0, 360.0f * dropped.size() / pickups.size(), 0});
            const Vec3 place = Vec3(0, 2, 7) + around * Vec3(0, 0, away);
            dropped.emplace_back(pickup->Make(place, Engine::Random::Rotation()));
        }
        Play(3);
        for (const auto& thing : dropped) {
            const auto& box = *thing->Get<Engine::BoxCollider>();
            // Uses the centre of the box, since an item's origin may be at its edge and be below
            // the ground without harm.
            EXPECT_TRUE(isAbove(thing->PointToWorld(box.Centre()))) << thing->name << " in round " << round;
            // Cleared away before the next round, so that nothing lands on an item from this one.
            thing->Destroy();
        }
    }
}

TEST_F(CampTest, BreathingSwayDoesNotChangeTheTargetedItem) {
    const auto seen = [] {
        const auto hover = Me().interactionHandler->Hover();
        return hover ? hover->Interactable.Get() : nullptr;
    };
    const auto faces = [&](float yaw) {
        Look({-0.3f, 0.1f, 10.1f}, yaw, 32);
        return seen();
    };
    // Two views to start from: one that hits the scope, and one 30 degrees beside it that should
    // not.
    float onScope = 0, beside = 30;
    const auto* scope = faces(onScope);
    ASSERT_TRUE(dynamic_cast<const Trekmont::ItemPickup*>(scope));
    for (int i = 0; i < 10; ++i) {
        // Halves the gap and keeps the side that the middle belongs to. Ten times leaves 30 /
        // 1024, about 0.03 degrees, between hitting and missing.
        const float yaw = (onScope + beside) / 2;
        (faces(yaw) == scope ? onScope : beside) = yaw;
    }
    ASSERT_TRUE(faces(beside)) << "the table";
    // Looks right at the border, where the slightest sway of the view would make the target flip
    // back and forth.
    const auto* now = faces((onScope + beside) / 2);
    int changes = 0;
    for (int frame = 0; frame < 600; ++frame) {
        Frames(1);
        // Compares this frame's target with the last one and remembers the new one in the same
        // step.
        if (seen() != std::exchange(now, seen())) ++changes;
    }
    EXPECT_EQ(changes, 0);
}

TEST_F(CampTest, DyingPlayerFallsInTheDirectionOfMovement) {
    Stand({-8, 0.1f, -1}, 90);
    Engine::Input::FeedKey(KeyCode::W, true);
    Play(1);
    // Killed while W is still down, so that he has speed at the moment of death.
    Me().HealthManager()->ReceiveDamage(1000);
    Engine::Input::FeedKey(KeyCode::W, false);
    Frames(1);
    // He walked along x, so his falling head must keep moving that way; a head that merely drops
    // would have no such speed.
    EXPECT_GT(Me().Owner().Find("fallen head")->Get<Engine::Rigidbody>()->Velocity().x, 0.1f);
    Play(0.5f);
    EXPECT_TRUE(IsShown("respawn")) << "and counts down from then on";
}

TEST_F(CampTest, SignsTurnWithTheViewInTheSameFrame) {
    const auto& sign = *Engine::Scenes::FindObject("words");
    for (int i = 0; i < 5; ++i) {
        // Turns the view a little before each frame, so that a sign which follows later would be
        // caught lagging.
        Engine::Input::FeedMouseMove({40, 0});
        Frames(1);
        // The view sways with the player's breath; a sign that is one frame late would be off by some degrees.
        EXPECT_LT(Engine::Angle(sign.Forward(), Engine::Camera::Main()->Owner().Forward()), 0.2f);
    }
}

TEST_F(CampTest, CampRendersWithoutErrorsAtTheHighestQuality) {
    auto& settings = *Tunewell::TunewellRunner::Instance();
    // Takes the last entry of the settings as the highest, before the first picture, so that the
    // views below are drawn with it.
    settings.SetSettings(settings.qualitySettings.back());
    TakePicture("camp");
    Look({-3.2f, 0.1f, 2.4f}, 40, 6);
    TakePicture("camp-tents");
    Look({0, 0.1f, 9}, 200, 8);
    TakePicture("camp-back");
    Look({1.2f, 0.1f, 0}, 80, 8);
    TakePicture("camp-course");
    Look({1.6f, 0.1f, 9}, 50, -4);
    TakePicture("camp-cabin");
    Look({-1.5f, 0.1f, 14}, 0, 0);
    TakePicture("camp-town");
}

TEST_F(CampTest, PlayerCanOpenTheCabinDoor) {
    auto& door = *Engine::Scenes::FindFirst<Trekmont::Door>();
    const auto& leaf = door.Owner();
    // Points from the leaf's origin to its middle while it is shut. Kept in world space, it
    // doesn't turn with the door and can be used again later.
    const Vec3 before = leaf.PointToWorld({-0.45f, 0, 0}) - leaf.Position();
    // The side chooses before or behind the leaf, 1.3 away from it.
    const auto use = [&](float side) {
        const Vec3 from = leaf.PointToWorld({-0.45f, 0.05f, side * 1.3f});
        Me().characterMotor->Teleport(from);
        LookAlong(leaf.PointToWorld({-0.45f, 0, 0}) - from, 12);
        Play(0.6f);
        TakePicture("camp-door");
        Press("interact");
        Play(1.5f);
    };
    use(1);
    EXPECT_TRUE(door.IsOpen());
    TakePicture("camp-door-open");
    // The middle is 0.45 from the axis, so moving by more than 0.4 takes a turn of about 53
    // degrees or more.
    EXPECT_GT(glm::distance(before, leaf.PointToWorld({-0.45f, 0, 0}) - leaf.Position()), 0.4f);

    // Uses the direction from when the door was shut, which leads into the doorway although the
    // leaf has swung away.
    Me().characterMotor->Teleport(leaf.Position() + before + Vec3(0, 0.05f, 0));
    Play(0.5f);
    // Called directly, as he might not be able to aim at the leaf from here.
    door.OpenClose(Me().Owner());
    Play(2);
    EXPECT_TRUE(door.IsOpen()) << "he stands in the doorway";
    Me().characterMotor->Teleport({0, 0.1f, 0});
    // Nobody touches the door again: once he is gone it has to shut by itself.
    Play(2);
    EXPECT_FALSE(door.IsOpen());
}

}  // namespace
}  // namespace Velmora
