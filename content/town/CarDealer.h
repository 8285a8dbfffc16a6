#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The cars that are for sale, and who sells them.
void AddCarDealer(Engine::Scene& scene);

}  // namespace Velmora
