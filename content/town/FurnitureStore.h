#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The shop assistant for the furniture of houses, where it is handed out, and where it is bought back.
void AddFurnitureStore(Engine::Scene& scene);

}  // namespace Velmora
