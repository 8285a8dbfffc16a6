#include "legacy/Game/People/MakesRoom.h"

#include <cmath>
#include <utility>

#include "engine/animation/Animator.h"
#include "engine/navigation/NavAgent.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/PlayerCar.h"

namespace Hollwick {

using Engine::Vec3;

Vec3 MakesRoom::WayOut() {
    constexpr float Beside = 0.5f, Before = 1.3f, Body = 0.6f, Chest = 1.1f;
    const float before = std::exchange(side, 0.0f);
    if (!PlayerCar::Driven) return Vec3(0);
    const auto& car = PlayerCar::Driven->Owner();
    const Vec3 half = PlayerCar::Driven->controller->size * 0.5f, here = car.PointToLocal(Owner().Position());
    if (std::abs(here.x) > half.x + Beside || std::abs(here.z) > half.z + Before) return Vec3(0);
    const float nearer = here.x > 0 ? 1.0f : -1.0f;
    side = before == 0 ? nearer : before;  // or he would turn round again as soon as he is away from a wall
    const auto things = Engine::MaskOf(Engine::Layers::Wall, Engine::Layers::Furniture, Engine::Layers::Interactable);
    if (Engine::Physics::Raycast(Owner().PointToWorld({0, Chest, 0}), car.Right() * side, Body, things)) side = -side;
    return car.Right() * side;
}

void MakesRoom::OnFrame() {
    constexpr float Pace = 1.1f, Margin = 0.6f;
    const auto* agent = Owner().Get<Engine::NavAgent>();
    if (agent && agent->HasPath()) return place.reset();  // he is on his way
    const Vec3 here = Owner().Position(), out = WayOut();
    const bool isInTheWay = out != Vec3(0);
    if (!place && !isInTheWay) return;
    if (!place) place = here;
    const float step = Pace * Engine::Time::Delta();
    const Vec3 to = isInTheWay ? here + out * step : Engine::MoveTowards(here, *place, step);
    const bool walks = isInTheWay || !CarController::At(to, Margin);
    if (walks) Owner().SetPosition(to);
    if (to == *place) place.reset();
    Owner().Get<Engine::Animator>()->SetBool("Walk", walks && place);
}

}  // namespace Hollwick
