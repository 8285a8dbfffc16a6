#pragma once

namespace Engine {
class Button;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// Where else one can play than in the shop; the button opens it.
void AddPlaces(Engine::SceneObject& canvas, Engine::Button& button);

}  // namespace Velmora
