#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// A fenced green with a gate, benches, signs of what the town still plans, and something that somebody has lost.
void AddPark(Engine::Scene& scene);

}  // namespace Velmora
