#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "store/Game/PlaceableController/TakeItemType.h"
#include "store/Game/Products/ProductStack.h"

namespace Engine {
class Animator;
}

namespace Velmora::Game {

/// What a worker carries, and his hands below it: a pile of products, all of one kind.
class CarryProductToShelfData : public Engine::Component {
public:
    ProductStack stack;
    float ProductsCapacity = 0.5f;  // metres; what reaches above it is the last one

    /// None when they are empty.
    ProductsInfo* Top() const { return stack.Top(); }
    bool IsEmpty() const { return !Top(); }
    /// Of all that he carries; empty when that is nothing.
    std::string GetLastProductSpecialId() const;
    /// It is of the kind that he carries: all of it will go to the same place.
    bool AllItemSame(const ProductsInfo& product) const;
    /// It is, and there is room.
    bool CanTake(const ProductsInfo& product) const;
    /// From wherever it is.
    void Take(ProductsInfo& product) { stack.Put(product); }
    /// How he bends for a slot, or for what lies on the floor.
    void ReachOut(TakeItemType height) const;
    /// The top one, ahead of him.
    void ThrowProducts() const { stack.Throw(Owner()); }
    /// All of it falls to the floor.
    void Drop() const;

    void OnWake() override;
    void OnFrame() override;

private:
    Engine::Ref<Engine::Animator> animator;
    float grip = 0;  // 1: the arms hold the pile
};

}  // namespace Velmora::Game
