#pragma once

#include <memory>
#include <string_view>

#include "engine/core/Bounds.h"
#include "engine/core/Math.h"

namespace Engine {
class Material;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// A model below `parent`, at a local place, turned about the vertical axis.
Engine::SceneObject& AddModel(Engine::SceneObject& parent, std::string_view model, Engine::Vec3 position = {},
                              float yaw = 0, std::shared_ptr<Engine::Material> material = nullptr);

/// Makes the object solid where its own model is, and lets people walk around it.
void MakeSolid(Engine::SceneObject& object, bool isObstacle = true);

/// Can be looked at, which outlines it, and used. What using it does is still to be added.
void MakeUsable(Engine::SceneObject& object);

/// Aiming there means the object, too, though nobody bumps into it.
void AddAimCollider(Engine::SceneObject& object, const Engine::Bounds& box);

/// Nothing notices it but the sound of steps.
void LayAsCarpet(Engine::SceneObject& object);

}  // namespace Velmora
