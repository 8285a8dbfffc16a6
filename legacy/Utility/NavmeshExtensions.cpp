/*
 * Moves an agent at once to ground near a place; the version with a target picks a random place
 * first and hands it to the other.
 */
#include "legacy/Utility/NavmeshExtensions.h"

#include "engine/core/Random.h"
#include "engine/navigation/NavAgent.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {

bool NavmeshExtensions::TeleportToRandomNewPosition(Engine::NavAgent& agent, const Engine::SceneObject& target,
                                                    float distance, float randomUnitSphereAmounth) {
    auto place = Engine::Random::InUnitSphere() * randomUnitSphereAmounth;
    // Flattened, so the place stays at the target's height and the search distance isn't spent on
    // a random rise.
    place.y = 0;
    return TeleportToRandomNewPosition(agent, target.Position() + place, distance);
}

bool NavmeshExtensions::TeleportToRandomNewPosition(Engine::NavAgent& agent, Engine::Vec3 position, float distance) {
    const auto ground = Engine::Navigation::Nearest(position, distance);
    if (!ground) return false;
    agent.Owner().SetPosition(*ground);  // Warp doesn't move people with a Walker
    agent.Warp(*ground);
    return true;
}

}  // namespace Velmora
