#pragma once

#include <string_view>

#include "engine/core/Math.h"

namespace Engine {
struct Bounds;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// People can walk and drive below its crown.
void AddTree(Engine::SceneObject& parent, std::string_view model, Engine::Vec3 place, float yaw);
/// What grows on the meadow around the town, the hedge where it ends, and everything that can only be seen from there.
void AddCountryside(Engine::SceneObject& town, const Engine::Bounds& meadow);

}  // namespace Velmora
