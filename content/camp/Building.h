#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Lets the player build, and read in the book what he can build. He needs his bags and hands first.
void AddBuilding(Engine::SceneObject& player);
/// The piece in hand, what the site still needs, and the action keys for both.
void AddBuildingHud(Engine::SceneObject& page);

}  // namespace Velmora
