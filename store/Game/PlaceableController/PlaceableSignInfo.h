#pragma once

#include <memory>

#include "engine/scene/Component.h"

namespace Engine {
class Material;
}

namespace Velmora::Game {

class ProductsInfo;

/// A slot's label. The second material of its mesh is the picture.
class PlaceableSignInfo : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> signProducts;

    void SetProduct(const ProductsInfo& product);
    /// None leaves it blank.
    void SetPicture(std::shared_ptr<Engine::Material> picture);
};

}  // namespace Velmora::Game
