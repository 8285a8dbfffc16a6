#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The bus, its stops, and where one chooses between them.
void AddBusLine(Engine::Scene& scene);

}  // namespace Velmora
