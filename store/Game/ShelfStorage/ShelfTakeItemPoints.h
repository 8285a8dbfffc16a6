#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Velmora::Game {

/// Where people stand to reach into a shelf. They are sent to the places in turn.
class ShelfTakeItemPoints : public Engine::Component {
public:
    std::vector<Engine::Ref<Engine::SceneObject>> takeItemPoints;

    /// Who stands at this shelf already stays where he is.
    Engine::SceneObject* GetItemTakePoint(Engine::SceneObject* lastTakePoint);

private:
    std::size_t lastPointIndex = 0;
};

}  // namespace Velmora::Game
