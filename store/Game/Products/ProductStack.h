#pragma once

#include <vector>

#include "engine/core/Bounds.h"
#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Velmora::Game {

class ProductsInfo;

/// The pile of products in somebody's hands. A product that moves elsewhere leaves it automatically.
class ProductStack {
public:
    Engine::Ref<Engine::SceneObject> productsPoint;  // what the pile rests on; the products are its children
    float throwUpForceValue = 2;
    float throwForwardForceValue = 5;
    float randomRotateValue = 0.5f;

    std::vector<ProductsInfo*> Products() const;  // the lowest first
    ProductsInfo* Top() const;
    int Count() const { return static_cast<int>(Products().size()); }
    float Height() const;
    /// The bounds of the finished pile, relative to that point.
    Engine::Bounds Space() const;

    void Put(ProductsInfo& product) const;
    /// Throws the top product ahead of `thrower`.
    void Throw(const Engine::SceneObject& thrower) const;
};

}  // namespace Velmora::Game
