#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The furnished shop on its street, without a soul.
void BuildShop(Engine::Scene& scene);
/// The same, ready to be played in.
void BuildStore(Engine::Scene& scene);

}  // namespace Velmora
