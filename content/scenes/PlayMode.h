#pragma once

#include <string>

#include "engine/core/Math.h"

namespace Engine {
class Scene;
class SceneObject;
}  // namespace Engine
namespace Trekmont {
class GameMode;
}

namespace Velmora {

/// An object of the scene whose components' state is part of the saved game.
Engine::SceneObject& AddSaved(Engine::Scene& scene, const char* name);
/// Names what a scene holds from the start, for all its saved games: each piece by its kind and number.
void NameSaved(const std::string& scene);
/// Everything that lets somebody play in a scene. A new game begins at `start`; who gets stuck comes back there, too.
Trekmont::GameMode& AddPlayMode(Engine::Scene& scene, Engine::Vec3 start, float yaw);

}  // namespace Velmora
