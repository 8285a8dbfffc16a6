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

/// The middle for something of that height, in the interface's measure: the same, or as far up as it takes to stay
/// clear of the keys under the thumbs, or of the bar at the bottom.
Engine::Vec2 AboveKeys(Engine::Vec2 screenPoint, float height);

/// How many pixels a metre has there.
float PixelsAMetre(Engine::Vec3 place);

}  // namespace Trekmont::UISystem
