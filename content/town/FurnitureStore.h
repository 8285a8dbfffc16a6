#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Who sells furniture for houses, where it is handed out, and where it is bought back.
void AddFurnitureStore(Engine::Scene& scene);

}  // namespace Velmora
