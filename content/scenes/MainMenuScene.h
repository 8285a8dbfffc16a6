#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The menu, in front of the shop on a quiet afternoon.
void BuildMainMenu(Engine::Scene& scene);

}  // namespace Velmora
