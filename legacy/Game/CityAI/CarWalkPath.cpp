#include "legacy/Game/CityAI/CarWalkPath.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarLook.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

constexpr float HalfLength = 2.3f;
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

float CarWalkPath::RoomToCars(const Traveller& traveller, float aside) const {
    constexpr float Look = 15, Step = 0.8f, HalfWidth = 0.95f;
    for (float ahead = HalfLength; ahead < Look; ahead += Step) {
        const Vec3 place = PointAt(traveller.at + ahead), way = PointAt(traveller.at + ahead + Step) - place;
        const Vec3 right = Engine::LookRotation(Vec3(way.x, 0, way.z)) * Engine::Right;
        if (CarController::At(place + right * aside, HalfWidth)) return ahead - HalfLength;
    }
    return Endless;
}

/// Swings out past a car that is left at the kerb, and back into the lane.
float CarWalkPath::PassCars(Traveller& traveller) const {
    constexpr float Farthest = -1.3f, Sharpness = 0.22f, Creeping = 1, Beside = 2.5f;
    constexpr float Patience = 2, MakesRoom = 6;
    if (CarController::InTown.empty()) return traveller.pace;
    const bool isFree = RoomToCars(traveller, 0) == Endless && !CarController::At(traveller.object->Position(), Beside);
    const bool passes = !isFree && RoomToCars(traveller, Farthest) == Endless;
    const float sideways = std::max(traveller.speed * Sharpness, passes ? Creeping / 2 : 0) * Engine::Time::Delta();
    if (isFree || passes) traveller.aside = Engine::MoveTowards(traveller.aside, passes ? Farthest : 0, sideways);
    const auto& object = *traveller.object;
    auto* ahead = traveller.speed == 0 && !passes ? CarController::At(object.Position() + object.Forward() * 4.5f, 0.9f)
                                                  : nullptr;
    if (ahead) ahead->heldOthersUp += Engine::Time::Delta();
    const bool isDriven = ahead && ahead->Enabled();
    if (isDriven && ahead->heldOthersUp > Patience) {
        traveller.distance = MakesRoom;
        ahead->heldOthersUp = 0;
    }
    if (isFree) traveller.distance = 0;
    const float room = RoomToCars(traveller, traveller.aside) - traveller.distance;
    if (room < 0) return RoomToPeople(traveller, -object.Forward()) > Beside ? BackingOff : 0;
    return std::max(SpeedFor(room), passes ? Creeping : 0);
}

float CarWalkPath::WantedSpeed(std::size_t index) {
    auto& traveller = travellers[index];
    const float toNextCar = travellers.size() > 1 ? GapAhead(index) - 2 * HalfLength : Endless;
    if (toNextCar < Tight) return BackingOff;  // so does the one ahead
    return std::min({traveller.pace, SpeedFor(toNextCar),
                     SpeedFor(RoomToPeople(traveller, traveller.object->Forward())), PassCars(traveller)});
}

void CarWalkPath::Moved(Traveller& traveller, float metres) {
    if (auto* engine = traveller.object->Get<Engine::AudioSource>()) engine->pitch = CarLook::Revs(traveller.speed);
    const float turn = glm::degrees(metres / CarLook::WheelRadius);
    for (std::size_t i = 0; i < traveller.object->ChildCount(); ++i) {
        auto& part = traveller.object->Child(i);
        if (part.name == "wheel") part.SetLocalRotation(part.LocalRotation() * Engine::FromEuler({turn, 0, 0}));
    }
}

}  // namespace Hollwick
