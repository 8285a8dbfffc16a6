#include "content/Game.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"

namespace Velmora {
namespace {

using Engine::Vec3;

class StoreSceneTest : public Engine::PlayTest {
protected:
    StoreSceneTest() : PlayTest(true) { prepareGame = PrepareGame; }

    void TakePictureFrom(Vec3 eye, Vec3 target, const char* name) {
        auto* controls = Engine::Scenes::FindObject("controls");
        controls->SetActive(false);
        auto& object = Engine::Scenes::Add("eye");
        object.SetPose(eye, Engine::LookRotation(target - eye));
        object.Add<Engine::Camera>().priority = 10;
        Frames(1);
        TakePicture(name);
        object.Destroy();
        controls->SetActive(true);
    }
};

TEST_F(StoreSceneTest, LooksLikeAShop) {
    Load("Store");
    Play(0.8f);
    TakePictureFrom({2.35f, 1.65f, -0.35f}, {-0.80f, 0.84f, 7.4f}, "store");
    TakePictureFrom({-3.6f, 1.65f, 1.5f}, {4, 1, 3.5f}, "store-door");
    TakePictureFrom({3.6f, 1.65f, 6.2f}, {-2, 0.9f, -1}, "store-checkout");
    TakePictureFrom({-3.8f, 1.65f, 7.6f}, {2, 1, 0}, "store-corner");
    TakePictureFrom({-11, 1.7f, -1}, {-4.5f, 1.6f, 4}, "store-street");
    TakePictureFrom({-6, 1.65f, -6}, {-8, 1.2f, 12}, "store-pavement");
}

}  // namespace
}  // namespace Velmora
