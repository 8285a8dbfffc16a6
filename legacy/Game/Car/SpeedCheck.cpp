/*
 * Switches the police car on when the car being driven enters the trigger too fast; nothing here
 * switches it off again.
 */
#include "legacy/Game/Car/SpeedCheck.h"

#include <cmath>

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/Car/PoliceCar.h"

namespace Hollwick {

void SpeedCheck::OnTriggerEnter(Engine::Collider& other) {
    const auto* car = other.Owner().Get<PlayerCar>();
    if (!car || !car->IsDriven()) return;
    // A negative speed counts as well, and exactly SpeedLimit is still allowed.
    if (std::abs(car->controller->Speed()) * CarController::KmPerHour > SpeedLimit) Police->SetEnabled(true);
}

}  // namespace Hollwick
