#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// How the player is, how long he can still run, and what hits him.
void AddNeedsHud(Engine::SceneObject& page);
/// The same in small, for a heading: health, thirst and hunger of who eats and drinks there.
void AddNeedsOfWhoEats(Engine::SceneObject& row);
/// In front of the black cover.
void AddDeathScreen(Engine::SceneObject& screen);

}  // namespace Velmora
