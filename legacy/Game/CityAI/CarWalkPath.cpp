#include "legacy/Game/CityAI/CarWalkPath.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/CarLook.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

constexpr float HalfLength = 2.3f;
constexpr float FarAhead = 15, Margin = 1.05f;  // for the player's cars, from the middle of the lane
constexpr float Endless = std::numeric_limits<float>::max();
constexpr float BackingOff = -1.8f;  // metres a second
constexpr float Tight = 0.9f;        // between two cars that stand in a row

/// So that it can still stop.
float SpeedFor(float room) {
    constexpr float Gentle = 3.5f, Apart = 1.6f;
    return room <= Apart ? 0 : std::sqrt(2 * Gentle * (room - Apart));
}

}  // namespace

void CarWalkPath::Prepare(Traveller& traveller) { traveller.pace = speed * Engine::Random::Range(0.85f, 1.1f); }

float CarWalkPath::RoomToPeople(const Traveller& traveller, Vec3 way) {
    constexpr float Look = 12, HalfWidth = 1.15f;
    const auto& car = *traveller.object;
    const Vec3 end = car.Position() + way * HalfLength;
    const auto inTheWay =
        Engine::Physics::OverlapBox(end + way * (Look / 2) + Vec3(0, 0.9f, 0), {HalfWidth, 0.7f, Look / 2},
                                    car.Rotation(), Engine::MaskOf(Engine::Layers::People, Engine::Layers::Player));
    float room = Endless;
    for (const auto* body : inTheWay) room = std::min(room, glm::dot(body->Owner().Position() - end, way));
    return room;
}

CarWalkPath::Obstacle CarWalkPath::FindCar(const Traveller& traveller, float from, float aside) const {
    constexpr float Step = 0.5f;
    if (!CarController::At(traveller.object->Position(), FarAhead)) return {};
    for (float ahead = from; ahead < FarAhead; ahead += Step) {
        const Vec3 place = PointAt(traveller.at + ahead), way = PointAt(traveller.at + ahead + Step) - place;
        const Vec3 right = Engine::LookRotation(Vec3(way.x, 0, way.z)) * Engine::Right;
        const Vec3 there = place + right * aside;
        for (const auto& car : CarController::InTown)
            if (car->Covers(there, Margin) || car->Covers(there - car->Way(), Margin))
                return {car.Get(), ahead - HalfLength};
    }
    return {};
}

/// Who stands in the other lane makes those who come swing over the middle: they get room.
std::optional<float> CarWalkPath::FindPlace(const Traveller& traveller, const CarController* inLane) const {
    constexpr float NearKerb = 0.85f, PastKerb = -1.3f, OverMiddle = -2.25f, OtherLane = -3.5f;
    if (!inLane) {
        const auto* other = FindCar(traveller, -FarAhead, OtherLane - PastKerb).car;
        return other && other->Stays() ? NearKerb : 0.0f;
    }
    if (!inLane->Stays()) return std::nullopt;
    for (const float place : {NearKerb, PastKerb, OverMiddle})
        if (!FindCar(traveller, -HalfLength, place).car) return place;
    return std::nullopt;
}

float CarWalkPath::PassCars(Traveller& traveller) const {
    constexpr float Sharpness = 0.22f, Creeping = 1;
    const auto* inLane = FindCar(traveller, -HalfLength, 0).car;
    const auto place = FindPlace(traveller, inLane);
    const bool passes = inLane && place;
    const float pace = std::abs(traveller.speed), turning = passes ? std::min(pace, Creeping) / 2 : 0;
    const float sideways = std::max(pace * Sharpness, turning) * Engine::Time::Delta();
    if (place) traveller.aside = Engine::MoveTowards(traveller.aside, *place, sideways);
    const auto ahead = FindCar(traveller, HalfLength, traveller.aside);
    KeepAway(traveller, ahead, passes);
    if (ahead.room < traveller.distance) return MayBackOff(traveller, *ahead.car) ? BackingOff : 0;
    return std::max(SpeedFor(ahead.room - traveller.distance), passes ? Creeping : 0);
}

void CarWalkPath::KeepAway(Traveller& traveller, const Obstacle& ahead, bool passes) {
    constexpr float TooNear = 0.5f, ToSwingOut = 2.5f, ToLetHimOut = 4;
    auto& distance = traveller.distance;
    if (!ahead.car || (passes && ahead.room >= distance)) distance = 0;
    if (!ahead.car) return;
    if (passes) {
        if (ahead.room < TooNear) distance = ToSwingOut;
        return;
    }
    if (traveller.speed != 0 || SpeedFor(ahead.room - distance) > 0) return;
    ahead.car->heldOthersUp += Engine::Time::Delta();
    const bool isDriven = ahead.car->Enabled();
    const float patience = ahead.car->throttle == 0 ? 2 : 0.5f;
    if (!isDriven || ahead.car->heldOthersUp < patience) return;
    distance = ToLetHimOut;
    ahead.car->heldOthersUp = 0;
}

/// Only a short way before who pushes: nobody can drive him down the whole street.
bool CarWalkPath::MayBackOff(const Traveller& traveller, const CarController& before) {
    constexpr float Apart = 2.5f, Farthest = 5;
    if (before.throttle != 0 && traveller.gaveWay > Farthest) return false;
    const auto& object = *traveller.object;
    const Vec3 back = -object.Forward();
    return RoomToPeople(traveller, back) > Apart &&
           !CarController::At(object.Position() + back * (HalfLength + Margin), Margin);
}

float CarWalkPath::WantedSpeed(std::size_t index) {
    auto& traveller = travellers[index];
    const float toNextCar = travellers.size() > 1 ? GapAhead(index) - 2 * HalfLength : Endless;
    if (toNextCar < Tight) return BackingOff;  // so does the one ahead
    return std::min({traveller.pace, SpeedFor(toNextCar),
                     SpeedFor(RoomToPeople(traveller, traveller.object->Forward())), PassCars(traveller)});
}

/// Who only falls in with a slower one ahead takes his foot off the pedal, and who backs off has it on the other one:
/// their lamps don't flicker.
bool CarWalkPath::Brakes(const Traveller& traveller) {
    constexpr float Falling = 0.8f, Apart = 0.1f;
    return traveller.speed >= 0 && traveller.speed < traveller.pace * Falling &&
           traveller.wanted < traveller.speed + Apart;
}

/// One of the player's cars may have turned right before his bumper. Who touches it can still get away from it.
bool CarWalkPath::MayCome(const Traveller& traveller, Vec3 from) const {
    constexpr float Bumper = 0.3f;
    const auto& object = *traveller.object;
    if (!CarController::At(object.Position(), 2 * HalfLength)) return true;
    const auto& body = *object.Get<Engine::BoxCollider>();
    const Vec3 half = body.Size() * 0.5f;
    const float end = glm::dot(object.Position() - from, object.Forward()) < 0 ? Bumper - half.z : half.z - Bumper;
    const auto touched =
        Engine::Physics::OverlapBox(object.PointToWorld(body.Centre() + Vec3(0, 0, end)), {half.x, half.y, Bumper},
                                    object.Rotation(), Engine::MaskOf(Engine::Layers::Interactable));
    return std::ranges::none_of(touched, [&](const auto* other) {
        const auto* car = other->Owner().template Get<CarController>();
        if (!car) return false;
        const Vec3 middle = car->Owner().Position();
        return glm::distance(object.Position(), middle) < glm::distance(from, middle);
    });
}

void CarWalkPath::Turn(Traveller& traveller, float metres) {
    constexpr float Steepest = 14, Quickness = 30;  // degrees, and a second
    const float sideways = traveller.aside - std::exchange(traveller.asideBefore, traveller.aside);
    if (metres == 0 && traveller.turn == 0) return;
    if (metres != 0) {
        const float wanted = std::clamp(glm::degrees(std::atan(sideways / metres)), -Steepest, Steepest);
        traveller.turn = Engine::MoveTowards(traveller.turn, wanted, Quickness * Engine::Time::Delta());
    }
    traveller.object->SetRotation(traveller.object->Rotation() * Engine::FromEuler({0, traveller.turn, 0}));
}

void CarWalkPath::Moved(Traveller& traveller, float metres) {
    Turn(traveller, metres);
    traveller.gaveWay = std::max(traveller.gaveWay - metres, 0.0f);
    if (auto* engine = traveller.object->Get<Engine::AudioSource>()) engine->pitch = CarLook::Revs(traveller.speed);
    if (auto* lamps = traveller.object->GetInChildren<CarLamps>()) lamps->Brake(Brakes(traveller));
    const float turn = glm::degrees(metres / CarLook::WheelRadius);
    for (std::size_t i = 0; i < traveller.object->ChildCount(); ++i) {
        auto& part = traveller.object->Child(i);
        if (part.name == "wheel") part.SetLocalRotation(part.LocalRotation() * Engine::FromEuler({turn, 0, 0}));
    }
}

}  // namespace Hollwick
