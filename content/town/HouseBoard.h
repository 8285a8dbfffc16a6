#pragma once

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// Shows in the street which houses are for sale, and how the player's own ones are doing.
void AddHouseBoard(Engine::Scene& scene);

// The same for any window.
void AddHouseAdverts(Engine::SceneObject& window);
void AddOwnHouses(Engine::SceneObject& window);

}  // namespace Velmora
