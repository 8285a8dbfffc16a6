#pragma once

#include <string_view>

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
class SolidText;
}  // namespace Engine

namespace Velmora {

/// A number that stands out from a plate, a wall or a sign; what it says is set later.
Engine::SolidText& AddSolidNumber(Engine::SceneObject& parent, Engine::Vec3 place, float size,
                                  std::string_view colour = "charcoal");

}  // namespace Velmora
