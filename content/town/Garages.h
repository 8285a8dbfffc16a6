#pragma once

#include <vector>

#include "engine/core/Bounds.h"

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine
namespace Hollwick {
class GarageDoorController;
}

namespace Velmora {

/// A house with a garage is solid in these boxes, and around the garage itself. `up` is its height.
std::vector<Engine::Bounds> SolidAroundGarage(float up);
/// The garage's own walls and its door, which stays shut.
void FitGarage(Engine::SceneObject& house);
/// From now on the door can be used, and is saved. For a house whose garage is finished.
Hollwick::GarageDoorController& MakeGarageDoor(Engine::SceneObject& house);
/// The garages beside the cars for sale, with somebody's car in each. Everybody may open them.
void AddGarages(Engine::Scene& scene);

}  // namespace Velmora
