/*
 * Manages a pile that has no list of its own: the children of a scene object are the pile, read
 * afresh at each call. Put and Throw therefore only move a product with ProductsInfo::MoveTo,
 * which changes its parent, and then animate or push it. Heights are summed from the product data,
 * not from current positions, so they hold while products are still flying in.
 */
#include "store/Game/Products/ProductStack.h"

#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

using Engine::Ease;
using Engine::Ref;
using Engine::Tween;
using Engine::Vec3;

constexpr Engine::Quat FacingHolder{0, 0, 1, 0};  // half a turn

std::vector<ProductsInfo*> ProductStack::Products() const {
    std::vector<ProductsInfo*> products;
    // Without a point the pile is empty. Children that aren't products are skipped.
    for (std::size_t i = 0; productsPoint && i < productsPoint->ChildCount(); ++i) {
        if (auto* product = productsPoint->Child(i).Get<ProductsInfo>()) products.push_back(product);
    }
    return products;
}

ProductsInfo* ProductStack::Top() const {
    const auto products = Products();
    return products.empty() ? nullptr : products.back();
}

float ProductStack::Height() const {
    float height = 0;
    for (const auto* product : Products()) height += product->Product().height;
    return height;
}

Engine::Bounds ProductStack::Space() const {
    Engine::Bounds space;
    float below = 0;
    for (const auto* product : Products()) {
        const auto& box = *product->productBoxCollider;
        // Half a turn moves the centre of the box but not its extents, so only the centre is
        // rotated. With two products of height 0.1, the second box is raised by 0.1.
        const Vec3 centre = FacingHolder * box.Centre() + Vec3(0, below, 0), half = box.Size() * 0.5f;
        space.Include(Engine::Bounds{centre - half, centre + half});
        below += product->Product().height;
    }
    return space;
}

void ProductStack::Put(ProductsInfo& product) const {
    // Measured before MoveTo makes the product a child, or its own height would count too. On two
    // products of height 0.05 it lands at 0.1.
    const float height = Height();
    product.MoveTo(ProductPlace::Hands, productsPoint.Get());
    auto& object = product.Owner();
    // These tweens start after MoveTo, which kills the ones with this id.
    Tween::JumpLocal(object, {0, height, 0}, 0.5f, 1, 0.5f).SetEase(Ease::BackOut).SetId(product.InstanceId());
    Tween::RotateLocal(object, FacingHolder, 0.2f).SetEase(Ease::BackOut).SetId(product.InstanceId());
}

void ProductStack::Throw(const Engine::SceneObject& thrower) const {
    auto* product = Top();
    if (!product) return;
    // Frees the body from the hands first; a kinematic one wouldn't react to the impulses below.
    product->MoveTo(ProductPlace::Floor);
    const float spread = randomRotateValue;
    // With a spread of 0.5, low lies in -0.5 to -0.25 and high in 0.25 to 0.5; the spin is drawn
    // between them.
    const float low = Engine::Random::Range(-spread, -spread / 2);
    const float high = Engine::Random::Range(spread / 2, spread);
    const Vec3 spin(Engine::Random::Range(low, high));
    auto& body = *product->productRigidbody;
    body.AddForce(Engine::Up * throwUpForceValue, Engine::ForceMode::Impulse);
    // The forward push comes a moment after the upward one, in the direction the thrower faces by
    // then. He may be gone in the meantime, hence the Ref.
    product->After(0.05f, [&body, spin, thrower = Ref(&thrower), force = throwForwardForceValue] {
        if (!thrower) return;
        body.AddForce(thrower->Forward() * force, Engine::ForceMode::Impulse);
        body.AddTorque(spin, Engine::ForceMode::Impulse);
    });
}

}  // namespace Velmora::Game
