/*
 * Moves a standing person out of the player's path and back again. Each frame OnFrame asks WayOut
 * for a direction, and WayOut measures him against the rectangle from FindPlayersWay. The first
 * step away stores his spot in place, which stays set until he is back, walks off through Walker,
 * sits down or is disabled.
 */
#include "framework/Movement/StepsAside.h"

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

namespace Trekmont {

using Engine::Vec3;

std::optional<StepsAside::PlayersWay> StepsAside::FindPlayersWay() const {
    constexpr float Strolling = 0.5f;
    const auto* player = Player::LocalPlayer();
    if (!player || player->characterMotor->StopMovement()) return std::nullopt;
    const Vec3 wanted = player->characterMotor->SimulatedVelocity() * Vec3(1, 0, 1);
    if (glm::length(wanted) < Strolling) return std::nullopt;
    // A player who only comes up to talk to him stops when they touch.
    return PlayersWay{player->Owner().Position(), Engine::LookRotation(wanted), 0.55f, 0.65f, 0.4f};
}

bool StepsAside::MayComeBackTo(Vec3 place) const {
    constexpr float Near = 0.9f;  // or he would be in the player's way again
    const auto* player = Player::LocalPlayer();
    // The rectangle's corner, 0.55 beside and 0.65 ahead, is 0.85 m away, so 0.9 keeps him outside
    // it whatever the heading.
    return !player || glm::distance(player->Owner().Position(), place) >= Near;
}

Vec3 StepsAside::WayOut() {
    constexpr float Body = 0.6f, Knee = 0.45f;
    // Cleared first, so that the chosen side lasts only while he goes on being in the way.
    const float before = std::exchange(side, 0.0f);
    const auto way = FindPlayersWay();
    // In the player's frame x is how far he stands to the right and z how far ahead. At (0.3, 0,
    // 0.5) he is in the way, at (0.6, 0, 0.5) he isn't.
    const Vec3 here = way ? glm::inverse(way->heading) * (Owner().Position() - way->from) : Vec3(0);
    const bool isInTheWay = way && std::abs(here.x) < way->beside && std::abs(here.z) < way->before;
    hindered = isInTheWay ? hindered + Engine::Time::Delta() : 0;
    if (!isInTheWay || hindered < way->patience) return Vec3(0);
    const float nearer = here.x > 0 ? 1.0f : -1.0f;
    side = before == 0 ? nearer : before;  // or he would turn round again as soon as he is away from a wall
    const auto isFree = [this](Vec3 out) {
        const auto things =
            Engine::MaskOf(Engine::Layers::Wall, Engine::Layers::Furniture, Engine::Layers::Interactable);
        return !Engine::Physics::Raycast(Owner().PointToWorld({0, Knee, 0}), out, Body, things);
    };
    const Vec3 right = way->heading * Engine::Right, ahead = way->heading * Engine::Forward;
    if (!isFree(right * side)) side = -side;
    if (isFree(right * side)) return right * side;
    return isFree(ahead) ? ahead : Vec3(0);  // through a doorway, but into no wall
}

void StepsAside::OnFrame() {
    constexpr float Pace = 1.1f;
    const bool sits = Owner().Get<Engine::Animator>()->GetBool("Sit");
    if (Owner().Get<Walker>()->IsWalking() || sits) return place.reset();  // he is on his way, or on a chair
    const Vec3 here = Owner().Position(), out = WayOut();
    const bool isInTheWay = out != Vec3(0);
    if (!place && !isInTheWay) return;
    if (!place) place = here;
    const float step = Pace * Engine::Time::Delta();
    // At 60 frames a second a step is about 0.018 m. MoveTowards ends exactly on the place, which
    // the comparison below relies on.
    const Vec3 to = isInTheWay ? here + out * step : Engine::MoveTowards(here, *place, step);
    // Asked about the next step, not the final spot: he waits wherever the player is too near to
    // go on.
    const bool walks = isInTheWay || MayComeBackTo(to);
    if (walks) Owner().SetPosition(to);
    if (to == *place) place.reset();
    Owner().Get<Engine::Animator>()->SetBool("Walk", walks && place);
}

void StepsAside::OnDisable() {
    if (place) Owner().SetPosition(*std::exchange(place, std::nullopt));
}

}  // namespace Trekmont
