#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What lies there to be picked up.
void AddItemPanel(Engine::SceneObject& prompts);

}  // namespace Velmora
