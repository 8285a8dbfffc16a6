#pragma once

#include "legacy/Game/House/HouseFurnitureHolder.h"

namespace Engine {
class Scene;
}

namespace Velmora {

/// What houses can be furnished with.
Hollwick::HouseFurnitureHolder HouseFurniture();
/// Who sells it, and where it is handed out.
void AddFurnitureStore(Engine::Scene& scene);

}  // namespace Velmora
