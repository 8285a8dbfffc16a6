#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The open book: what can be built, and what can be made by hand. `hud` gets the button that opens it.
void AddBook(Engine::SceneObject& screen, Engine::SceneObject& hud);

}  // namespace Velmora
