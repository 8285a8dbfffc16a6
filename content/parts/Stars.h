#pragma once

namespace Engine {
class MeshRenderer;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// Stars and a moon within a sky's dome, invisible until their tint gets some alpha. `yaw` is the moon's, in the sky's
/// own degrees.
Engine::MeshRenderer& AddStars(Engine::SceneObject& sky, float yaw);

}  // namespace Velmora
