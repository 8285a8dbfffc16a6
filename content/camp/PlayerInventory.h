#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

inline constexpr int BeltSize = 6;
/// A backpack, a belt and clothes, which are saved with him. In the shop nobody opens them.
void AddInventory(Engine::SceneObject& player);
/// The same, and everything needed to use them.
void AddUsableInventory(Engine::SceneObject& player);

}  // namespace Velmora
