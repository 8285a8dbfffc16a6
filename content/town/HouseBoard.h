#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Tells in the street which houses are for sale, and how the player's own ones are doing.
void AddHouseBoard(Engine::Scene& scene);

}  // namespace Velmora
