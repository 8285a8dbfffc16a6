#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The soft shade on the floor below something of that size. Without it, things seem to float on weak devices.
void AddGroundShade(Engine::SceneObject& object, Engine::Vec3 centre, Engine::Vec3 size);

}  // namespace Velmora
