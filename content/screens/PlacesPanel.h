#pragma once

namespace Engine {
class Button;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// A panel with the places to play in besides the shop, which that button opens.
void AddPlaces(Engine::SceneObject& canvas, Engine::Button& button);

}  // namespace Velmora
