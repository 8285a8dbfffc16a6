#pragma once

#include "engine/core/Math.h"

namespace Engine {
class NavAgent;
class SceneObject;
}  // namespace Engine

namespace Velmora {

class NavmeshExtensions {
public:
    /// At once to somewhere near the target, at most `randomUnitSphereAmounth` from it. False, and nothing happens,
    /// when there is no ground within `distance` of that.
    static bool TeleportToRandomNewPosition(Engine::NavAgent& agent, const Engine::SceneObject& target, float distance,
                                            float randomUnitSphereAmounth);
    /// The same to the ground nearest to a place.
    static bool TeleportToRandomNewPosition(Engine::NavAgent& agent, Engine::Vec3 position, float distance);
};

}  // namespace Velmora
