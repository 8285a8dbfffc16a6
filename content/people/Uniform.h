#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Dresses somebody with a look of PersonLook for work in this shop: its shirt, dark trousers, neither hat nor bag.
void PutOnUniform(Engine::SceneObject& person);

}  // namespace Velmora
