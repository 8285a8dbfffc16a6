#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The cars that are for sale, and the dealer.
void AddCarDealer(Engine::Scene& scene);

}  // namespace Velmora
