#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Scene;
}

namespace Velmora::Game {
class OfficeUpgrade;
}

namespace Velmora {

/// What makes a shop out of the room: its clock, its books, its managers, and the signs for new players. Returns what
/// opens further rooms.
Game::OfficeUpgrade& AddStoreSystems(Engine::Scene& scene, Engine::Vec3 wayIn);

}  // namespace Velmora
