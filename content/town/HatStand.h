#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// In front of the player's shop, with the prices that its hats have there.
void AddHatStand(Engine::Scene& scene);

}  // namespace Velmora
