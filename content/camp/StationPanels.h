#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The panels of the camp's stations, in the place of the player's own picture. Returns the place for sales, which is
/// to unfold.
Engine::SceneObject& AddStationPanels(Engine::SceneObject& place);

}  // namespace Velmora
