#include <iostream>

#include "content/Game.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"

namespace Velmora {
namespace {

using Engine::Vec3;

/// Pictures to look at. What is drawn in between is small and plain, so that time can pass quickly.
class StoreSceneTest : public Engine::PlayTest {
protected:
    StoreSceneTest() : PlayTest(true) { prepareGame = PrepareGame; }

    void SetUp() override {
        PlayTest::SetUp();
        Engine::Renderer::Quality() = Plain;
        Load("Store");
    }

    void TakeFinePicture(const char* name) {
        Engine::Renderer::Quality() = {};
        Frames(1);
        TakePicture(name);
        Engine::Renderer::Quality() = Plain;
    }

    void TakePictureFrom(Vec3 eye, Vec3 target, const char* name) {
        auto* controls = Engine::Scenes::FindObject("controls");
        controls->SetActive(false);
        auto& object = Engine::Scenes::Add("eye");
        object.SetPose(eye, Engine::LookRotation(target - eye));
        object.Add<Engine::Camera>().priority = 10;
        TakeFinePicture(name);
        object.Destroy();
        controls->SetActive(true);
    }

private:
    inline static const Engine::RenderQuality Plain{.shadows = 0, .occlusion = false, .samples = 1, .resolutionScale = 0.1f};
};

TEST_F(StoreSceneTest, LooksLikeAShop) {
    Play(0.8f, 0.1f);
    TakePictureFrom({2.35f, 1.65f, -0.35f}, {-0.80f, 0.84f, 7.4f}, "store");
    const auto& s = Engine::Renderer::Stats();
    std::cout << "draws " << s.drawCalls << " instances " << s.instances << " tris " << s.triangles << " prep "
              << s.prepareMilliseconds << "\n";
    TakePictureFrom({-3.6f, 1.65f, 1.5f}, {4, 1, 3.5f}, "store-door");
    TakePictureFrom({3.6f, 1.65f, 6.2f}, {-2, 0.9f, -1}, "store-checkout");
    TakePictureFrom({-3.8f, 1.65f, 7.6f}, {2, 1, 0}, "store-corner");
    TakePictureFrom({-11, 1.7f, -1}, {-4.5f, 1.6f, 4}, "store-street");
    TakePictureFrom({-6, 1.65f, -6}, {-8, 1.2f, 12}, "store-pavement");
}

}  // namespace
}  // namespace Velmora
