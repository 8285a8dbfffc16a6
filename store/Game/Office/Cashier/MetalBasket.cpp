/*
 * Shows one bag and animates it with tweens. OnEnable chooses the bag, and the other methods do
 * without one if there was none to choose. For each product, TakeIn opens the bag, lets the
 * product fly to its mouth and then sink, and closes the bag after a delay. ComeFrom moves the
 * whole object from the counter to its place in the hand.
 */
#include "store/Game/Office/Cashier/MetalBasket.h"

#include <cmath>

#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "store/Game/ProductPaint/IProductPaintsManager.h"
#include "store/Game/Products/ProductsInfo.h"

namespace Velmora::Game {

using Engine::Ease;
using Engine::Tween;
using Engine::Vec3;

constexpr float OpenTime = 0.3f;

void MetalBasket::OnEnable() {
    auto& basket = Owner();
    current = nullptr;
    for (std::size_t i = 0; i < basket.ChildCount(); ++i) basket.Child(i).SetActive(false);

    const auto* designs = IProductPaintsManager::Instance.Get();
    const auto design = designs ? designs->GetDesignedBag() : std::nullopt;
    if (!design) {
        if (firstBag.empty()) return;
        current = firstBag.front();
        current->Owner().SetActive(true);
        return;
    }
    if (shoppingBagList.empty()) return;
    const auto index = static_cast<std::size_t>(design->prefabIndex);
    // An index outside the list falls back to the first bag: with 3 bags, 3 does, and so does a
    // negative one, which the cast makes huge.
    current = shoppingBagList[index < shoppingBagList.size() ? index : 0];
    current->SetSharedMaterial(design->material);
    current->Owner().Parent()->SetActive(true);
}

void MetalBasket::Swing(float openness, float delay) {
    if (!current) return;
    auto& bag = *current;
    // A new swing replaces the one that is running or still waiting. So the next product's opening
    // cancels a pending close.
    Tween::Kill(bag.InstanceId());
    const auto get = [&bag] { return bag.BlendWeight(0); };
    const auto set = [&bag](float value) { bag.SetBlendWeight(0, value); };
    Tween::Value(bag, get, set, openness, OpenTime).SetDelay(delay).SetId(bag.InstanceId());
}

void MetalBasket::Close() {
    if (current) current->SetBlendWeight(0, 0);
}

void MetalBasket::TakeIn(ProductsInfo& product, const Engine::SceneObject& mouth) {
    constexpr float FlightTime = 0.35f, SinkTime = 0.4f, BoxIsHigh = 0.05f;
    auto& object = product.Owner();
    const auto id = product.InstanceId();
    Vec3 aim = mouth.Position();
    if (product.IsWornOn(ProductsLocation::Shoes)) aim -= mouth.Up() * BoxIsHigh;
    const auto sink = [this, aim, id, &object] {
        // Tapped at 0 s, a product lands at 0.35 and the bag would close at 0.7. If a second one
        // is tapped at 0.2, it lands at 0.55 and puts the closing off until 0.9.
        Swing(0, FlightTime);  // closes it once nothing is in the air any more
        // Shrinking takes 0.3 s and sinking 0.4, so the product has vanished before it is switched
        // off.
        Tween::Scale(object, Vec3(0), OpenTime).SetEase(Ease::Linear).SetId(id);
        Tween::Move(object, current ? current->Owner().Position() : aim, SinkTime)
            .SetEase(Ease::Linear)
            .SetId(id)
            .OnComplete([&object] { object.SetActive(false); });
    };
    Swing(100);
    Tween::Scale(object, Vec3(0.6f), OpenTime).SetId(id);
    Tween::Rotate(object, mouth.Rotation(), FlightTime).SetEase(Ease::Linear).SetId(id);
    Tween::Jump(object, aim, 0.2f, 1, FlightTime).SetEase(Ease::Linear).SetId(id).OnComplete(sink);
}

void MetalBasket::ComeFrom(const Engine::SceneObject& counterBag) {
    constexpr float Duration = 0.35f, OverTheEdge = 0.35f;
    auto& bag = Owner();
    const Vec3 start = counterBag.Position(), place = bag.LocalPosition();
    const auto turned = counterBag.Rotation(), turn = bag.LocalRotation();
    const auto carry = [=, &bag](float way) {
        // The final local pose is set first, so that Position and Rotation below give the goal in
        // the world, even if the hand has moved since the last frame. At the end the bag simply
        // keeps this pose. Halfway, the arc is at its highest, 0.35 above the straight line.
        bag.SetLocalPosition(place);
        bag.SetLocalRotation(turn);
        if (way == 1) return;
        const Vec3 arc = Engine::Up * OverTheEdge * std::sin(way * glm::pi<float>());
        bag.SetPose(glm::mix(start, bag.Position(), way) + arc, glm::slerp(turned, bag.Rotation(), way));
    };
    // Puts the bag on the counter at once, so that it isn't seen in the hand before the tween's
    // first step.
    carry(0);
    Tween::Value(
        bag, [] { return 0.0f; }, carry, 1, Duration)
        .SetEase(Ease::SineInOut);
}

}  // namespace Velmora::Game
