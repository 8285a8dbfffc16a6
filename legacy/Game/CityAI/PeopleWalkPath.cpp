#include "legacy/Game/CityAI/PeopleWalkPath.h"

#include <algorithm>

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/People/CityAI_PeopleTalk.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

constexpr float FeetPace = 1.25f;  // of the clip, metres a second

}  // namespace

void PeopleWalkPath::Prepare(Traveller& traveller) {
    traveller.pace = Engine::Random::Range(1.0f, 1.4f);
    traveller.aside = Engine::Random::Range(-halfWidth, halfWidth);
}

float PeopleWalkPath::PassCars(Traveller& traveller) const {
    constexpr float Ahead = 1.4f, Near = 0.5f, Room = 0.45f, Sideways = 1.3f;
    const auto& object = *traveller.object;
    const float step = Sideways * Engine::Time::Delta();
    if (const auto* car = CarController::At(object.Position() + object.Forward() * Ahead, Room)) {
        const bool isRight = glm::dot(car->Owner().Position() - object.Position(), object.Right()) > 0;
        traveller.aside += isRight ? -step : step;
        return car->Covers(object.Position() + object.Forward() * Near, Room) ? 0 : 0.6f;
    }
    const float home = std::clamp(traveller.aside, -halfWidth - Room, halfWidth + Room);
    const float back = Engine::MoveTowards(traveller.aside, home, step);
    const Vec3 there = object.Position() + object.Right() * (back - traveller.aside);
    if (!CarController::At(there, Room)) traveller.aside = back;
    return 1;
}

float PeopleWalkPath::WantedSpeed(std::size_t index) {
    constexpr float Near = 1.6f, Touching = 0.75f, Room = 0.55f, Sideways = 1.2f;
    auto& traveller = travellers[index];
    const auto* talk = traveller.object->Get<CityAI_PeopleTalk>();
    if (talk && talk->IsHeld()) return 0;
    const float left = CarController::InTown.empty() ? 1 : PassCars(traveller);
    const auto* player = Trekmont::Player::LocalPlayer();
    if (!player || PlayerCar::Driven || left < 1) return traveller.pace * left;
    const auto& object = *traveller.object;
    const Vec3 away = player->Owner().Position() - object.Position();
    const float ahead = glm::dot(away, object.Forward()), right = glm::dot(away, object.Right());
    if (ahead < 0 || ahead > Near || std::abs(right) > Room) return traveller.pace;
    const float step = (right > 0 ? -Sideways : Sideways) * Engine::Time::Delta();
    traveller.aside = std::clamp(traveller.aside + step, -halfWidth - Room, halfWidth + Room);
    return ahead < Touching ? 0 : traveller.pace * 0.5f;
}

void PeopleWalkPath::Moved(Traveller& traveller, float metres) {
    auto& animator = *traveller.object->Get<Engine::Animator>();
    const bool walks = metres > 0;
    animator.SetBool("Walk", walks);
    if (walks) animator.SetFloat("Pace", traveller.speed / FeetPace);
}

void PeopleWalkPath::Show(bool value) {
    for (const auto& object : Walkers()) {
        auto* talk = object->Get<CityAI_PeopleTalk>();
        if (talk) talk->nightON = !value;
        if (value || !talk || !talk->IsHeld()) object->SetActive(value);
    }
}

}  // namespace Hollwick
