#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

inline constexpr int BeltSize = 6;
/// A backpack, a belt, clothes, and what goes with them.
void AddBags(Engine::SceneObject& player);

}  // namespace Velmora
