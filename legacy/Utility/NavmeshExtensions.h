#pragma once

#include "engine/core/Math.h"

namespace Engine {
class NavAgent;
class SceneObject;
}  // namespace Engine

namespace Velmora {

class NavmeshExtensions {
public:
    /// Moves the agent at once to a random place within `randomUnitSphereAmounth` of the target. Returns false and does
    /// nothing if there is no ground within `distance` of that place.
    static bool TeleportToRandomNewPosition(Engine::NavAgent& agent, const Engine::SceneObject& target, float distance,
                                            float randomUnitSphereAmounth);
    /// The same to the ground nearest to a place.
    static bool TeleportToRandomNewPosition(Engine::NavAgent& agent, Engine::Vec3 position, float distance);
};

}  // namespace Velmora
