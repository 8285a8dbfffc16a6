#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Hints that stand in the clearing for passing players.
void AddHints(Engine::Scene& scene);

}  // namespace Velmora
