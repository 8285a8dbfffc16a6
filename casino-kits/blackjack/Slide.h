#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Tween.h"

namespace Engine {
class Rect;
}

namespace Casino::Kit {

/// Moves something on the screen to another place, relative to its anchors.
Engine::Tween Slide(Engine::Rect& rect, Engine::Vec2 to, float seconds);

}  // namespace Casino::Kit
