#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// Set back behind its yard: for sale, then growing room by room, with its office at the end.
void AddMotel(Engine::Scene& scene);

}  // namespace Velmora
