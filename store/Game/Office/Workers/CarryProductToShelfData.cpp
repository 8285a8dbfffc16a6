/*
 * Decides what may join the pile in a worker's arms, and blends his arms to match. Everything is
 * derived from the pile: its top product gives the kind, and whether it is empty tells OnFrame
 * where the arms belong.
 */
#include "store/Game/Office/Workers/CarryProductToShelfData.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

void CarryProductToShelfData::OnWake() { animator = Owner().Get<Engine::Animator>(); }

std::string CarryProductToShelfData::GetLastProductSpecialId() const {
    return IsEmpty() ? std::string() : Top()->Product().specialId;
}

bool CarryProductToShelfData::AllItemSame(const ProductsInfo& product) const {
    return IsEmpty() || GetLastProductSpecialId() == product.Product().specialId;
}

bool CarryProductToShelfData::CanTake(const ProductsInfo& product) const {
    // Measured without the new product: at 0.48 one more is allowed, even if it ends above 0.5; at
    // 0.52 none is.
    const float handlerTotalHeight = stack.Height();
    return AllItemSame(product) && handlerTotalHeight <= ProductsCapacity;
}

void CarryProductToShelfData::Drop() const {
    for (auto* product : stack.Products()) product->MoveTo(ProductPlace::Floor);
}

void CarryProductToShelfData::ReachOut(TakeItemType height) const { animator->SetTrigger(GestureOf(height)); }

void CarryProductToShelfData::OnFrame() {
    constexpr float Seconds = 0.3f;
    const float wanted = IsEmpty() ? 0.0f : 1.0f;
    if (grip == wanted) return;
    // A full change takes 0.3 seconds, so a frame of 0.03 seconds moves the grip by 0.1.
    grip = Engine::MoveTowards(grip, wanted, Engine::Time::Delta() / Seconds);
    animator->SetLayer("Hold", {"armL", "armR"}, grip);
}

}  // namespace Velmora::Game
