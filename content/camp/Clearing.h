#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What people brought to the clearing: fire and tents, benches and tables, food, a shed, a course, and themselves.
void FillClearing(Engine::SceneObject& things);

}  // namespace Velmora
