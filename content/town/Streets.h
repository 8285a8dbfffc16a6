#pragma once

#include <vector>

#include "engine/core/Math.h"

namespace Engine {
class Scene;
}

namespace Velmora {

/// Land and sky, the street round the block with its lamps and trees, and the houses that nobody can enter.
void AddStreets(Engine::Scene& scene);
/// The middle of the road, once round the block, clockwise as seen from above.
std::vector<Engine::Vec3> RoadRoundTheBlock();

}  // namespace Velmora
