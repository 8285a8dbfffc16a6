#pragma once

namespace Engine {
class SceneObject;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora {

/// A piece of the product in its packet, to be taken, carried and put on display.
void BuildProduct(Engine::SceneObject& object, const Data::Products::ProductData& product);

}  // namespace Velmora
