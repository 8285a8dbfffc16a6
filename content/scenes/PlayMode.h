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
/// Gives everything that a scene holds from the start its name in saved games: each piece by its kind and number.
void NameSaved(const std::string& scene);
/// Everything needed to play in a scene. A new game begins at `start`; a player who gets stuck comes back there, too.
Trekmont::GameMode& AddPlayMode(Engine::Scene& scene, Engine::Vec3 start, float yaw);

}  // namespace Velmora
