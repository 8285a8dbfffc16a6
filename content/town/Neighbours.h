#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// People who stand in the street and like a chat.
void AddNeighbours(Engine::Scene& scene);

}  // namespace Velmora
