#pragma once

namespace Engine {
class Scene;
}
namespace Hollwick {
class CarSettings;
}

namespace Velmora {

/// Behind the dealer's yard: the player's car on a piece of road, and all that it can have.
void AddCarWorkshop(Engine::Scene& scene, const Hollwick::CarSettings& settings);

}  // namespace Velmora
