#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// What lies over the view of the shop: what can be done, the day, the money, messages.
void AddHud(Engine::SceneObject& screen);
/// What the shop's view shares with the town's. Returns its object.
Engine::SceneObject& AddPlainHud(Engine::SceneObject& screen);
/// What every view has: the crosshair, the name of what the player looks at, and the action keys. Returns its page.
Engine::SceneObject& AddActionHud(Engine::SceneObject& hud);
/// Short messages, and the sign that the game is being saved.
void AddMessages(Engine::SceneObject& hud, float fromTop);
/// Earlier messages would lie over the page, so they go when it opens; those that answer it still show.
void ClearMessagesFor(Engine::SceneObject& page);
void AddSaveSign(Engine::SceneObject& page);

}  // namespace Velmora
