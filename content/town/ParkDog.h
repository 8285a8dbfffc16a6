#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The dog in the park, who waits for somebody.
void AddParkDog(Engine::Scene& scene);

}  // namespace Velmora
