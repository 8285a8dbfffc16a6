#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// The counter with its register, display, bag and queue; +z is the customers' side.
void BuildCheckout(Engine::SceneObject& object);

/// Both sides of the sign on the door's leaf.
void AddOpenSign(Engine::SceneObject& leaf);

}  // namespace Velmora
