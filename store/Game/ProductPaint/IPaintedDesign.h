#pragma once

#include <memory>

namespace Engine {
class Material;
}

namespace Velmora::Game {

/// What the player painted on a product.
class IPaintedDesign {
public:
    virtual ~IPaintedDesign() = default;
    virtual std::shared_ptr<Engine::Material> GetProductMaterialByPaintID() = 0;
};

}  // namespace Velmora::Game
