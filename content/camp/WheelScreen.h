#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The belt in a circle, to take something into the hands. `hud` gets the button that opens it.
void AddWheelScreen(Engine::SceneObject& screen, Engine::SceneObject& hud);

}  // namespace Velmora
