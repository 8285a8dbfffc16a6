#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Where people stand who take something from a storage: one after the other at the next place.
class ShelfTakeItemPoints : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> takeItemPoints;

    /// Who has a place here already keeps it. None when there are no places.
    Engine::SceneObject* GetItemTakePoint(Engine::SceneObject* lastTakePoint);

private:
    std::size_t lastPointIndex = 0;
};

}  // namespace Velmora::Game
