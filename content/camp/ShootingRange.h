#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Boards and tins at the edge of the clearing, and what to shoot at them with.
void AddShootingRange(Engine::SceneObject& things);

}  // namespace Velmora
