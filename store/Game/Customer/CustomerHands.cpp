/*
 * Carries items from a shelf through the hand into the basket, and throws or leaves them again.
 * The cart is the record of what he owns, while MoveTo() and the basket only show where each thing
 * is. Taking is split between a sequence and two events of the animation clip: the first lets the
 * waiting sequence put the item in the hand, the second moves it on to the basket. After a load,
 * LoadMembers() only remembers the goods, and TakeBack() then claims them one by one.
 */
#include "store/Game/Customer/CustomerHands.h"

#include <algorithm>

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Tween.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "store/Game/FittingRoom/FittingRoom.h"
#include "store/Game/Office/Cashier/MetalBasket.h"
#include "store/Game/Products/ProductsInfo.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora::Game {

using Engine::Random;
using Engine::Seconds;
using Engine::Sequence;
using Engine::Vec3;

void CustomerHands::OnWake() {
    animator = Owner().Get<Engine::Animator>();
    animator->OnClipEvent.Add(this, &CustomerHands::HearClip);
}

// --- taking -----------------------------------------------------------------------------------------------------

Sequence CustomerHands::TakeItemsFromShelfWithAnimation(Engine::Ref<ProductsInfo> item, TakeItemType reach) {
    // The cart entry below uses this price, so it has to be brought up to date first.
    if (const auto* price = item->GeneralSaveData()) item->CurrentPlayerSellPrice = price->playerEnteredPrice;
    // Now it is his, even if the shelf is packed or the shop closes before he has it in his hand.
    item->MoveTo(ProductPlace::Chosen);
    customerCart.AddItemToCart(item->Product(), item->CurrentPlayerSellPrice, item.Get());
    // Reset before the gesture starts, or an event left over from an earlier one would end the
    // wait at once.
    takedItemFromShelf = false;
    animator->SetTrigger(GestureOf(reach));
    co_await Engine::Until([this] { return takedItemFromShelf; });
    // The item may have disappeared while he was reaching for it.
    if (!item) co_return;

    ShowBasket(true);
    item->MoveTo(ProductPlace::CustomerHand, handPoint.Get());
    const bool isShoes = item->IsWornOn(ProductsLocation::Shoes);
    item->Owner().SetLocalPosition(isShoes ? Vec3(-0.018f, 0.087f, 0.027f) : Vec3(0));
    item->Owner().SetLocalEuler(isShoes ? Vec3(18.294f, -26.311f, 47.58f) : Vec3(0));
    inHandModel = item;
    co_await Seconds(1);
}

void CustomerHands::HearClip(const std::string& event) {
    if (event == "HandAnimationTakeModel") HandAnimationTakeModel();
    if (event == "HandAnimationRemoveItemFromHand") HandAnimationRemoveItemFromHand();
}

// Second event of the clip. The hand may be empty by now, as LetGo() clears it when the item is
// dropped in the middle of the gesture.
void CustomerHands::HandAnimationRemoveItemFromHand() {
    takedItemFromShelf = false;
    if (inHandModel) PutInBasket(*inHandModel);
    inHandModel = nullptr;
}

void CustomerHands::PutInBasket(ProductsInfo& product) {
    product.MoveTo(ProductPlace::Basket, &metalBasket->Owner());
    product.Owner().SetLocalPosition(Vec3(0));
    product.Owner().SetLocalRotation(Engine::NoRotation);
}

// Without a basket the arm isn't bent either.
void CustomerHands::ShowBasket(bool value) {
    constexpr float Bent = 0.301f;
    if (!metalBasket) return;
    metalBasket->Owner().SetActive(value);
    animator->SetLayer("Carry", {"armL"}, value ? Bent : 0);
}

void CustomerHands::TakeUpGoods() {
    for (const auto& entry : customerCart.cart) {
        for (const auto& item : entry.productInfoList)
            if (item) PutInBasket(*item);
    }
    ShowBasket(true);
}

// --- getting rid of things --------------------------------------------------------------------------------------

void CustomerHands::ThrowRandomProductInFittingRoom(FittingRoom* room) {
    // From here on the item is out of the cart, so it has to end up on a hanger or on the floor.
    auto* product = customerCart.TakeSpareItem();
    if (!product) return;
    if (room && room->TryAddProductToHangar(product)) return;
    LetGo(*product);
    product->productRigidbody->AddForce(Vec3(0.5f), Engine::ForceMode::Impulse);
}

void CustomerHands::LetGo(ProductsInfo& product) {
    // Otherwise the clip event that is still to come would put the dropped item into the basket.
    if (inHandModel == &product) inHandModel = nullptr;
    product.MoveTo(ProductPlace::Floor);
    product.Owner().SetPose(Owner().Position() + Engine::Up, Owner().Rotation());
}

void CustomerHands::ThrowProuct(ProductsInfo& product) {
    LetGo(product);
    auto& object = product.Owner();
    // Only the visible parts grow: a tiny collider would slip through the walls.
    for (std::size_t i = 0; i < object.ChildCount(); ++i) {
        auto& part = object.Child(i);
        const Vec3 size = part.LocalScale();
        part.SetLocalScale(0);
        Engine::Tween::Scale(part, size, 0.5f);
    }
    // Always forwards and upwards, with a random drift to either side.
    const Vec3 force = Owner().Forward() * 2.0f + Owner().Up() * Random::Range(1.0f, 3.0f) +
                       Owner().Right() * Random::Range(-3.0f, 3.0f);
    const Vec3 spin(Random::Range(-3.0f, 3.0f), Random::RangeInclusive(3, 6), Random::RangeInclusive(-3, 2));
    product.productRigidbody->AddForce(force, Engine::ForceMode::Impulse);
    product.productRigidbody->AddTorque(spin, Engine::ForceMode::Impulse);
}

bool CustomerHands::TryThrowRandomProuct() {
    auto* product = customerCart.TakeSpareItem();
    if (product) ThrowProuct(*product);
    return product;
}

// Each item leaves the cart before the pause, so if everything is dropped at once in the meantime,
// that takes the rest and nothing is thrown twice.
Sequence CustomerHands::ThrowAllProducts() {
    ShowBasket(false);
    while (auto* product = customerCart.TakeNextItem()) {
        ThrowProuct(*product);
        co_await Seconds(0.1f);
    }
}

void CustomerHands::ThrowAllProductsWithNoTime() {
    ShowBasket(false);
    while (auto* product = customerCart.TakeNextItem()) ThrowProuct(*product);
}

// --- saving -----------------------------------------------------------------------------------------------------

Engine::ValueList CustomerHands::SaveMembers() {
    // Each item is stored as a pair of its GUID and the price of its cart entry. Items without a
    // SaveableObject are left out, as they couldn't be found again.
    Engine::ValueList goods;
    for (const auto& entry : customerCart.cart) {
        for (const auto& item : entry.productInfoList) {
            const auto* saveable = item ? item->Owner().Get<Trekmont::SaveableObject>() : nullptr;
            if (saveable) goods.push_back(Engine::ValueList{saveable->GetGuid().ToBytes(), entry.price});
        }
    }
    return {metalBasket && metalBasket->Owner().ActiveSelf(), goods};
}

// The positions match those in SaveMembers(): first whether the basket is shown, then the goods.
void CustomerHands::LoadMembers(const Engine::ValueList& members) {
    ShowBasket(members.at(0).As<bool>());
    saved = members.at(1).As<Engine::ValueList>();
}

bool CustomerHands::TakeBack(ProductsInfo& product) {
    const auto guid = product.Owner().Get<Trekmont::SaveableObject>()->GetGuid().ToBytes();
    const auto his = std::ranges::find_if(saved, [&](const auto& item) {
        return item.template As<Engine::ValueList>().at(0).template As<Engine::Bytes>() == guid;
    });
    if (his == saved.end()) return false;
    const double price = his->As<Engine::ValueList>().at(1).As<double>();
    // Each saved pair is used up by one item, so the same item can't be added twice.
    saved.erase(his);
    product.CurrentPlayerSellPrice = static_cast<float>(price);
    customerCart.AddItemToCart(product.Product(), price, &product);
    PutInBasket(product);
    ShowBasket(true);  // everything may have been on the counter
    return true;
}

}  // namespace Velmora::Game
