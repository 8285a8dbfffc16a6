#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Something to read over whatever else is there.
void AddInfoBox(Engine::SceneObject& screen);

}  // namespace Velmora
