#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// A shelf with a box for each piece of furniture that the player keeps there.
void AddStorageShelf(Engine::SceneObject& room, Engine::Vec3 place, float yaw);
/// At the back of one of the player's cars; an open one has more room.
void AddCarBoot(Engine::SceneObject& car, Engine::Vec3 carSize, bool isOpen);

}  // namespace Velmora
