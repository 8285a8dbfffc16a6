#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The player's tablet, below his eyes, which he can take out wherever he is.
void AddTablet(Engine::SceneObject& eyes);

}  // namespace Velmora
