#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The pump under its roof, and the sign that leads there. `AddStreets` paves its ground.
void AddPetrolStation(Engine::Scene& scene);

}  // namespace Velmora
