/*
 * Shoots arrows along the z axis at thin boards and checks damage, sticking, following a moved
 * target, falling off and restoring from saved members. Shoot makes the arrow, gives it its speed
 * and launches it; the physics steps then bring it to the board, whose Target notes the damage.
 * Gravity is off at first, so the expected place of a stuck arrow follows from the board's front
 * face plus the penetration offset. Tests switch gravity on where a loose arrow has to give itself
 * away by falling.
 */
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/testing/PlayTest.h"
#include "framework/Vitals/DamageInfo.h"
#include "framework/Vitals/IDamageReceiver.h"
#include "framework/Wieldables/ShaftedProjectile.h"
#include "framework/_Core/Character.h"

namespace Trekmont::WieldableSystem {
namespace {

using Engine::SceneObject;

class Target : public Engine::Component, public IDamageReceiver {
public:
    // Below zero until the first hit, so a hit without damage could be told from no hit.
    float damage = -1;
    DamageResult HandleDamage(DamageInfo hit) override {
        damage = hit.Damage;
        return DamageResult::Default;
    }
};

class ProjectileTest : public Engine::PlayTest {
protected:
    const Engine::Template archer{"archer", [](SceneObject& object) { object.Add<Character>(); }};
    // With a depth of 0.2 the front face lies 0.1 before the centre: a board at z = 6 is met at
    // 5.9.
    const Engine::Template board{"board", [](SceneObject& object) {
                                     object.Add<Engine::BoxCollider>().SetSize({2, 2, 0.2f});
                                     object.Add<Target>();
                                 }};
    const Engine::Template arrow{"arrow", [](SceneObject& object) {
                                     object.Add<Engine::Rigidbody>().SetGravity(false);
                                     object.Add<Engine::BoxCollider>().SetSize({0.05f, 0.05f, 0.8f});
                                     object.Add<ShaftedProjectile>();
                                 }};
    // The arrow starts at the origin with its velocity already set when it is launched. The
    // reference is valid only until the arrow's owner is destroyed.
    ShaftedProjectile& Shoot(float speed) {
        auto& object = arrow.Make({0, 0, 0});
        object.Get<Engine::Rigidbody>()->SetVelocity({0, 0, speed});
        auto& projectile = *object.Get<ShaftedProjectile>();
        projectile.Launch(*archer.Make().Get<Character>());
        return projectile;
    }
};

TEST_F(ProjectileTest, FasterProjectilesDoMoreDamage) {
    // Between speeds 10 and 50 the expected damage fits a smooth step from 50 to 100. Speed 25
    // gives t = 15 / 40 = 0.375, and t * t * (3 - 2t) is about 0.316, hence 50 + 15.8.
    for (const auto& [speed, damage] : {std::pair{50.0f, 100.0f}, {10.0f, 50.0f}, {25.0f, 65.8f}}) {
        auto& target = board.Make({0, 0, 6});
        const auto& projectile = Shoot(speed);
        ASSERT_TRUE(PlayUntil([&] { return projectile.IsStuck(); }, 2)) << speed;
        EXPECT_NEAR(target.Get<Target>()->damage, damage, 1) << speed;
        EXPECT_NEAR(projectile.Owner().Position().z, 5.9f + projectile.m_PenetrationOffset, 0.01f);
        target.Destroy();
        projectile.Owner().Destroy();
        // Gives both objects time to go before the next board is made in the same place.
        Frames(2);
    }
}

TEST_F(ProjectileTest, StuckProjectileFollowsItsTargetUntilTheTargetIsGone) {
    auto& near = board.Make({0, 0, 3});
    board.Make({0, 0, 9});
    auto& projectile = Shoot(20);
    projectile.m_TwangSettings.Enabled = true;
    Play(1.5f);
    // The arrow rests 0.1 beyond the board's centre, which means an offset of 0.2 from the front
    // face. A quarter turn about y carries that 0.1 from z to x, so the arrow belongs at 5.1 and
    // points along x.
    near.SetPose({5, 1, 3}, Engine::FromEuler({0, 90, 0}));
    Play(0.1f);
    EXPECT_TRUE(Engine::Approximately(projectile.Owner().Position(), {5.1f, 1, 3})) << "in the same place of it";
    EXPECT_NEAR(projectile.Owner().Forward().x, 1, 0.01f);

    // Turned back first, so that the freed arrow points at the second board, whose front face at
    // 8.9 plus 0.2 gives 9.1.
    near.SetPose({0, 0, 3}, Engine::NoRotation);
    Play(0.1f);
    near.Destroy();
    Play(0.1f);
    EXPECT_FALSE(projectile.IsStuck());
    projectile.Owner().Get<Engine::Rigidbody>()->SetVelocity({0, 0, 20});
    Play(0.5f);
    EXPECT_NEAR(projectile.Owner().Position().z, 9.1f, 0.01f);
}

TEST_F(ProjectileTest, ProjectileIsStillInItsTargetAfterLoading) {
    auto& target = board.Make({0, 0, 3});
    auto& shot = Shoot(20);
    Play(0.5f);
    const Engine::Vec3 place = shot.Owner().Position();
    const auto saved = shot.SaveMembers();
    shot.Owner().Destroy();
    auto& again = *arrow.Make(place).Get<ShaftedProjectile>();
    // Without gravity an arrow that had lost its hold would hang in the same place, and the test
    // could not tell.
    again.Owner().Get<Engine::Rigidbody>()->SetGravity(true);
    again.LoadMembers(saved);
    // The arrow must also stay put between loading its members and the later step that resumes it.
    Play(0.3f);
    again.Resume(LoadStep::Goods);
    Play(0.5f);
    EXPECT_TRUE(Engine::Approximately(again.Owner().Position(), place));
    target.Destroy();
    Play(0.5f);
    EXPECT_LT(again.Owner().Position().y, -0.5f) << "nothing holds it any more";
}

TEST_F(ProjectileTest, ProjectileSticksInTheTargetDespiteEarlierShots) {
    board.Make({0, 0, 3});
    // Earlier arrows stay in the board on the same line, so each new one has to pass them and
    // reach the same depth.
    for (int shot = 0; shot < 3; ++shot) {
        const auto& projectile = Shoot(20);
        ASSERT_TRUE(PlayUntil([&] { return projectile.IsStuck(); }, 1));
        EXPECT_NEAR(projectile.Owner().Position().z, 2.9f + projectile.m_PenetrationOffset, 0.01f) << shot;
    }
}

TEST_F(ProjectileTest, ProjectileDropsOffTargetsInItsBluntMask) {
    auto& target = board.Make({0, 0, 3});
    target.SetLayer(Engine::Layers::People);
    auto& projectile = Shoot(20);
    // Set after launching but before a frame has passed, so it is in force at the impact. The blow
    // still does damage, which the wait below relies on.
    projectile.m_BluntMask = Engine::MaskOf(Engine::Layers::People);
    auto& body = *projectile.Owner().Get<Engine::Rigidbody>();
    ASSERT_TRUE(PlayUntil([&] { return target.Get<Target>()->damage > 0; }, 1));
    body.SetGravity(true);
    Play(0.5f);
    EXPECT_FALSE(projectile.IsStuck());
    EXPECT_LT(projectile.Owner().Position().y, -0.5f);
    EXPECT_LT(projectile.Owner().Position().z, 2.9f);
}

TEST_F(ProjectileTest, ProjectileHitsATargetRightInFrontOfTheBow) {
    // The board lies behind the arrow's start and the arrow flies away from it, so only the check
    // from z = -1 onwards can find it.
    board.Make({0, 0, -0.3f});
    auto& projectile = Shoot(20);
    projectile.CheckForSurfaces({0, 0, -1}, Engine::Forward);
    EXPECT_TRUE(projectile.IsStuck());
}

}  // namespace
}  // namespace Trekmont::WieldableSystem
