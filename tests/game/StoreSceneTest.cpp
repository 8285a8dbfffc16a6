#include "content/Game.h"
#include "engine/testing/PlayTest.h"

namespace Velmora {
namespace {

class StoreSceneTest : public Engine::PlayTest {
protected:
    StoreSceneTest() : PlayTest(true) { prepareGame = PrepareGame; }
};

TEST_F(StoreSceneTest, LooksLikeAShop) {
    Load("Store");
    Frames(3);
    TakePicture("store");
}

}  // namespace
}  // namespace Velmora
