#pragma once

#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

struct HousePlan;

struct HouseRoom {
    Engine::SceneObject& inside;  // all that is behind the front door
    Engine::SceneObject& room;    // in which it is furnished and gets dirty
    Engine::SceneObject& floor;   // of one piece, or of several below it
};

/// The part that can be walked into: the ground floor of a "home", or the floor above a "garage". Switched off, like
/// everything that nobody sees.
HouseRoom AddHouseRoom(Engine::SceneObject& house, const HousePlan& plan, int houseNo, bool isFurnished);

}  // namespace Velmora
