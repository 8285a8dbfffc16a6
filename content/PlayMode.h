#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Scene;
}

namespace Velmora {

/// Everything that lets somebody play in a scene. A new game begins at `start`; who gets stuck comes back there, too.
void AddPlayMode(Engine::Scene& scene, Engine::Vec3 start, float yaw);

}  // namespace Velmora
