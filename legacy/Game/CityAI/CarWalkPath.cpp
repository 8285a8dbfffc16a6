#include "legacy/Game/CityAI/CarWalkPath.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

constexpr float HalfLength = 2.3f, WheelRadius = 0.335f;

/// So that it can still stop.
float SpeedFor(float room) {
    constexpr float Gentle = 3.5f, Apart = 1.6f;
    return room <= Apart ? 0 : std::sqrt(2 * Gentle * (room - Apart));
}

}  // namespace

void CarWalkPath::Prepare(Traveller& traveller) { traveller.pace = speed * Engine::Random::Range(0.85f, 1.1f); }

float CarWalkPath::RoomAhead(const Traveller& traveller) {
    constexpr float Look = 12, HalfWidth = 1.15f;
    const auto& car = *traveller.object;
    const Vec3 front = car.Position() + car.Forward() * HalfLength;
    const auto inTheWay =
        Engine::Physics::OverlapBox(front + car.Forward() * (Look / 2) + Vec3(0, 0.9f, 0), {HalfWidth, 0.7f, Look / 2},
                                    car.Rotation(), Engine::MaskOf(Engine::Layers::People, Engine::Layers::Player));
    float room = std::numeric_limits<float>::max();
    for (const auto* body : inTheWay) {
        room = std::min(room, glm::dot(body->Owner().Position() - front, car.Forward()));
    }
    return room;
}

float CarWalkPath::WantedSpeed(std::size_t index) {
    const auto& traveller = travellers[index];
    const float toNextCar = travellers.size() > 1 ? GapAhead(index) - 2 * HalfLength : speed * speed;
    return std::min({traveller.pace, SpeedFor(toNextCar), SpeedFor(RoomAhead(traveller))});
}

void CarWalkPath::Moved(Traveller& traveller, float metres) {
    const float turn = glm::degrees(metres / WheelRadius);
    for (std::size_t i = 0; i < traveller.object->ChildCount(); ++i) {
        auto& part = traveller.object->Child(i);
        if (part.name == "wheel") part.SetLocalRotation(part.LocalRotation() * Engine::FromEuler({turn, 0, 0}));
    }
}

}  // namespace Hollwick
