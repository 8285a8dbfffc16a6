#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// What notices who comes there: the player's home, his office, the casino's door, and the depth below the town.
void AddPlaces(Engine::Scene& scene);

}  // namespace Velmora
