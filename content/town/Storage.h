#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

struct CarShape;

/// A shelf with a box for each piece of furniture that the player keeps there.
void AddStorageShelf(Engine::SceneObject& room, Engine::Vec3 place, float yaw);
/// At the back of one of the player's cars; an open one has more room. Its contents can be seen there, or on the roof.
void AddCarBoot(Engine::SceneObject& car, const CarShape& shape);

}  // namespace Velmora
