#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Scene;
}
namespace Trekmont::Surfaces {
class SurfaceManager;
}
namespace Trekmont::WorldManagement {
class WorldManager;
}

namespace Velmora {

/// What lives for the whole run. Every scene that a run can start in has it; the first one stays.
void AddRunServices(Engine::Scene& scene);
/// What every scene has: sound, advertisements, the counting of what players do, and the cover between scenes.
void AddSceneServices(Engine::Scene& scene);
// Parts of the above.
void AddSound(Engine::Scene& scene);
void AddCover(Engine::Scene& scene);
void AddPicture(Engine::Scene& scene);
/// Reflections of the world around that place, which follow the hours.
void AddReflections(Engine::Scene& scene, Trekmont::WorldManagement::WorldManager& clock, Engine::Vec3 place);
/// The sounds of footsteps, for scenes to walk in.
Trekmont::Surfaces::SurfaceManager& AddSurfaces(Engine::Scene& scene);

}  // namespace Velmora
