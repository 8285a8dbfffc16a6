#pragma once

namespace Engine {
class SceneObject;
}
namespace Velmora::Game {
class Carryable;
class Placeable;
}  // namespace Velmora::Game

/// What the player can pick up, move and pack. Call these last in a recipe: they look at the object's own colliders.
namespace Velmora {

/// Saved, outlined while it is looked at, and moved by physics.
void MakeLoose(Engine::SceneObject& object, float mass);

/// Furniture for build mode: `MakeMovable(object.Add<Game::Placeable>())`. It keeps the interactable that the object
/// has; otherwise it gets one that starts the move.
void MakeMovable(Game::Placeable& placeable);
/// Furniture that also fits back into its box. The catalogue must sell it.
void MakePackable(Engine::SceneObject& object);

/// The hologram and the sounds of build mode.
void PreparePlacing(Game::Placeable& placeable);
/// The sounds of the hands.
void PrepareCarrying(Game::Carryable& carryable);

}  // namespace Velmora
