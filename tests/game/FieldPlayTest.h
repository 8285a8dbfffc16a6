/*
 * Builds a bare scene with a floor and the play mode, then loads it before each test.
 */
#pragma once

#include "content/scenes/PlayMode.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Scenes.h"
#include "tests/game/GamePlayTest.h"

namespace Velmora {

/// An empty place with everything that is needed to play.
class FieldPlayTest : public GamePlayTest {
protected:
    explicit FieldPlayTest(Engine::Vec3 start = Engine::Vec3(0), float yaw = 0) {
        // The scene is built later, when SetUp loads it, so the start and yaw are captured by
        // value.
        AddScene("Field", [=](Engine::Scene& scene) {
            auto& ground = scene.Add("ground");
            // The box is 1 high, so its top is at y = 0.
            ground.SetPosition({0, -0.5f, 0});
            ground.Add<Engine::BoxCollider>().SetSize({100, 1, 100});
            AddPlayMode(scene, start, yaw);
        });
    }
    void SetUp() override {
        GamePlayTest::SetUp();
        Load("Field");
        PassWelcome();
    }
};

}  // namespace Velmora
