#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// A shelf with a box for each piece of furniture that the player keeps there.
void AddStorageShelf(Engine::SceneObject& room, Engine::Vec3 place, float yaw);

}  // namespace Velmora
