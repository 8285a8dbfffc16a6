#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

void AddCrosshair(Engine::SceneObject& page);

}  // namespace Velmora
