#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// A clearing in the wood behind the town, on a golden evening: for everything that the shop has no use for.
void BuildCamp(Engine::Scene& scene);

}  // namespace Velmora
