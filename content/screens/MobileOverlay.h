#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The button that opens the exchange of gems, and the exchange itself.
void AddMobileOverlay(Engine::SceneObject& object);

}  // namespace Velmora
