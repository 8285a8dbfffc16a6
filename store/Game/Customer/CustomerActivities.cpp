// How goods go through a customer's hands.
#include <array>

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/Office/Cashier/CashierController.h"
#include "store/Game/Office/Cashier/MetalBasket.h"
#include "store/Game/PlaceableController/PlaceableInteractInfo.h"
#include "store/Game/Products/ProductPoses.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Game/Products/ProductsInteractable.h"
#include "store/Game/Products/ShoesController.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora::Game {

using Engine::Random;
using Engine::Seconds;
using Engine::Sequence;
using Engine::Vec3;

namespace {

/// As it lies in a hand or on the counter: shoes in their box, clothes without a pose.
void LayTogether(ProductsInfo& product) {
    if (product.Product().productsLocation == ProductsLocation::Shoes) {
        if (product.shoesController) product.shoesController->ShoesMoveStartPos();
    } else if (product.skinnedMeshRenderer) {
        for (int shape = 0; shape < 4; ++shape) product.skinnedMeshRenderer->SetBlendWeight(shape, 0);
    }
}

}  // namespace

// Takes one item per run, in two stages. Shelf, price and cart are settled at once; the hand
// follows when the animation reports the grip. `wanted` must stay valid to the very end, because
// its count is lowered a second after the item is in the hand, for example from 3 to 2.
Sequence CustomerShop::TakeItemsFromShelfWithAnimation(CustomerBuyItemList* wanted) {
    constexpr std::array Reaches = {"TakeDown", "TakeMid", "TakeUp", "TakeHigh"};  // by TakeItemType
    // Reset before the trigger, or a flag left from the previous reach would end the wait below
    // immediately.
    takedItemFromShelf = false;
    const Engine::Ref<ProductsInfo> item = currentSelectedShelf->GetLastProduct(wanted->productData.specialId);
    // The shelf has none left: the sequence ends and buyCount stays as it was.
    if (!item) co_return;
    // Must be settled before AddItemToCart, which is given this price. Without save data the item
    // keeps the price it already had.
    if (const auto* price = item->GeneralSaveData()) item->CurrentPlayerSellPrice = price->playerEnteredPrice;
    currentSelectedShelf->CustomerTakedProduct(*item);
    item->JoinSave();
    // From here on it is his, also should the shelf be packed, or the shop close, before he has it in his hand.
    item->Owner().SetParent(nullptr);
    customerCart.AddItemToCart(wanted->productData, item->CurrentPlayerSellPrice, item.Get());
    // The enum value is the index, from 0 for TakeDown to 3 for TakeHigh; at() throws for anything
    // beyond.
    animator->SetTrigger(Reaches.at(static_cast<std::size_t>(currentSelectedShelf->takeItemAnimType)));
    co_await Engine::Until([this] { return takedItemFromShelf; });
    // Checked a second time because the item may have been destroyed during the wait.
    if (!item) co_return;

    lastItemTakedPoint = currentItemTakePoint;
    ShowBasket(true);
    const bool isShoes = item->Product().productsLocation == ProductsLocation::Shoes;
    // A tween still running from the shelf would go on moving the item after it is attached to the
    // hand.
    item->KillTweens();
    LayTogether(*item);
    if (!isShoes) item->ShowPacket(false);
    item->SetLoose(false);
    auto& object = item->Owner();
    object.SetParent(handPoint.Get(), Engine::KeepPose::Local);
    object.SetLocalPosition(isShoes ? Vec3(-0.018f, 0.087f, 0.027f) : Vec3(0));
    object.SetLocalEuler(isShoes ? Vec3(18.294f, -26.311f, 47.58f) : Vec3(0));
    inHandModel = item;
    takedItem = true;
    co_await Seconds(1);
    --wanted->buyCount;
}

// Animation events arrive by name; names other than these two are ignored.
void CustomerShop::HearClip(const std::string& event) {
    if (event == "HandAnimationTakeModel") HandAnimationTakeModel();
    if (event == "HandAnimationRemoveItemFromHand") HandAnimationRemoveItemFromHand();
}

// Ends the wait in TakeItemsFromShelfWithAnimation. Each reach clip has to send this event, or
// that sequence doesn't get past the grip.
void CustomerShop::HandAnimationTakeModel() { takedItemFromShelf = true; }

void CustomerShop::HandAnimationRemoveItemFromHand() {
    takedItemFromShelf = false;
    // The hand may already be empty when the clip gets here, since LetGo clears it when the item
    // is thrown away.
    if (!inHandModel) return;
    auto& object = inHandModel->Owner();
    object.SetParent(&metalBasket->Owner(), Engine::KeepPose::Local);
    object.SetLocalPosition(Vec3(0));
    object.SetLocalRotation(Engine::NoRotation);
    // In the basket the item is only hidden; UnloadCart shows it again at the cashier.
    object.SetActive(false);
    inHandModel = nullptr;
}

void CustomerShop::ThrowRandomProductInFittingRoom() {
    auto* product = customerCart.TakeSpareItem();
    if (!product) return;
    // If the hangar accepts the product, it stays in the fitting room. With no room, or when the
    // hangar refuses, it is dropped beside the customer with a small push.
    if (currentFittingRoom && currentFittingRoom->TryAddProductToHangar(product)) return;
    LetGo(*product);
    product->productRigidbody->AddForce(Vec3(0.5f), Engine::ForceMode::Impulse);
}

/// In a pile, and in a second one behind it once that gets too high.
void CustomerShop::UnloadCart() {
    constexpr float Highest = 0.8f, Behind = 0.35f;
    constexpr int FallsStraight = Engine::FreezeRotation | Engine::FreezePositionX | Engine::FreezePositionZ;
    float height = 0, depth = 0;
    for (const auto& entry : customerCart.cart) {
        for (const auto& item : entry.productInfoList) {
            // Empty references are skipped and add nothing to the height of the pile.
            if (!item) continue;
            height += item->Product().height;
            // With items 0.3 high, the first two lie at 0.3 and 0.6. The third would reach 0.9, so
            // it starts the pile behind, at height 0 and depth 0.35.
            if (height >= Highest) {
                height = 0;
                depth = Behind;
            }
            auto& object = item->Owner();
            object.SetParent(currentCashier->itemDropStartPoint.Get(), Engine::KeepPose::Local);
            object.SetLocalPosition({0, height, depth});
            object.SetLocalRotation(Engine::NoRotation);
            object.SetActive(true);
            // Set before the item becomes loose: it can then only move up and down, so the pile
            // neither tips over nor drifts apart.
            item->productRigidbody->SetConstraints(FallsStraight);
            item->SetLoose(true);
            item->productInteractable->SetInteractionEnabled(false);
            // The layer is chosen once, by whether the player is at this cashier at the moment of
            // unloading.
            item->productInteractable->Owner().SetLayer(currentCashier->HasPlayer ? Engine::Layers::CounterActive
                                                                                  : Engine::Layers::CounterItem);
            LayTogether(*item);
            item->ShowPacket(true);
        }
    }
}

// --- getting rid of things --------------------------------------------------------------------------------------

void CustomerShop::ShowBasket(bool value) {
    constexpr float Bent = 0.301f;
    // Without a basket the arm isn't bent either.
    if (!metalBasket) return;
    metalBasket->Owner().SetActive(value);
    animator->SetLayer("Carry", {"armL"}, value ? Bent : 0);
}

// Undoes whatever the hand, the basket or the counter did to a product: the parent, the hidden
// state, the constraints and the disabled interaction. Afterwards it is a free object in the shop
// that an aisle worker may collect, and it takes part in saving.
void CustomerShop::LetGo(ProductsInfo& product) {
    // Otherwise the next remove event of the hand animation would pull the dropped product into
    // the basket and hide it.
    if (inHandModel == &product) inHandModel = nullptr;
    auto& object = product.Owner();
    product.KillTweens();
    object.SetParent(nullptr);
    object.SetPose(Owner().Position() + Engine::Up, Owner().Rotation());
    object.SetActive(true);
    // Lifts the constraints from UnloadCart, which would let it fall but not fly sideways or turn.
    product.productRigidbody->SetConstraints(Engine::FreezeNone);
    product.SetLoose(true);
    product.productInteractable->SetInteractionEnabled(true);
    product.ShowPacket(true);
    product.SetAisleWorkerCanCollectThis(true);
    product.JoinSave();
}

void CustomerShop::ThrowProuct(ProductsInfo& product) {
    LetGo(product);
    auto& object = product.Owner();
    // The scanner may have shrunk it, so its own scale can't be asked for.
    const auto& recipe = product.Product().productPrefab;
    object.SetLocalScale(recipe ? recipe->Prototype().LocalScale() : Vec3(1));
    // Only what is seen grows: as small as a grain, it would slip through the walls.
    for (std::size_t i = 0; i < object.ChildCount(); ++i) {
        auto& part = object.Child(i);
        // Read before the part is set to 0, as this is the size the tween grows back to within
        // half a second.
        const Vec3 size = part.LocalScale();
        part.SetLocalScale(0);
        Engine::Tween::Scale(part, size, 0.5f);
    }
    // Relative to the customer: 2 forward, 1 to 3 up and up to 3 to either side, so that items
    // thrown one after another spread out.
    const Vec3 force = Owner().Forward() * 2.0f + Owner().Up() * Random::Range(1.0f, 3.0f) +
                       Owner().Right() * Random::Range(-3.0f, 3.0f);
    const Vec3 spin(Random::Range(-3.0f, 3.0f), Random::RangeInclusive(3, 6), Random::RangeInclusive(-3, 2));
    product.productRigidbody->AddForce(force, Engine::ForceMode::Impulse);
    product.productRigidbody->AddTorque(spin, Engine::ForceMode::Impulse);
}

bool CustomerShop::TryThrowRandomProuct() {
    auto* product = customerCart.TakeSpareItem();
    if (product) ThrowProuct(*product);
    // False means that the cart had no spare item to give.
    return product;
}

Sequence CustomerShop::ThrowAllProducts() {
    ShowBasket(false);
    // Each item is taken out of the cart before it is thrown, so none is thrown twice. With the
    // pause after each one, ten items take about a second.
    while (auto* product = customerCart.TakeNextItem()) {
        ThrowProuct(*product);
        co_await Seconds(0.1f);
    }
}

void CustomerShop::ThrowAllProductsWithNoTime() {
    // Stopped first, since a sequence still running there could go on handling an item after the
    // cart is emptied. The loop below has no pauses, so everything is out when this returns.
    StopSequence(activity);
    ShowBasket(false);
    while (auto* product = customerCart.TakeNextItem()) {
        // Items that already lay on the counter still have the layer UnloadCart gave them, and
        // LetGo doesn't change it.
        product->productInteractable->Owner().SetLayer(Engine::Layers::Default);
        ThrowProuct(*product);
    }
}

}  // namespace Velmora::Game
