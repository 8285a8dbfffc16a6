#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// The houses that can be bought and let, with the lawyer and everybody who comes because of them.
void AddHousePlots(Engine::Scene& scene);

}  // namespace Velmora
