#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Hands for the wheel's tools.
void AddHandTools(Engine::SceneObject& player);
/// The wheel itself, and the keys for it on `hud`.
void AddToolWheel(Engine::SceneObject& screen, Engine::SceneObject& hud);

}  // namespace Velmora
