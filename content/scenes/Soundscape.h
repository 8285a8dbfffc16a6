#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Scene;
}

namespace Velmora {

/// The street outside by day and night, and the people inside; both are heard from the door.
void AddSoundscape(Engine::Scene& scene, Engine::Vec3 door);

}  // namespace Velmora
