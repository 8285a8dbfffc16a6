#pragma once

namespace Engine {
class MeshRenderer;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// Stars and a moon within a sky's dome, unseen until somebody gives their tint some alpha. The moon stands at `yaw`.
Engine::MeshRenderer& AddStars(Engine::SceneObject& sky, float yaw);

}  // namespace Velmora
