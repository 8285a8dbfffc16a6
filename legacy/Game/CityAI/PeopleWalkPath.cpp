#include "legacy/Game/CityAI/PeopleWalkPath.h"

#include <algorithm>

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/People/CityAI_PeopleTalk.h"
#include "legacy/Game/People/PlayerCamChange.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

constexpr float FeetPace = 1.25f;  // of the clip, metres a second
constexpr float Looks = 0.3f;      // seconds from one look ahead to the next
constexpr float Slowest = 1, Fastest = 1.4f;

}  // namespace

void PeopleWalkPath::Prepare(Traveller& traveller) {
    traveller.pace = Engine::Random::Range(Slowest, Fastest);
    traveller.aside = Lane(traveller);
    traveller.looksIn = Engine::Random::Range(0.0f, Looks);  // not all at once
}

float PeopleWalkPath::Lane(const Traveller& traveller) {
    constexpr float Inner = 0.2f, Outer = 0.65f;
    return glm::mix(Outer, Inner, (traveller.pace - Slowest) / (Fastest - Slowest));
}

bool PeopleWalkPath::IsHeld(const Traveller& traveller) const {
    const auto* talk = traveller.object->Get<CityAI_PeopleTalk>();
    return talk && talk->IsHeld();
}

void PeopleWalkPath::LookAhead(Traveller& traveller) {
    constexpr Vec3 Half{0.3f, 0.5f, 1.1f};
    traveller.looksIn -= Engine::Time::Delta();
    if (traveller.thing || traveller.looksIn > 0) return;
    traveller.looksIn = Looks;
    const auto& object = *traveller.object;
    constexpr auto Things = Engine::MaskOf(Engine::Layers::Furniture, Engine::Layers::Interactable);
    const auto found =
        Engine::Physics::OverlapBox(object.PointToWorld({0, 0.2f + Half.y, Half.z}), Half, object.Rotation(), Things);
    const auto isThing = [](const Engine::Collider* other) { return !other->Owner().GetInParents<CarController>(); };
    if (const auto thing = std::ranges::find_if(found, isThing); thing != found.end()) traveller.thing = *thing;
}

float PeopleWalkPath::PassThing(Traveller& traveller) const {
    constexpr float Room = 0.35f, Sideways = 1.3f, Touching = 0.35f, Gone = 4;
    constexpr float Rounding = 0.01f;  // or he would stand beside it for ever
    const auto& object = *traveller.object;
    const auto bounds = traveller.thing->WorldBounds();
    const Vec3 half = bounds.Size() * 0.5f, way = bounds.Centre() - object.Position();
    const auto reach = [half](Vec3 axis) { return std::abs(axis.x) * half.x + std::abs(axis.z) * half.z; };
    const float ahead = glm::dot(way, object.Forward()), deep = reach(object.Forward());
    if (ahead + deep < -Room || ahead - deep > Gone) {  // he is past it, or somebody has taken it away
        traveller.thing = nullptr;
        return 1;
    }
    const float aside = glm::dot(way, object.Right()), needed = reach(object.Right()) + Room;
    if (std::abs(aside) >= needed - Rounding) return 1;
    // The shorter way round, unless a wall is there. Should there be none at all, he has to get on somehow.
    const float toTheLeft = traveller.aside + aside - needed, toTheRight = traveller.aside + aside + needed;
    const bool fitsLeft = toTheLeft > left, fitsRight = toTheRight < right;
    if (!fitsLeft && !fitsRight) return 1;
    const bool goesLeft = fitsLeft && (!fitsRight || -toTheLeft < toTheRight);
    traveller.aside =
        Engine::MoveTowards(traveller.aside, goesLeft ? toTheLeft : toTheRight, Sideways * Engine::Time::Delta());
    return ahead - deep < Touching ? 0 : 0.6f;
}

float PeopleWalkPath::PassCars(Traveller& traveller) const {
    constexpr float Ahead = 1.4f, Behind = -1.8f, Near = 0.5f, Room = 0.45f, Sideways = 1.3f;
    const auto& object = *traveller.object;
    const float step = Sideways * Engine::Time::Delta();
    const auto* car = CarController::At(object.Position() + object.Forward() * Ahead, Room);
    if (!car) car = CarController::At(object.Position() + object.Forward() * Behind, Room);
    if (car) {
        const bool isRight = glm::dot(car->Owner().Position() - object.Position(), object.Right()) > 0;
        traveller.aside += isRight ? -step : step;
        return car->Covers(object.Position() + object.Forward() * Near, Room) ? 0 : 0.6f;
    }
    const float lane = Lane(traveller), home = std::clamp(traveller.aside, lane - Room, lane + Room);
    const float back = Engine::MoveTowards(traveller.aside, home, step);
    const Vec3 there = object.Position() + object.Right() * (back - traveller.aside);
    if (!CarController::At(there, Room)) traveller.aside = back;
    return 1;
}

float PeopleWalkPath::WantedSpeed(std::size_t index) {
    constexpr float Near = 1.6f, Touching = 0.75f, Room = 0.55f, Sideways = 1.2f, NearCar = 2.2f;
    auto& traveller = travellers[index];
    LookAhead(traveller);
    const bool passesThing = traveller.thing && !CarController::At(traveller.object->Position(), NearCar);
    const float pace = passesThing ? PassThing(traveller) : PassCars(traveller);
    const auto* player = Trekmont::Player::LocalPlayer();
    if (!player || PlayerCar::Driven) return traveller.pace * pace;
    const auto& object = *traveller.object;
    const Vec3 away = player->Owner().Position() - object.Position();
    const float ahead = glm::dot(away, object.Forward()), right = glm::dot(away, object.Right());
    if (ahead < 0 || ahead > Near || std::abs(right) > Room) return traveller.pace * pace;
    const float step = (right > 0 ? -Sideways : Sideways) * Engine::Time::Delta();
    const float lane = Lane(traveller);
    if (pace == 1) traveller.aside = std::clamp(traveller.aside + step, lane - Room, lane + Room);
    const bool talks = PlayerCamChange::Instance->IsShowing();  // he doesn't see them pass
    return ahead < Touching && !talks ? 0 : traveller.pace * std::min(pace, 0.5f);
}

/// For a moment nobody is seen who comes between the player and whom he talks to.
void PeopleWalkPath::ClearView(const Engine::SceneObject& walker) {
    const bool seen = !PlayerCamChange::Instance->IsInTheWay(walker.Position());
    const auto* first = walker.GetInChildren<Engine::MeshRenderer>();
    if (!first || first->Enabled() == seen) return;
    for (auto* part : walker.GetAllInChildren<Engine::MeshRenderer>()) part->SetEnabled(seen);
}

void PeopleWalkPath::Moved(Traveller& traveller, float metres) {
    if (metres > 0) ClearView(*traveller.object);
    auto& animator = *traveller.object->Get<Engine::Animator>();
    const bool walks = metres > 0;
    animator.SetBool("Walk", walks);
    if (walks) animator.SetFloat("Pace", traveller.speed / FeetPace);
}

void PeopleWalkPath::Tell(bool isNight) {
    for (const auto& object : Walkers())
        if (auto* talk = object->Get<CityAI_PeopleTalk>()) talk->nightON = isNight;
}

void PeopleWalkPath::Show(bool value) {
    Tell(!value);
    WalkPath::Show(value);
}

void PeopleWalkPath::GoHome() {
    Tell(true);
    WalkPath::GoHome();
}

}  // namespace Hollwick
