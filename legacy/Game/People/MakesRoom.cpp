#include "legacy/Game/People/MakesRoom.h"

#include <cmath>
#include <utility>

#include "engine/animation/Animator.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Movement/ICharacterMotor.h"
#include "framework/Movement/Walker.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {
namespace {

using Engine::Vec3;

/// Where the player wants to go, and who is in his way there.
struct PlayersWay {
    Vec3 from{0};
    Engine::Quat heading = Engine::NoRotation;
    float beside = 0, before = 0;  // as near as that
    float patience = 0;            // seconds for which he is held up before anybody moves
};

std::optional<PlayersWay> FindPlayersWay() {
    if (PlayerCar::Driven) {
        const auto& car = PlayerCar::Driven->Owner();
        const Vec3 half = PlayerCar::Driven->controller->size * 0.5f;
        return PlayersWay{car.Position(), car.Rotation(), half.x + 0.5f, half.z + 1.3f};
    }
    constexpr float Strolling = 0.5f;
    const auto* player = Trekmont::Player::LocalPlayer();
    if (!player || player->characterMotor->StopMovement()) return std::nullopt;
    const Vec3 wanted = player->characterMotor->SimulatedVelocity() * Vec3(1, 0, 1);
    if (glm::length(wanted) < Strolling) return std::nullopt;
    // Who only comes up to somebody to talk to him stops when they touch.
    return PlayersWay{player->Owner().Position(), Engine::LookRotation(wanted), 0.55f, 0.65f, 0.4f};
}

bool IsPlayerAt(Vec3 place) {
    constexpr float Near = 0.9f;  // or who comes back would be in his way again
    const auto* player = Trekmont::Player::LocalPlayer();
    return player && glm::distance(player->Owner().Position(), place) < Near;
}

}  // namespace

Vec3 MakesRoom::WayOut() {
    constexpr float Body = 0.6f, Knee = 0.45f;
    const float before = std::exchange(side, 0.0f);
    const auto way = FindPlayersWay();
    const Vec3 here = way ? glm::inverse(way->heading) * (Owner().Position() - way->from) : Vec3(0);
    const bool isInTheWay = way && std::abs(here.x) < way->beside && std::abs(here.z) < way->before;
    hindered = isInTheWay ? hindered + Engine::Time::Delta() : 0;
    if (!isInTheWay || hindered < way->patience) return Vec3(0);
    const float nearer = here.x > 0 ? 1.0f : -1.0f;
    side = before == 0 ? nearer : before;  // or he would turn round again as soon as he is away from a wall
    const auto things = Engine::MaskOf(Engine::Layers::Wall, Engine::Layers::Furniture, Engine::Layers::Interactable);
    const Vec3 right = way->heading * Engine::Right;
    if (Engine::Physics::Raycast(Owner().PointToWorld({0, Knee, 0}), right * side, Body, things)) side = -side;
    return right * side;
}

void MakesRoom::OnFrame() {
    constexpr float Pace = 1.1f, Margin = 0.6f;
    if (Owner().Get<Trekmont::Walker>()->IsWalking()) return place.reset();  // he is on his way
    const Vec3 here = Owner().Position(), out = WayOut();
    const bool isInTheWay = out != Vec3(0);
    if (!place && !isInTheWay) return;
    if (!place) place = here;
    const float step = Pace * Engine::Time::Delta();
    const Vec3 to = isInTheWay ? here + out * step : Engine::MoveTowards(here, *place, step);
    const bool hasRoom = !CarController::At(to, Margin) && !IsPlayerAt(to);
    const bool walks = isInTheWay || (hasRoom && !Owner().Get<Talkable>()->IsTalking());
    if (walks) Owner().SetPosition(to);
    if (to == *place) place.reset();
    Owner().Get<Engine::Animator>()->SetBool("Walk", walks && place);
}

void MakesRoom::OnDisable() {
    if (place) Owner().SetPosition(*std::exchange(place, std::nullopt));
}

}  // namespace Hollwick
