#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The player's things, and beside them the station that he uses, or what can be made of them. `hud` gets the button
/// that opens it.
void AddInventoryScreen(Engine::SceneObject& screen, Engine::SceneObject& hud);

}  // namespace Velmora
