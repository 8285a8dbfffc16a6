#pragma once

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}

namespace Trekmont::UISystem {

/// Lays the middle of an interface object to that point of the screen, in pixels.
void PositionAtScreenPoint(Engine::SceneObject& element, Engine::Vec2 screenPoint);

}  // namespace Trekmont::UISystem
