#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Rect;
class SceneObject;
struct Area;
}  // namespace Engine

namespace Trekmont::UISystem {

/// Lays the middle of an interface object to that point of the screen, in pixels.
void PositionAtScreenPoint(Engine::SceneObject& element, Engine::Vec2 screenPoint);

/// What it covers, in pixels, with all scales. On a board in the world: as long as that stands upright before the eyes.
Engine::Area AreaOnScreen(const Engine::Rect& rect);

/// How many pixels a metre has there.
float PixelsAMetre(Engine::Vec3 place);

}  // namespace Trekmont::UISystem
