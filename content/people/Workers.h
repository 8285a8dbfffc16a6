#pragma once

#include <vector>

#include "engine/core/Math.h"

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// The staff's recipes; `look` is a number of PersonLook.
void BuildCashier(Engine::SceneObject& object, int look);
void BuildStocker(Engine::SceneObject& object, int look);
void BuildStorageWorker(Engine::SceneObject& object, int look);
/// Any of them, only to be looked at.
void BuildStaffFigure(Engine::SceneObject& object, int look);

/// Hired staff come to these places, where they also wait for work. What fits nowhere, they throw on the heap.
void AddWorkers(Engine::Scene& scene, const std::vector<Engine::Vec3>& places, Engine::Vec3 heap);

}  // namespace Velmora
