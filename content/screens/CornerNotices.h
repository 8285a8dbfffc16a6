#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// In the corner at the top, that far below the edge. Returns the object on which they are.
Engine::SceneObject& AddCornerNotices(Engine::SceneObject& page, float below);

}  // namespace Velmora
