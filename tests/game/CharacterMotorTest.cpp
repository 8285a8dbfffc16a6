/*
 * Tests how a character's body deals with its surroundings: headroom, slopes and room to drop
 * things. SetUp builds one person from a template and keeps pointers to its object and motor; the
 * tests put blocks around it and ask the motor or the drop handler.
 */
#include "engine/physics/CharacterController.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/testing/PlayTest.h"
#include "framework/Movement/CharacterControllerMotor.h"
#include "framework/_Core/Character.h"
#include "framework/_Core/ObjectDropHandler.h"
#include "framework/_Core/ObjectDropSettings.h"

namespace Trekmont {
namespace {

using Engine::SceneObject;
using Engine::Vec3;
using MovementSystem::CharacterControllerMotor;

class CharacterMotorTest : public Engine::PlayTest {
protected:
    void SetUp() override {
        PlayTest::SetUp();
        const Engine::Template person("person", [](SceneObject& object) {
            object.SetLayer(Engine::Layers::Player);
            object.Add<Character>();
            object.Add<Engine::CharacterController>();
            object.Add<CharacterControllerMotor>();
            auto& view = object.AddChild("view");
            view.SetLocalPosition({0, 1.6f, 0});
            // Drops start from this child at eye height, so the offsets in the settings are
            // counted from there.
            object.Add<ObjectDropHandler>().m_DropTransform = view;
        });
        body = &person.Make();
        motor = body->Get<CharacterControllerMotor>();
    }
    static SceneObject& AddBlock(Vec3 at, Vec3 size, Vec3 euler = Vec3(0)) {
        auto& block = Engine::Scenes::Add("block");
        block.SetPose(at, Engine::FromEuler(euler));
        block.Add<Engine::BoxCollider>().SetSize(size);
        return block;
    }

    SceneObject* body = nullptr;
    CharacterControllerMotor* motor = nullptr;
};

TEST_F(CharacterMotorTest, CharacterGetsTallerOnlyWithEnoughHeadroom) {
    const float height = motor->Height();
    EXPECT_TRUE(motor->TrySetHeight(height - 0.5f));
    // The block hangs at the old height. Growing back fully is refused and leaves the height as it
    // was, while shrinking, or growing to 0.2 below the block, still works.
    AddBlock({0, height, 0}, {2, 0.1f, 2});
    EXPECT_FALSE(motor->TrySetHeight(height));
    EXPECT_NEAR(motor->Height(), height - 0.5f, 1e-4f);
    EXPECT_TRUE(motor->CanSetHeight(height - 0.6f));
    EXPECT_TRUE(motor->TrySetHeight(height - 0.2f));
}

TEST_F(CharacterMotorTest, CharacterSlidesDownSlopesAboveTheThreshold) {
    EXPECT_EQ(motor->GroundSurfaceAngle(), 0);
    AddBlock({0, -1, 1}, {4, 1, 6}, {-45, 0, 0});
    // Small steps press the controller onto the slope until it rests there, 3 units down in all if
    // nothing stopped it. The motor learns the ground's angle from such contact.
    for (int i = 0; i < 30; ++i) body->Get<Engine::CharacterController>()->Move({0, -0.1f, 0});
    EXPECT_NEAR(motor->GroundSurfaceAngle(), 45, 1);

    const auto slide = motor->GetSlidingVelocty(1);
    // Asking is not free of effects: each call adds to the speed, so the second answer is nearly
    // twice the first. An extra call here would change the numbers.
    EXPECT_LT(slide.y, 0);
    EXPECT_GT(glm::length(motor->GetSlidingVelocty(1)), glm::length(slide) * 1.9f);
    // The slope of 45 degrees is now below the threshold, which ends the slide at once.
    motor->m_SlideThreshold = 60;
    EXPECT_EQ(motor->GetSlidingVelocty(1), Vec3(0));
}

TEST_F(CharacterMotorTest, CharacterDropsItemsForwardButNotIntoAWall) {
    const Engine::Template ball("ball", [](SceneObject& object) {
        object.Add<Engine::SphereCollider>().SetRadius(0.1f);
        object.Add<Engine::Rigidbody>();
    });
    const auto& drop = *body->Get<ObjectDropHandler>();
    ObjectDropSettings settings;
    settings.PositionOffset = {0, 0, 1};
    EXPECT_EQ(drop.DropObject(settings, nullptr), nullptr);

    auto* thrown = drop.DropObject(settings, &ball);
    EXPECT_NEAR(thrown->Position().z, 1, 0.01f);
    Play(0.1f);
    EXPECT_GT(thrown->Get<Engine::Rigidbody>()->Velocity().z, 5);
    thrown->Destroy();
    Frames(1);

    // The wall fills z from 0.9 to 1.1, just where the ball would appear. The handler then lets it
    // go at -0.2, on the near side, without a push.
    AddBlock({0, 1.5f, 1}, {2, 3, 0.2f});
    auto* dropped = drop.DropObject(settings, &ball);
    EXPECT_NEAR(dropped->Position().z, -0.2f, 0.01f);
    EXPECT_NEAR(dropped->Get<Engine::Rigidbody>()->Velocity().z, 0, 0.01f);
}

}  // namespace
}  // namespace Trekmont
