#pragma once

#include <memory>

namespace Engine {
class Mesh;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora {

/// How the product looks on a mannequin, placed at the mannequin's feet. None for what isn't shown there.
std::shared_ptr<const Engine::Mesh> WornModel(const Data::Products::ProductData& product);

}  // namespace Velmora
