#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "store/Game/Office/Areas.h"
#include "store/Game/Office/FloorArea.h"

namespace Velmora {

/// What the shop can grow into, in the order in which it opens.
struct Expansions {
    std::vector<Game::Areas> shop, warehouse;
    std::vector<Game::FloorArea> storage;  // the floors of all storage rooms
};

/// The rooms behind the shop: the storage room, open from the first day, and those that are for sale. `corner` is the
/// shop's own south-eastern one, on the floor (x and z).
Expansions AddExpansions(Engine::SceneObject& building, Engine::Vec2 corner);

}  // namespace Velmora
