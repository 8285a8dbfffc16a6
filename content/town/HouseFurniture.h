#pragma once

#include "legacy/Game/House/HouseFurnitureHolder.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What houses and gardens can be furnished with.
Hollwick::HouseFurnitureHolder HouseFurniture();

/// Lets people sleep in it.
void MakeBed(Engine::SceneObject& object);

}  // namespace Velmora
