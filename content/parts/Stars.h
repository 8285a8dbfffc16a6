#pragma once

namespace Engine {
class MeshRenderer;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// Stars and a moon within a sky's dome, unseen until somebody gives their tint some alpha. `yaw` is the moon's, as the
/// sky sees it.
Engine::MeshRenderer& AddStars(Engine::SceneObject& sky, float yaw);

}  // namespace Velmora
