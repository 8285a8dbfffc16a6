#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Tables with the player's houses that are on offer, in small.
void AddHouseBoxes(Engine::Scene& scene);

}  // namespace Velmora
