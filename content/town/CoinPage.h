#pragma once

#include "content/computer/ComputerParts.h"

namespace Engine {
class Scene;
}

namespace Velmora {

/// The town's own coins, whose prices change all day.
void AddCoinMarket(Engine::Scene& scene);
/// Where they are traded.
ComputerParts::Window& AddCoinPage(Engine::SceneObject& windows);

}  // namespace Velmora
