#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Where the player chooses what the roller paints with, and the panel that shows his choice.
void AddPaintStore(Engine::SceneObject& screen);

}  // namespace Velmora
