#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// How the player is, how long he can still run, and what hits him.
void AddNeedsHud(Engine::SceneObject& page);
/// The same in small, for the heading of a page where the player eats and drinks: health, thirst and hunger.
void AddNeedsSummary(Engine::SceneObject& row);
/// In front of the black cover.
void AddDeathScreen(Engine::SceneObject& screen);

}  // namespace Velmora
