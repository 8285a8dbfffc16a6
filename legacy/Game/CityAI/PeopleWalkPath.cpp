#include "legacy/Game/CityAI/PeopleWalkPath.h"

#include <algorithm>

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/_Core/Player.h"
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

float PeopleWalkPath::WantedSpeed(std::size_t index) {
    constexpr float Near = 1.6f, Touching = 0.75f, Room = 0.55f, Sideways = 1.2f;
    auto& traveller = travellers[index];
    const auto* talk = traveller.object->Get<CityAI_PeopleTalk>();
    if (talk && talk->IsHeld()) return 0;
    const auto* player = Trekmont::Player::LocalPlayer();
    if (!player) return traveller.pace;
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
