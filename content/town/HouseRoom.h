#pragma once

#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Velmora {

struct HousePlan;

/// What is behind the front door of a "home": a room that can be walked into. Switched off, like all that nobody sees.
Engine::SceneObject& AddHouseRoom(Engine::SceneObject& house, const HousePlan& plan, int houseNo, bool isFurnished);

}  // namespace Velmora
