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
    /// Everything that he has taken and not paid for: in the hand, in the basket, on the counter.
    CustomerCartHolder customerCart;

    /// At its current price.
    Engine::Sequence TakeItemsFromShelfWithAnimation(Engine::Ref<ProductsInfo> item, TakeItemType reach);
    void ShowBasket(bool value);
    /// Moves everything from the counter back into the basket.
    void TakeUpGoods();

    // Drops an item that he has more than once.
    bool TryThrowRandomProuct();
    /// Leaves an item that he has more than once: on a hanger of the room if possible, otherwise on the floor.
    void ThrowRandomProductInFittingRoom(FittingRoom* room);

    Engine::Sequence ThrowAllProducts();
    void ThrowAllProductsWithNoTime();

    /// After a load: takes it back if it was his.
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
    bool takedItemFromShelf = false;  // his hand has reached the item
    Engine::ValueList saved;          // the saved contents of the cart, each with its price
};

}  // namespace Velmora::Game
