#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Where one reads the newspaper.
void AddNewsStand(Engine::Scene& scene);

}  // namespace Velmora
