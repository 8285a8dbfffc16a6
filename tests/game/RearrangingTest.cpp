#include "engine/physics/Rigidbody.h"
#include "engine/scene/Scenes.h"
#include "store/Game/Buildable/Placeable.h"
#include "tests/game/ShopPlayTest.h"

namespace Velmora {
namespace {

using Engine::Vec3;

class RearrangingTest : public ShopPlayTest {};

TEST_F(RearrangingTest, FurnitureMayStayWhereItStood) {
    constexpr Vec3 Middle{0.4f, 0, 3};
    Load("Store");
    PassWelcome();
    Play(1);
    for (auto* piece : Engine::Scenes::FindAll<Game::Placeable>()) {
        const auto& object = piece->Owner();
        const auto* body = object.Get<Engine::Rigidbody>();
        if (!body || body->Constraints() != Engine::FreezeAll) continue;  // no furniture
        SCOPED_TRACE(object.name);
        const Vec3 place = object.Position();
        LookAt(place + Vec3(0, 0.6f, 0), place + Engine::Normalized(Middle - place) * 1.7f);
        piece->StartMove(false);
        Play(0.4f);
        EXPECT_TRUE(piece->CanPlace());
        Press("Place");
        EXPECT_TRUE(piece->IsPlaced());
        EXPECT_LT(glm::distance(object.Position(), place), 0.001f);
        Frames(2);
    }
}

}  // namespace
}  // namespace Velmora
