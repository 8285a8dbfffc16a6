/*
 * Hands out the places of a storage in turn, unless the caller already has one under the same root
 * object.
 */
#include "store/Game/ShelfStorage/ShelfTakeItemPoints.h"

#include <utility>

#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

Engine::SceneObject* ShelfTakeItemPoints::GetItemTakePoint(Engine::SceneObject* lastTakePoint) {
    if (lastTakePoint && &lastTakePoint->Root() == &Owner().Root()) return lastTakePoint;
    if (takeItemPoints.empty()) return nullptr;
    // With 3 places the calls get 0, 1, 2, then 0 again.
    return takeItemPoints[std::exchange(lastPointIndex, (lastPointIndex + 1) % takeItemPoints.size())].Get();
}

}  // namespace Velmora::Game
