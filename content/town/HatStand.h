#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Before the player's shop, with what its hats cost there.
void AddHatStand(Engine::Scene& scene);

}  // namespace Velmora
