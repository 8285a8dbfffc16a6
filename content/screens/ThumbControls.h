#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The stick and the look area, and with them keys and mouse; they hide while the player has something else to do.
/// `pauseButton` hides with them, and may be none.
void AddThumbControls(Engine::SceneObject& screen, Engine::SceneObject* pauseButton);

}  // namespace Velmora
