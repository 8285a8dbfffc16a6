#pragma once

#include "engine/core/Math.h"

namespace Engine {
class Rect;
class SceneObject;
struct Area;
}  // namespace Engine

namespace Trekmont::UISystem {

/// Moves the middle of an interface object to that point of the screen, in pixels.
void PositionAtScreenPoint(Engine::SceneObject& element, Engine::Vec2 screenPoint);

/// What it covers, in pixels, with all scales. For a board in the world, only while that faces the view upright.
Engine::Area AreaOnScreen(const Engine::Rect& rect);

/// How many pixels a metre has there.
float PixelsPerMetre(Engine::Vec3 place);

}  // namespace Trekmont::UISystem
