#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Cars on both lanes round the block, and people on all pavements.
void AddTraffic(Engine::Scene& scene);

}  // namespace Velmora
