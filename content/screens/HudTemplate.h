#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What lies over the view of the shop: the action keys, the name of what the player looks at, messages.
void AddHud(Engine::SceneObject& screen);

}  // namespace Velmora
