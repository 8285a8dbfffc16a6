#pragma once

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// The land with all that grows on it, the town behind the trees, and an edge that nobody gets beyond.
void AddForest(Engine::Scene& scene, Engine::SceneObject& things);

}  // namespace Velmora
