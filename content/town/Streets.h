#pragma once

#include <vector>

#include "engine/core/Math.h"

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// Land and sky, the street round the block with its lamps and trees, and the houses that nobody enters.
void AddStreets(Engine::Scene& scene);
/// One walks and drives below its crown.
void AddTree(Engine::SceneObject& parent, Engine::Vec3 place, float yaw);
/// The middle of the road, once round the block, clockwise as seen from above.
std::vector<Engine::Vec3> RoadRoundTheBlock();

}  // namespace Velmora
