/*
 * Checks the park's gate, the money behind it and a sign nearby the way a player meets them. The
 * gate is tested twice over, for the player's prompt and for path finding, which must find no way
 * until it is open.
 */
#include "engine/navigation/Navigation.h"
#include "framework/Building/Placeables/Door.h"
#include "legacy/Game/City/Dollar.h"
#include "legacy/Game/Signs/ComingSoonInteract.h"
#include "tests/game/TownPlayTest.h"

namespace Velmora {
namespace {

using Trekmont::Player;

class ParkTest : public TownPlayTest {};

TEST_F(ParkTest, MoneyBehindTheParkGateCanBeTakenOnce) {
    auto& gate = *Engine::Scenes::FindObject("park")->GetInChildren<Trekmont::Door>();
    auto& player = *Player::LocalPlayer();
    auto& motor = *player.characterMotor;
    // Two spots before the gate, in its own coordinates, so the prompt must appear along its
    // width.
    for (const float leaf : {-1.5f, -0.6f}) {
        motor.Teleport(gate.Owner().PointToWorld({leaf, 0.1f, 1.5f}));
        player.lookHandler->SetLook(180, 35);
        Play(0.5f);
        EXPECT_TRUE(IsShown("interact")) << leaf;
    }
    TakePicture("park");
    Engine::NavPath way;
    const auto outside = gate.Owner().PointToWorld({-1, 0, 1.5f}), inside = gate.Owner().PointToWorld({-1, 0, -2});
    const auto isWayIn = [&] { return Engine::Navigation::FindPath(outside, inside, way); };
    EXPECT_FALSE(isWayIn()) << "the dog can't open it";
    Press("interact");
    Play(1.5f);
    TakePicture("gate");
    EXPECT_TRUE(gate.IsOpen());
    EXPECT_TRUE(PlayUntil(isWayIn, 3));
    auto& ground = *Engine::Scenes::FindObject("way through the gate");
    // With the gate open, the way must depend on this piece of ground and follow when it is
    // switched.
    for (const bool isOn : {false, true}) {
        ground.SetActive(isOn);
        EXPECT_TRUE(PlayUntil([&] { return isWayIn() == isOn; }, 3))
            << "the ground is switched " << (isOn ? "on" : "off");
    }

    auto& note = Engine::Scenes::FindFirst<Hollwick::Dollar>()->Owner();
    // Turns false once the object is destroyed, while the plain reference must not be used after
    // that.
    const Engine::Ref<Engine::SceneObject> lost = note;
    const auto place = note.Position();
    // He steps on the place twice; a second gain would push the sum beyond 5020.
    for (int i = 0; i < 2; ++i) {
        motor.Teleport(place);
        Play(0.3f);
        motor.Teleport(place + Engine::Vec3(2, 0, 0));
        Play(0.3f);
    }
    EXPECT_EQ(Money(), 5020);
    Play(2);
    EXPECT_FALSE(lost);
}

TEST_F(ParkTest, ComingSoonSignShowsAPrompt) {
    auto& sign = *Engine::Scenes::FindFirst<Hollwick::ComingSoonInteract>();
    LookAt(sign.Owner().PointToWorld({0, 1.1f, 0}), sign.Owner().PointToWorld({0, 0.1f, 2}));
    Play(0.5f);
    TakePicture("sign");
    EXPECT_TRUE(IsShown("interact"));
}

}  // namespace
}  // namespace Velmora
