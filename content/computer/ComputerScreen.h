#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The computer's desktop with all its windows, as it fills the player's screen. It is off until he sits down.
Engine::SceneObject& AddComputerScreen(Engine::SceneObject& parent);

}  // namespace Velmora
