#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Stands on a desk that is solid already, and can be aimed at as well. Returns the middle of its screen.
Engine::Vec3 AddMonitor(Engine::SceneObject& desk);

/// A desk with a computer, from which the player runs his business in the town.
void AddOfficeDesk(Engine::SceneObject& room, Engine::Vec3 place, float yaw);

}  // namespace Velmora
