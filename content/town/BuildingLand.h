#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Plots to buy and to build a house on.
void AddBuildingLand(Engine::Scene& scene);

}  // namespace Velmora
