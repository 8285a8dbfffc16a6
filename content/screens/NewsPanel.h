#pragma once

namespace Engine {
class Button;
class SceneObject;
}  // namespace Engine

namespace Velmora {

/// The page of news, which that button opens.
void AddNews(Engine::SceneObject& canvas, Engine::Button& open);

}  // namespace Velmora
