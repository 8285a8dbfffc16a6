#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The card of the house that a conversation is about, and the lawyer's list of tenants.
void AddHouseScreens(Engine::SceneObject& screen);

}  // namespace Velmora
