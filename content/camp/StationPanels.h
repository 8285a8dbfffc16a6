#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The panels of the camp's stations, where the player's own picture stands otherwise. Gives the place for sales, which
/// is to unfold.
Engine::SceneObject& AddStationPanels(Engine::SceneObject& place);

}  // namespace Velmora
