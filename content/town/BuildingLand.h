#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine
namespace Hollwick {
class BuildProgress;
}

namespace Velmora {

/// Plots to buy and to build a house on.
void AddBuildingLand(Engine::Scene& scene);
/// Somebody who hammers where he stands.
void AddBuilder(Engine::SceneObject& site, int look, Engine::Vec3 place, float yaw);
/// A ring that fills up over whatever is being built, and turns to who looks at it.
Hollwick::BuildProgress& AddBuildProgress(Engine::SceneObject& site, Engine::Vec3 place);

}  // namespace Velmora
