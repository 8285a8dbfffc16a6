#pragma once

#include <vector>

#include "engine/core/Bounds.h"
#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

class ProductsInfo;

/// The products in somebody's hands, on top of each other. A product that moves anywhere else leaves by itself.
class ProductStack {
public:
    Engine::Ref<Engine::SceneObject> productsPoint;  // what they rest on; the products are below it in the scene
    float throwUpForceValue = 2;
    float throwForwardForceValue = 5;
    float randomRotateValue = 0.5f;

    std::vector<ProductsInfo*> Products() const;  // the lowest first
    ProductsInfo* Top() const;
    int Count() const { return static_cast<int>(Products().size()); }
    float Height() const;
    /// What they take up once they lie there, seen from that point.
    Engine::Bounds Space() const;

    void Put(ProductsInfo& product) const;
    /// The top one, ahead of `thrower`.
    void Throw(const Engine::SceneObject& thrower) const;
};

}  // namespace Velmora::Game
