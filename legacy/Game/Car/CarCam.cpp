#include "legacy/Game/Car/CarCam.h"

#include <utility>

#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Car/CarController.h"

namespace Hollwick {

using Engine::Vec3;

void CarCam::Follow(const CarController* newCar) {
    car = newCar;
    if (newCar) {
        lastPlace = newCar->Owner().Position();
        direction = newCar->Owner().Forward();
        Owner().SetPose(lastPlace, Engine::LookRotation(direction));
        KeepOutOfWalls();
    }
    carCam->Owner().SetActive(newCar);
}

/// Whoever goes back still wants to see the car's nose: the stick would point the wrong way otherwise.
Vec3 CarCam::WantedDirection() const {
    const auto& object = car->Owner();
    const Vec3 way = object.Position() - lastPlace;
    return car->Speed() < rotationThreshold ? object.Forward() : Engine::Normalized(way);
}

void CarCam::OnLateFrame() {
    const float seconds = Engine::Time::Delta();
    if (!car || seconds <= 0) return;
    const Vec3 wanted = WantedDirection();
    lastPlace = car->Owner().Position();
    if (wanted != Vec3(0)) direction = wanted;
    Owner().SetPose(Engine::Lerp(Owner().Position(), lastPlace, cameraStickiness * seconds),
                    Engine::Slerp(Owner().Rotation(), Engine::LookRotation(direction), cameraRotationSpeed * seconds));
    KeepOutOfWalls();
}

void CarCam::KeepOutOfWalls() const {
    constexpr float Radius = 0.3f;
    constexpr float Above = 0.3f;  // over the sides of a truck, too, however near it has to be
    const Vec3 from = Owner().PointToWorld({0, car->size.y + Above, 0}), way = Owner().PointToWorld(behind) - from;
    const float far = glm::length(way);
    using Engine::Triggers, Engine::Layers::Wall, Engine::Layers::TransparentFx;
    float free = far;
    for (const auto& [layer, triggers] : {std::pair{Wall, Triggers::Ignore}, {TransparentFx, Triggers::Hit}}) {
        const auto hit = Engine::Physics::SphereCast(from, Radius, way / far, free, Engine::MaskOf(layer), triggers);
        if (hit) free = hit->distance;
    }
    const Vec3 place = from + way * (free / far);
    carCam->Owner().SetPose(place, Engine::LookRotation(Owner().PointToWorld({0, 0.55f, 1.5f}) - place));
}

}  // namespace Hollwick
