#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// A vending machine, what is left of what it sells, and the bins that it belongs in.
void AddRecycling(Engine::Scene& scene);

}  // namespace Velmora
