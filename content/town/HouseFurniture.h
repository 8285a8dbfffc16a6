#pragma once

#include "legacy/Game/House/HouseFurnitureHolder.h"

namespace Velmora {

/// What houses and gardens can be furnished with.
Hollwick::HouseFurnitureHolder HouseFurniture();

}  // namespace Velmora
