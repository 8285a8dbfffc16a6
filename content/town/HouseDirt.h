#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The plot's house gets dirty, in its room.
void AddHouseDirt(Engine::SceneObject& plot, int houseNo, Engine::SceneObject& room);
/// How dirty the house is that the player is in, beside his money.
void AddDirtPanel(Engine::SceneObject& hud);

}  // namespace Velmora
