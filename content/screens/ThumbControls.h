#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The stick and the look area, and through them keys and mouse; they hide while something else is to be done.
/// `pauseButton` hides with them, and may be none.
void AddThumbControls(Engine::SceneObject& screen, Engine::SceneObject* pauseButton);

}  // namespace Velmora
