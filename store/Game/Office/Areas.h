#pragma once

#include "engine/core/Ref.h"
#include "store/Game/Office/FloorArea.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

/// A part of the building that the shop can grow into.
struct Areas {
    int unlockLevel = 0;
    int unlockPrice = 0;
    int xSize = 0, zSize = 0;
    FloorArea floor;
    Engine::Ref<Engine::SceneObject> area;  // blocks the way while it is locked
    Engine::Ref<Engine::SceneObject> logo;  // shows once it is open
    Engine::Ref<Engine::SceneObject> doorRight, doorLeft;
};

}  // namespace Velmora::Game
