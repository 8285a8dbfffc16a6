#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// One looks past a slender thing where nothing of it is. On the floor it keeps all of its room.
void FitSlender(Engine::SceneObject& object);

}  // namespace Velmora
