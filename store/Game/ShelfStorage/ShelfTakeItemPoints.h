#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Where people stand to take something from a storage: each person gets the next place.
class ShelfTakeItemPoints : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> takeItemPoints;

    /// Somebody who already has a place here keeps it. None if there are no places.
    Engine::SceneObject* GetItemTakePoint(Engine::SceneObject* lastTakePoint);

private:
    std::size_t lastPointIndex = 0;
};

}  // namespace Velmora::Game
