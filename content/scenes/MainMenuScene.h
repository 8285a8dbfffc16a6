#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The menu, before the shop on a quiet afternoon.
void BuildMainMenu(Engine::Scene& scene);

}  // namespace Velmora
