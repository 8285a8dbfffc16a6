#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Fills the furniture's Display. The same seed gives the same goods.
void PutGoods(Engine::SceneObject& furniture, int seed);

}  // namespace Velmora
