#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What the player sees while he sleeps, in place of `hud`.
void AddSleepScreen(Engine::SceneObject& screen, Engine::SceneObject& hud);

}  // namespace Velmora
