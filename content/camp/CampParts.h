#pragma once

#include <memory>
#include <string_view>

#include "engine/core/Math.h"

namespace Engine {
class Material;
class SceneObject;
}  // namespace Engine

/// What the clearing and the wood around it are put together from.
namespace Velmora::CampParts {

/// `turn` as in the models' own space: against the clock from above, 0 looks south.
Engine::SceneObject& Put(Engine::SceneObject& parent, std::string_view model, Engine::Vec3 place, float turn = 0,
                         float scale = 1, std::shared_ptr<Engine::Material> cloth = nullptr);
/// On the ground.
Engine::SceneObject& Put(Engine::SceneObject& parent, std::string_view model, Engine::Vec2 place, float turn = 0,
                         float scale = 1, std::shared_ptr<Engine::Material> cloth = nullptr);
/// Is heard as that surface.
Engine::SceneObject& Of(const char* surface, Engine::SceneObject& object);
/// Solid exactly where it is seen.
Engine::SceneObject& Shaped(const char* surface, Engine::SceneObject& object);
/// The same for what somebody uses or lays things on: nothing is hit beside it or below it.
Engine::SceneObject& Furnished(const char* surface, Engine::SceneObject& object);
/// Solid as a box.
Engine::SceneObject& Boxed(const char* surface, Engine::SceneObject& object);
/// Eaten or drunk where it is. Brings back at least so much, and up to a third more.
Engine::SceneObject& Edible(const char* action, int food, int drink, Engine::SceneObject& object);

}  // namespace Velmora::CampParts
