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

/// `turn` as in the models' own space: anticlockwise from above, 0 faces south.
Engine::SceneObject& Put(Engine::SceneObject& parent, std::string_view model, Engine::Vec3 place, float turn = 0,
                         float scale = 1, std::shared_ptr<Engine::Material> cloth = nullptr);
/// On the ground.
Engine::SceneObject& Put(Engine::SceneObject& parent, std::string_view model, Engine::Vec2 place, float turn = 0,
                         float scale = 1, std::shared_ptr<Engine::Material> cloth = nullptr);
/// Makes it sound like that surface.
Engine::SceneObject& SetSurface(const char* surface, Engine::SceneObject& object);
/// Solid exactly where it is seen.
Engine::SceneObject& AddMeshCollider(const char* surface, Engine::SceneObject& object);
/// The same for furniture, which is used or has things on it: aiming beside or below it doesn't hit it.
Engine::SceneObject& AddFurnitureCollider(const char* surface, Engine::SceneObject& object);
/// Solid as a box.
Engine::SceneObject& AddBoxCollider(const char* surface, Engine::SceneObject& object);
/// Can be eaten or drunk where it is. Restores at least that much, and up to a third more.
Engine::SceneObject& MakeEdible(const char* action, int food, int drink, Engine::SceneObject& object);

}  // namespace Velmora::CampParts
