#include "legacy/Utility/NavmeshExtensions.h"

#include "engine/core/Random.h"
#include "engine/navigation/NavAgent.h"
#include "engine/scene/SceneObject.h"

namespace Velmora {

bool NavmeshExtensions::TeleportToRandomNewPosition(Engine::NavAgent& agent, const Engine::SceneObject& target,
                                                    float distance, float randomUnitSphereAmounth) {
    auto place = Engine::Random::InUnitSphere() * randomUnitSphereAmounth;
    place.y = 0;
    const auto ground = Engine::Navigation::Nearest(target.Position() + place, distance);
    if (ground) agent.Warp(*ground);
    return ground.has_value();
}

}  // namespace Velmora
