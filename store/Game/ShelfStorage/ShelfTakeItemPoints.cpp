#include "store/Game/ShelfStorage/ShelfTakeItemPoints.h"

#include "engine/scene/SceneObject.h"

namespace Velmora::Game {

Engine::SceneObject* ShelfTakeItemPoints::GetItemTakePoint(Engine::SceneObject* lastTakePoint) {
    if (lastTakePoint && &lastTakePoint->Root() == &Owner().Root()) return lastTakePoint;
    auto* point = takeItemPoints.at(lastPointIndex).Get();
    lastPointIndex = (lastPointIndex + 1) % takeItemPoints.size();
    return point;
}

}  // namespace Velmora::Game
