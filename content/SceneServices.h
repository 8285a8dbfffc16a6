#pragma once

namespace Engine {
class Scene;
}

namespace Velmora {

/// What every scene has: sound, advertisements, and the counting of what players do.
void AddSceneServices(Engine::Scene& scene);
/// What is heard underfoot, for scenes that one walks in.
void AddSurfaces(Engine::Scene& scene);

}  // namespace Velmora
