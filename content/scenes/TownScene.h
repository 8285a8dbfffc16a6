#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The streets around the shop on a golden morning: houses, neighbours, a motel, offices, cars, a casino.
void BuildTown(Engine::Scene& scene);

}  // namespace Velmora
