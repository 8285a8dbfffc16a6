#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The shop on its street.
void BuildStore(Engine::Scene& scene);

}  // namespace Velmora
