#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The maker's name, and on to the menu.
void BuildSplash(Engine::Scene& scene);

}  // namespace Velmora
