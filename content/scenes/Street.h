#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// What lies outside the shop, whose street wall is the plane x = `wall`: pavement, road and the houses around.
void BuildStreet(Engine::Scene& scene, float wall, float shopSouth, float shopNorth);

}  // namespace Velmora
