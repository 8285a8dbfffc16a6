#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Places that notice when the player comes: his home, his office, the casino's door, and the depth below the town.
void AddPlaces(Engine::Scene& scene);

}  // namespace Velmora
