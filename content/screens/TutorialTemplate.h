#pragma once

#include <vector>

namespace Engine {
class Scene;
class SceneObject;
class Template;
}  // namespace Engine
namespace Velmora::Game::Tutorial {
class TutorialData;
}

namespace Velmora {

/// assets/data/tutorial.json
std::vector<Game::Tutorial::TutorialData> TutorialSteps();
/// The welcome, the current step, and the goodbye.
void AddTutorial(Engine::SceneObject& hud);
/// Floats over the thing that a step is about.
extern const Engine::Template TutorialSign;

}  // namespace Velmora
