#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Where the player can read the newspaper.
void AddNewsStand(Engine::Scene& scene);

}  // namespace Velmora
