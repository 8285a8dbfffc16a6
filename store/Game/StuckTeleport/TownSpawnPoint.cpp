/*
 * Enters this point in the static list that StuckTeleportController searches, or takes it out
 * again.
 */
#include "store/Game/StuckTeleport/TownSpawnPoint.h"

#include <algorithm>

#include "store/Game/StuckTeleport/StuckTeleportController.h"

namespace Velmora::Game {

void TownSpawnPoint::AddToTeleportList() {
    auto& points = StuckTeleportController::teleportPoints;
    // A point already listed isn't added twice, so repeated calls change nothing.
    if (std::ranges::find(points, this) == points.end()) points.push_back(this);
}

void TownSpawnPoint::RemoveFromTeleportList() { std::erase(StuckTeleportController::teleportPoints, this); }

}  // namespace Velmora::Game
