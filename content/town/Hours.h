#pragma once

#include <string_view>

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
class Scene;
}  // namespace Engine

namespace Velmora {

/// Sky and light of the town, from morning to night.
void AddTownDayNight(Engine::Scene& scene);

/// Below a model, its parts that shine in the evening and at night. The meshes are `lit/<name>_evening` and `_night`.
void AddLitWindows(Engine::SceneObject& model, std::string_view name);
/// The light that a lamp throws, all night long: "hours/lamp_pool".
Engine::SceneObject& AddLamplight(Engine::SceneObject& parent, std::string_view model);
/// A bulb as warm as in all street lamps. It needs a DayNightLight above it.
void AddStreetBulb(Engine::SceneObject& lamp, Engine::Vec3 place, float range);

}  // namespace Velmora
