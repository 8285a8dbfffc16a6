#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "store/Game/PlaceableController/TakeItemType.h"
#include "store/Game/Products/ProductStack.h"

namespace Engine {
class Animator;
}

namespace Velmora::Game {

/// The products in a worker's arms: a pile, all of one kind. Also moves his arms.
class CarryProductToShelfData : public Engine::Component {
public:
    ProductStack stack;
    float ProductsCapacity = 0.5f;  // metres; the pile is full when it is higher

    /// None if his hands are empty.
    ProductsInfo* Top() const { return stack.Top(); }
    bool IsEmpty() const { return !Top(); }
    /// The kind of products he carries; empty if there are none.
    std::string GetLastProductSpecialId() const;
    /// Whether it is of the kind that he carries, which all goes to the same place.
    bool AllItemSame(const ProductsInfo& product) const;
    /// Whether it is of that kind, and there is room.
    bool CanTake(const ProductsInfo& product) const;
    /// From wherever it is.
    void Take(ProductsInfo& product) { stack.Put(product); }
    /// Bends to the height of a slot, or to the floor.
    void ReachOut(TakeItemType height) const;
    /// Throws the top product forwards.
    void ThrowProducts() const { stack.Throw(Owner()); }
    /// Drops everything on the floor.
    void Drop() const;

    void OnWake() override;
    void OnFrame() override;

private:
    Engine::Ref<Engine::Animator> animator;
    float grip = 0;  // 1: the arms hold the pile
};

}  // namespace Velmora::Game
