/*
 * Puts the player's car in the player's place while he drives, and lets nobody come back to where
 * a car is or while he is talking.
 */
#include "legacy/Game/People/StepsAsideForCars.h"

#include "engine/scene/SceneObject.h"
#include "legacy/Game/Car/CarController.h"
#include "legacy/Game/Car/PlayerCar.h"
#include "legacy/Game/People/Talkable.h"

namespace Hollwick {

std::optional<StepsAsideForCars::PlayersWay> StepsAsideForCars::FindPlayersWay() const {
    if (!PlayerCar::Driven) return StepsAside::FindPlayersWay();
    const auto& car = PlayerCar::Driven->Owner();
    const Engine::Vec3 half = PlayerCar::Driven->controller->size * 0.5f;
    // Half the size plus a margin: a car 2 m wide and 4 m long gives 1.5 and 3.3.
    return PlayersWay{car.Position(), car.Rotation(), half.x + 0.5f, half.z + 1.3f};
}

bool StepsAsideForCars::MayComeBackTo(Engine::Vec3 place) const {
    constexpr float Margin = 0.6f;
    return StepsAside::MayComeBackTo(place) && !CarController::At(place, Margin) &&
           !Owner().Get<Talkable>()->IsTalking();
}

}  // namespace Hollwick
