#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What the player is asked in the town: who he is, what his dog is called, and yes or no.
void AddPlayerScreens(Engine::SceneObject& screen);

}  // namespace Velmora
