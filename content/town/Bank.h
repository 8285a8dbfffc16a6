#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The machine in the main street where one looks after one's money, and borrows some.
void AddBank(Engine::Scene& scene);

}  // namespace Velmora
