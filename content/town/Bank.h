#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The machine in the main street where the player manages his money, and can borrow some.
void AddBank(Engine::Scene& scene);

}  // namespace Velmora
