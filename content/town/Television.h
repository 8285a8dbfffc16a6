#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// On its cupboard, with five films to watch.
void AddTelevision(Engine::SceneObject& room, Engine::Vec3 place, float yaw);

}  // namespace Velmora
