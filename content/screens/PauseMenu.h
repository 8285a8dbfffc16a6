#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The menu over the stopped game, for the player's screen.
void AddPauseMenu(Engine::SceneObject& screen);

}  // namespace Velmora
