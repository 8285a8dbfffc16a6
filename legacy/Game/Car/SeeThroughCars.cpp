/*
 * Fades cars that stand between this component's position and the driven car, and brings them back
 * afterwards. In each late frame Between casts rays to four corners of the driven car, and the
 * cars they hit join `faded`, which remembers how opaque each one is. Entries move towards their
 * target step by step and leave the list once they are opaque again or their car is gone.
 * OnDisable restores those still listed.
 */
#include "legacy/Game/Car/SeeThroughCars.h"

#include <algorithm>

#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/CarLamps.h"
#include "legacy/Game/Car/PlayerCar.h"

namespace Hollwick {

using Engine::SceneObject;
using Engine::Vec3;

namespace {

void Show(const SceneObject& car, float opacity) {
    // Inactive parts are included, so that one switched on later matches the rest.
    for (auto* part : car.GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include)) part->opacity = opacity;
}

}  // namespace

/// All cars that hide a corner of the driver's own.
std::vector<const SceneObject*> SeeThroughCars::Between() const {
    constexpr float OverBonnets = 0.8f;  // a car that only follows close behind hides nothing
    std::vector<const SceneObject*> found;
    if (!PlayerCar::Driven) return found;
    const auto& own = PlayerCar::Driven->Owner();
    const Vec3 eye = Owner().Position(), half = PlayerCar::Driven->controller->size * 0.5f;
    for (const Vec3 corner : {Vec3(-1, 0, -1), Vec3(1, 0, -1), Vec3(-1, 0, 1), Vec3(1, 0, 1)}) {
        // The corners have no height of their own, so the rays end 0.8 above the car's origin,
        // however tall it is.
        const Vec3 way = own.PointToWorld(corner * half + Vec3(0, OverBonnets, 0)) - eye;
        const float far = glm::length(way);
        for (const auto& hit :
             Engine::Physics::RaycastAll(eye, way / far, far, Engine::MaskOf(Engine::Layers::Furniture)))
            if (hit.object->GetInChildren<CarLamps>()) found.push_back(hit.object);
    }
    return found;
}

void SeeThroughCars::OnLateFrame() {
    constexpr float Least = 0.25f, FadeSeconds = 0.2f;
    const auto between = Between();
    // `between` can hold a car more than once, since each corner has its own ray. Searching before
    // each push keeps one entry per car.
    for (const auto* car : between)
        if (std::ranges::find(faded, car, [](const auto& one) { return one.car.Get(); }) == faded.end())
            faded.push_back({*car});
    // At 0.02 seconds a frame this is 0.1, so fading from 1 to 0.25 takes 0.15 seconds.
    const float change = Engine::Time::Delta() / FadeSeconds;
    for (auto& [car, opacity] : faded) {
        if (!car) continue;
        const bool isBetween = std::ranges::find(between, car.Get()) != between.end();
        opacity = Engine::MoveTowards(opacity, isBetween ? Least : 1, change);
        Show(*car, opacity);
    }
    // Comes after Show, so a car has been given its full opacity before it is forgotten.
    std::erase_if(faded, [](const auto& one) { return !one.car || one.opacity == 1; });
}

void SeeThroughCars::OnDisable() {
    for (const auto& one : faded)
        if (one.car) Show(*one.car, 1);
    faded.clear();
}

}  // namespace Hollwick
