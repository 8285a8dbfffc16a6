#pragma once

#include "engine/scene/Component.h"
#include "store/Game/PlaceableController/TakeItemType.h"
#include "store/Game/Products/ProductStack.h"

namespace Engine {
class Animator;
}

namespace Velmora::Game {

/// Carries a pile of products, all of one kind.
class WorkerHands : public Engine::Component {
public:
    ProductStack stack;
    float ProductsCapacity = 0.5f;  // metres; what reaches above it is the last one

    /// None when they are empty.
    ProductsInfo* Top() const { return stack.Top(); }
    bool IsEmpty() const { return !Top(); }
    /// There is room, and it is of the same kind.
    bool CanTake(const ProductsInfo& product) const;
    /// From wherever it is.
    void Take(ProductsInfo& product) { stack.Put(product); }
    /// How he bends for a slot, or for what lies on the floor.
    void ReachOut(TakeItemType height) const;
    /// All of it falls to the floor.
    void Drop() const;

    void OnWake() override;
    void OnFrame() override;

private:
    Engine::Ref<Engine::Animator> animator;
    float grip = 0;  // 1: the arms hold the pile
};

}  // namespace Velmora::Game
