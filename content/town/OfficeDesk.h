#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// A desk with a computer, from which the player looks after his business in the town.
void AddOfficeDesk(Engine::SceneObject& room, Engine::Vec3 place, float yaw);

}  // namespace Velmora
