#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "store/Game/Customer/CustomerCartHolder.h"
#include "store/Game/PlaceableController/TakeItemType.h"

namespace Engine {
class Animator;
}

namespace Velmora::Game {

class FittingRoom;
class MetalBasket;

/// Takes things off the displays into the basket, and gets rid of them again.
class CustomerHands : public Engine::Component, public Trekmont::ISaveableComponent {
public:
    Engine::Ref<Engine::SceneObject> handPoint;
    Engine::Ref<MetalBasket> metalBasket;
    /// All that is his until he has paid: in the hand, in the basket, on the counter.
    CustomerCartHolder customerCart;

    /// At the price that it has now.
    Engine::Sequence TakeItemsFromShelfWithAnimation(Engine::Ref<ProductsInfo> item, TakeItemType reach);
    void ShowBasket(bool value);
    /// From the counter, back into the basket.
    void TakeUpGoods();

    // One of those that he has more than once.
    bool TryThrowRandomProuct();
    /// On a hanger, where there is one.
    void ThrowRandomProductInFittingRoom(FittingRoom* room);

    Engine::Sequence ThrowAllProducts();
    void ThrowAllProductsWithNoTime();

    /// After a load: whether it was his, and so is again.
    bool TakeBack(ProductsInfo& product);
    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void OnWake() override;

private:
    void HearClip(const std::string& event);
    void HandAnimationTakeModel() { takedItemFromShelf = true; }
    void HandAnimationRemoveItemFromHand();
    void PutInBasket(ProductsInfo& product);
    void ThrowProuct(ProductsInfo& product);
    void LetGo(ProductsInfo& product);

    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<ProductsInfo> inHandModel;
    bool takedItemFromShelf = false;  // the hand has closed
    Engine::ValueList saved;          // what was in the cart, each with its price
};

}  // namespace Velmora::Game
