#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// A market stall with everything for farms and gardens.
void AddFarmStore(Engine::Scene& scene);

}  // namespace Velmora
