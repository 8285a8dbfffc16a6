#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Small parts that menus can be made of: choices, places for saved games, and things that move by themselves.
void AddMenuParts(Engine::SceneObject& window);

}  // namespace Velmora
