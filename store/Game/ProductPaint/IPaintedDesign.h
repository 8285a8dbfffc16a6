#pragma once

#include <memory>

namespace Engine {
class Material;
}

namespace Velmora::Game {

/// The player's painting on a product.
class IPaintedDesign {
public:
    virtual ~IPaintedDesign() = default;
    virtual std::shared_ptr<Engine::Material> GetProductMaterialByPaintID() = 0;
};

}  // namespace Velmora::Game
