#pragma once

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// Set back behind its yard: for sale, then growing room by room, with its office at the end.
void AddMotel(Engine::Scene& scene);
/// How dirty the room is that the player is in, just like in houses.
void AddRoomDirtPanel(Engine::SceneObject& hud);

}  // namespace Velmora
