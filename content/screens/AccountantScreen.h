/*
 * Declares the function that adds the accountants page to a screen.
 */
#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

void AddAccountantScreen(Engine::SceneObject& screen);

}  // namespace Velmora
