#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Words that stand in the clearing for who comes by.
void AddHints(Engine::Scene& scene);

}  // namespace Velmora
