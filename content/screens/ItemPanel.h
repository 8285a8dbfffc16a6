#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Describes what can be picked up.
void AddItemPanel(Engine::SceneObject& prompts);

}  // namespace Velmora
