/*
 * Fells the camp's trees by handing damage straight to their Gatherable, then checks bark, logs,
 * regrowth and saved state; two further tests look at single logs and at the grass. Hit deals the
 * blow, Play or PlayUntil lets the fall run, and Trees, Bark and Logs read the result back from
 * the scene. Logs counts the whole scene, so its users compare it with a count taken before the
 * blow.
 */
#include "content/camp/CampPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/Gathering/TreeFallBehaviour.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Wieldables/ShaftedProjectile.h"
#include "framework/World/WorldEvents.h"
#include "framework/_Core/Player.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;
using Trekmont::DamageResult;
using Trekmont::ResourceGathering::Gatherable;
using Trekmont::ResourceGathering::TreeFallBehaviour;

/// The trees of the camp, without a player who has to walk there.
class GatheringTest : public GamePlayTest {
protected:
    void SetUp() override {
        GamePlayTest::SetUp();
        Load("Camp");
        Play(0.5f);
    }
    // The offset from is added to the gather point, and the blow is directed back along it. With
    // the default, Right, it lands on the +x side and points towards -x.
    static DamageResult Hit(Gatherable& tree, float damage, Vec3 from = Engine::Right) {
        Trekmont::DamageInfo hit(damage);
        hit.HitPoint = tree.GatherPoint() + from;
        hit.HitDirection = -from;
        return tree.Damage(hit);
    }
    // A piece counts as lost once it is inactive. Positions are relative to the gather point, so
    // they can be compared with the side of a hit, and with the same tree after a reload.
    static std::vector<Vec3> Bark(const Gatherable& tree) {
        std::vector<Vec3> left;
        const auto& bark = *tree.Owner().FindDeep("bark");
        for (std::size_t i = 0; i < bark.ChildCount(); ++i) {
            if (bark.Child(i).ActiveSelf()) left.push_back(bark.Child(i).Position() - tree.GatherPoint());
        }
        return left;
    }
    // A maximum health below 100 makes a tree young, and whatever doesn't match the argument is
    // erased: for false, a tree of 100 stays and one of 45 goes.
    static std::vector<Gatherable*> Trees(bool young) {
        auto trees = Scenes::FindAll<Gatherable>();
        std::erase_if(trees, [young](const auto* tree) { return (tree->MaxHealth() < 100) != young; });
        return trees;
    }
    static int Logs() {
        const auto all = Scenes::FindAll<Trekmont::ItemPickup>();
        return static_cast<int>(std::ranges::count(all, "Pickup Log", [](auto* log) { return log->Owner().name; }));
    }
};

TEST_F(GatheringTest, TreesLoseBarkWhereTheyAreHitAndFallIntoLogs) {
    auto& tree = *Trees(false).front();
    EXPECT_EQ(Hit(tree, 0.005f), DamageResult::Ignored);
    EXPECT_FALSE(tree.Owner().GetInChildren<TreeFallBehaviour>());
    EXPECT_EQ(Hit(tree, 15), DamageResult::Default);
    EXPECT_EQ(Bark(tree).size(), 8);
    EXPECT_EQ(Hit(tree, 15), DamageResult::Default);
    // Both blows came from +x, so the bark must be missing there. A normalised x above 0.9 lies
    // within about 26 degrees of that side.
    const auto left = Bark(tree);
    EXPECT_EQ(left.size(), 7);
    EXPECT_TRUE(std::ranges::none_of(left, [](Vec3 piece) { return glm::normalize(piece).x > 0.9f; }));

    const int before = Logs();
    // Two blows of 15 have left 70 of 100, so this one takes exactly the rest. From then on the
    // tree is spent and the same blow does nothing.
    EXPECT_EQ(Hit(tree, 70), DamageResult::Critical);
    EXPECT_EQ(Hit(tree, 70), DamageResult::Ignored);
    EXPECT_EQ(Logs(), before) << "it takes its time to fall";
    ASSERT_TRUE(PlayUntil([&] { return Logs() > before; }, 6));
    EXPECT_EQ(Logs(), before + 4);
}

TEST_F(GatheringTest, TreeGivesAllItsLogsWhicheverWayItFalls) {
    const int before = Logs();
    const auto trees = Trees(false);
    for (std::size_t i = 0; i < trees.size(); ++i) {
        Hit(*trees[i], 100, Engine::FromEuler({0, 77 * static_cast<float>(i), 0}) * Engine::Forward);
    }
    Play(14);
    EXPECT_EQ(Logs(), before + 4 * static_cast<int>(trees.size()));
    // All pickups of the camp are checked, not just the new logs. The bounds on y catch one that
    // sank into the ground or stayed up in the air.
    for (const auto* log : Scenes::FindAll<Trekmont::ItemPickup>()) {
        const Vec3 place = log->Owner().Position();
        EXPECT_GT(place.y, -0.2f) << place.x << " " << place.z;
        EXPECT_LT(place.y, 1.5f) << place.x << " " << place.z;
        EXPECT_LT(glm::distance(Engine::Vec2(place.x, place.z), CampPlan::Middle), CampPlan::Edge)
            << "behind the fence";
    }
}

/// An arrow in the trunk doesn't stop it, and it doesn't lean against anything for long.
TEST_F(GatheringTest, TreesFallInAnyDirectionDespiteAnArrowInTheTrunk) {
    using Trekmont::WieldableSystem::ShaftedProjectile;
    for (auto* tree : Trees(false)) {
        const Vec3 place = tree->Owner().Position();
        // Two opposite directions, derived from the tree's own x so that they vary between trees
        // but not between runs: an x of 2 gives 154 and 334 degrees.
        for (const float side : {place.x * 77, place.x * 77 + 180}) {
            SCOPED_TRACE(std::to_string(place.x) + " " + std::to_string(place.z) + " from " + std::to_string(side));
            const auto item =
                std::make_shared<Trekmont::InventorySystem::Item>(*Trekmont::ItemDatabase::GetItemByName("Arrow"), 1);
            // It starts 0.8 before the middle of the trunk and flies at 30, so it needs less than
            // 0.03 s and the 0.2 s below are ample. The Ref tells later whether the arrow still
            // exists.
            Engine::Ref<Engine::SceneObject> arrow =
                Engine::Template::Find("Shot arrow")->Make(place + Vec3(0, 2.2f, -0.8f), Engine::NoRotation);
            arrow->Get<ShaftedProjectile>()->AttachItem(item);
            arrow->Get<Engine::Rigidbody>()->SetVelocity({0, 0, 30});
            arrow->Get<ShaftedProjectile>()->Launch(*Trekmont::Player::LocalPlayer());
            Play(0.2f);
            const int before = Logs();
            Hit(*tree, 100, Engine::FromEuler({0, side, 0}) * Engine::Forward);
            float upright = 1;
            EXPECT_TRUE(PlayUntil(
                [&] {
                    // Reading stops at the first log, so upright keeps the last tilt of the fall.
                    // Up().y is the cosine of the lean: 1 is standing, and below 0.9 the tree
                    // leans by more than about 26 degrees.
                    if (Logs() == before) upright = tree->Owner().FindDeep("falling")->Up().y;
                    return Logs() > before;
                },
                5));
            EXPECT_LT(upright, 0.9f);
            Play(0.4f);
            // The same tree is felled again from the opposite side, so it needs its health back
            // and a place clear of the arrow and the logs.
            tree->ResetHealth();
            if (arrow) arrow->Destroy();
            for (auto* log : Scenes::FindAll<Trekmont::ItemPickup>()) {
                if (log->Owner().name == "Pickup Log") log->Owner().Destroy();
            }
            Frames(2);
        }
    }
}

TEST_F(GatheringTest, ALogLiesOnTheGroundWhicheverSideIsDown) {
    constexpr float Thick = 0.084f;
    const auto& kind = *Trekmont::ItemDatabase::GetItemByName("Log");
    for (const float turn : {0, 90, 180, 270}) {
        const auto& log = kind.m_Pickup->Make({0, 0.3f, -2}, Engine::FromEuler({turn, 0, 0}));
        Play(2);
        // The point 0.084 along the log's own y axis is the middle of its thickness, so its height
        // must be the same however the log lies. The origin then sits at 0 for a turn of 0, at
        // 0.084 for 90 and at 0.168 for 180.
        EXPECT_NEAR(log.PointToWorld({0, Thick, 0}).y, Thick, 0.008f) << turn;
        Engine::Scenes::FindObject("Pickup Log")->Destroy();
        Frames(2);
    }
}

TEST_F(GatheringTest, NoGrassGrowsOutOfTrunksAndRocks) {
    const auto& plants = *Scenes::FindObject("plants");
    int tufts = 0;
    for (std::size_t i = 0; i < plants.ChildCount(); ++i) {
        if (!plants.Child(i).name.starts_with("tuft")) continue;
        ++tufts;
        const Vec3 foot = plants.Child(i).Position();
        for (const auto* tree : Trees(false)) {
            const Vec3 away = foot - tree->Owner().Position();
            EXPECT_GT(std::hypot(away.x, away.z), 0.25f) << foot.x << " " << foot.z;
        }
        const float tip =
            plants.Child(i).Get<Engine::MeshRenderer>()->WorldBounds().max.y;  // completely inside a rock is fine
        // Going down from the tip, the ray finds a rock only if the tuft sticks out above it.
        const auto below = Engine::Physics::Raycast({foot.x, tip, foot.z}, -Engine::Up, 2);
        EXPECT_FALSE(below && below->object->name.starts_with("rock")) << foot.x << " " << foot.z;
    }
    // Without this, a camp with no tufts at all would pass.
    EXPECT_GT(tufts, 150);
}

TEST_F(GatheringTest, AYoungTreeFallsSoonAndGivesOneLog) {
    const int before = Logs();
    const auto trees = Trees(true);
    ASSERT_FALSE(trees.empty());
    for (auto* tree : trees) {
        // Two strokes take 30 and the third fells it, so a young tree must have more than 30 and
        // at most 45 health.
        for (int stroke = 0; stroke < 2; ++stroke) EXPECT_EQ(Hit(*tree, 15), DamageResult::Default);
        EXPECT_EQ(Hit(*tree, 15), DamageResult::Critical);
        for (const auto* part : tree->Owner().GetAll<Engine::Collider>()) EXPECT_FALSE(part->Enabled());
    }
    Play(8);
    EXPECT_EQ(Logs(), before + static_cast<int>(trees.size()));
}

TEST_F(GatheringTest, SingleFelledTreeRegrowsEachMorning) {
    const auto trees = Trees(false);
    for (const std::size_t i : {0, 1}) Hit(*trees[i], 100);
    Play(6);
    const auto felled = [&] { return std::ranges::count_if(trees, &Gatherable::IsSpent); };
    ASSERT_EQ(felled(), 2);
    // This event brings the new morning. Either of the two trees may grow back, so the test looks
    // up afterwards which one is no longer spent.
    Trekmont::WorldManagement::WorldEvents::ShopOpens();
    Frames(2);
    EXPECT_EQ(felled(), 1);
    const auto& grown = trees[0]->IsSpent() ? *trees[1] : *trees[0];
    EXPECT_TRUE(grown.Owner().Get<Engine::MeshRenderer>()->Enabled());
    EXPECT_TRUE(grown.Owner().Get<Engine::Collider>()->Enabled());
    EXPECT_FALSE(grown.Owner().GetInChildren<TreeFallBehaviour>()) << "its stump is gone";
}

TEST_F(GatheringTest, TreesKeepTheirDamageAfterLoading) {
    const auto trees = Trees(false);
    Hit(*trees[0], 30, Engine::Forward);
    Hit(*trees[1], 100);
    Play(6);
    const auto bark = Bark(*trees[0]);
    const auto save = [](const Gatherable* tree) { return tree->Owner().Get<Trekmont::SaveableObject>()->Save(); };
    // The states and the bark are kept as values, because loading the camp again replaces the
    // scene and the pointers in trees must not be used after that.
    const std::vector saved{save(trees[0]), save(trees[1])};

    Load("Camp");
    const auto again = Trees(false);
    // States and trees are matched by index alone, so FindAll has to give the same order after a
    // reload.
    for (std::size_t i = 0; i < saved.size(); ++i) again[i]->Owner().Get<Trekmont::SaveableObject>()->Load(saved[i]);
    Play(0.5f);
    EXPECT_EQ(Bark(*again[0]), bark);
    EXPECT_EQ(Hit(*again[0], 60), DamageResult::Default) << "10 are left";
    EXPECT_EQ(Hit(*again[1], 10), DamageResult::Ignored);
    EXPECT_FALSE(again[1]->Owner().FindDeep("falling")->IsActive()) << "only its stump stands";
    EXPECT_FALSE(again[1]->Owner().Get<Engine::Collider>()->Enabled());
}

}  // namespace
}  // namespace Velmora
