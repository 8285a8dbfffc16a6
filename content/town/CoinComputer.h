#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// The town's own coins, whose prices change all day.
void AddCoinMarket(Engine::Scene& scene);
/// A desk with a computer on which they are traded.
void AddCoinComputer(Engine::SceneObject& room, Engine::Vec3 place, float yaw);

}  // namespace Velmora
