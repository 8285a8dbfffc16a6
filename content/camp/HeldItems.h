#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Lets the player take what hangs on his belt into his hands, and use it. He needs his bags first.
void AddHeldItems(Engine::SceneObject& player);
/// The belt on the screen, and the action keys for what is held.
void AddHeldKeys(Engine::SceneObject& page);

}  // namespace Velmora
