#include <gtest/gtest.h>

#include "engine/core/Static.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"

namespace Engine {
namespace {

class PhysicsTest : public testing::Test {
protected:
    void SetUp() override { Time::SetScale(1); }
    void TearDown() override {
        Scenes::Shutdown();
        Statics::ResetAll();
    }
    static BoxCollider& Box(Vec3 position, Vec3 size, Vec3 euler = Vec3(0)) {
        auto& object = Scenes::Add("box");
        object.SetPose(position, FromEuler(euler));
        auto& box = object.Add<BoxCollider>();
        box.SetSize(size);
        return box;
    }
};

void ExpectNear(Vec3 a, Vec3 b, float tolerance = 1e-3f) {
    EXPECT_LT(glm::distance(a, b), tolerance) << a.x << " " << a.y << " " << a.z << " is not " << b.x << " " << b.y
                                              << " " << b.z;
}

TEST_F(PhysicsTest, RaysSeeEveryChangeOfTheFrameAndPassOverWhatTheyStartIn) {
    auto& inner = Box({0, 0, 0}, {1, 1, 1});
    auto& target = Box({0, 0, 5}, {2, 2, 2});
    auto hit = Physics::Raycast({0, 0, 0}, {0, 0, 3});
    ASSERT_TRUE(hit);
    EXPECT_EQ(hit->collider, &target);
    EXPECT_FLOAT_EQ(hit->distance, 4);
    ExpectNear(hit->normal, -Forward);

    target.Owner().SetPosition({0, 0, 8});
    EXPECT_FLOAT_EQ(Physics::Raycast(Vec3(0), Forward)->distance, 7);
    target.SetSize({2, 2, 4});
    EXPECT_FLOAT_EQ(Physics::Raycast(Vec3(0), Forward)->distance, 6);
    target.Owner().SetLocalScale(0.5f);
    EXPECT_FLOAT_EQ(Physics::Raycast(Vec3(0), Forward)->distance, 7);
    target.Owner().SetLayer(Layers::Wall);
    EXPECT_FALSE(Physics::Raycast(Vec3(0), Forward, 100, MaskOf(Layers::Default)));
    target.SetTrigger(true);
    EXPECT_FALSE(Physics::Raycast(Vec3(0), Forward));
    EXPECT_TRUE(Physics::Raycast(Vec3(0), Forward, 100, AllLayers, Triggers::Hit));
    target.SetTrigger(false);
    target.SetEnabled(false);
    EXPECT_FALSE(Physics::Raycast(Vec3(0), Forward));
    EXPECT_EQ(Physics::Raycast({0, 0, -3}, Forward)->collider, &inner);
}

class CharacterTest : public PhysicsTest {
protected:
    void SetUp() override {
        PhysicsTest::SetUp();
        Box({0, -0.5f, 0}, {40, 1, 40});
        walker = &Scenes::Add("walker").Add<CharacterController>();
    }
    /// Walks for a while as a player does: gravity pulls all the time.
    void Walk(Vec3 velocity, float seconds) {
        for (float t = 0; t < seconds - 0.01f; t += 0.02f) walker->Move((velocity - Vec3(0, 2, 0)) * 0.02f);
    }
    Vec3 Foot() const { return walker->Owner().Position(); }
    CharacterController* walker = nullptr;
};

TEST_F(CharacterTest, StandsSlidesAndClimbsOnlySteps) {
    walker->Teleport({0, 1, 0});
    Walk(Vec3(0), 1);
    EXPECT_TRUE(walker->IsGrounded());
    ExpectNear(Foot(), Vec3(0));

    Box({0, 1, 2.5f}, {10, 2, 1});  // its face is at z = 2
    Walk({1, 0, 3}, 2);
    ExpectNear(Foot(), {2, 0, 1.7f}, 0.03f);
    EXPECT_EQ(walker->TouchedSides(), CharacterController::Around | CharacterController::Below);

    Box({-5, 0.1f, 0}, {2, 0.2f, 2});
    Box({-7, 0.2f, 0}, {2, 0.4f, 2});
    walker->Teleport({-3, 0, 0});
    Walk(Vec3(0), 0.1f);
    Walk({-2, 0, 0}, 1);
    ExpectNear(Foot(), {-5, 0.2f, 0}, 0.05f);
    Walk({-2, 0, 0}, 1);
    ExpectNear(Foot(), {-7, 0.4f, 0}, 0.05f);
    Walk({0, 0, -2}, 1);
    ExpectNear(Foot(), {-7, 0, -2}, 0.05f);
    Walk({0, 0, 2}, 1);
    EXPECT_NEAR(Foot().y, 0, 1e-4f) << "0.4 m is too high for one step";
}

}  // namespace
}  // namespace Engine
