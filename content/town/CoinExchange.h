#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Scene;
}

namespace Velmora {

/// A machine in the street that trades the town's own coins.
void AddCoinExchange(Engine::Scene& scene, Engine::Vec3 place, float yaw);

}  // namespace Velmora
