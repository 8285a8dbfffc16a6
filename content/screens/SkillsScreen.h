#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The tree of skills over the town, and the key in the view that opens it.
void AddSkillsScreen(Engine::SceneObject& screen);

}  // namespace Velmora
