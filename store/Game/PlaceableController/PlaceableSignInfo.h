#pragma once

#include "engine/scene/Component.h"

namespace Velmora::Game {

class ProductsInfo;

/// The label of a slot. The second part of its mesh is the picture.
class PlaceableSignInfo : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> signProducts;

    void SetProduct(const ProductsInfo& product);
};

}  // namespace Velmora::Game
