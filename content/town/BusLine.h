#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The bus, its stops, and the screen to choose between them.
void AddBusLine(Engine::Scene& scene);

}  // namespace Velmora
