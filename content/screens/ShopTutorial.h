#pragma once

#include <vector>

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
}  // namespace Engine
namespace Velmora::Game::Tutorial {
class TutorialData;
class TutorialHUD;
}  // namespace Velmora::Game::Tutorial

namespace Velmora {

/// assets/data/tutorial.json
std::vector<Game::Tutorial::TutorialData> TutorialSteps();
/// The welcome, the current step, and the goodbye.
void AddTutorial(Engine::SceneObject& hud);
/// A sign that floats over the thing that a step is about, and moves with it.
Game::Tutorial::TutorialHUD& AddTutorialSign(Engine::SceneObject& object, const char* step, Engine::Vec3 above);

}  // namespace Velmora
