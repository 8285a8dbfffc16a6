#pragma once

#include <string_view>

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
class Scene;
}  // namespace Engine

namespace Velmora {

/// Sky and light of the town, from morning to night.
void AddTownHours(Engine::Scene& scene);

/// Below a model, what shines of it in the evening and at night. The meshes are `lit/<name>_evening` and `_night`.
void AddLitWindows(Engine::SceneObject& model, std::string_view name);
/// What a lamp throws, all night long: "hours/lamp_pool".
Engine::SceneObject& AddLamplight(Engine::SceneObject& parent, std::string_view model);
/// As warm as in all lamps of the streets. It needs a DayNightLight above it.
void AddStreetBulb(Engine::SceneObject& lamp, Engine::Vec3 place, float range);

}  // namespace Velmora
