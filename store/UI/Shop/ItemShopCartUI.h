#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "store/UI/Shop/ShopCart.h"

namespace Engine {
class Button;
class Label;
class LongList;
}  // namespace Engine

namespace Velmora::Game::PC {

/// Shows the cart, and takes payment: money, gems, or once a day a video.
class ItemShopCartUI : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> parent;  // the panel
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::SceneObject> emptyHint;
    Engine::Ref<Engine::Label> unitText, cartTotalPriceText, cargoPriceText, gemUnitPriceText;
    Engine::Ref<Engine::Button> addUnitButton, removeUnitButton, buyButton, gemBuyButton, adsBuyButton;
    /// Also raised when the panel opens or closes.
    Engine::Event<> OnCartChanged;

    const ShopCart& Cart() const { return cart; }
    bool IsOpen() const;
    void AddToCartDress(const Data::Products::ProductData& productData);
    void AddToCartFurniture(const Data::Furnitures::FurnitureData& furnitureData);
    void SelectItem(std::size_t line);
    void AddUnit();
    void RemoveUnit();
    /// Removes the selected line.
    void RemoveAll();
    /// Call it after changing the cart, too.
    void UpdateSelectedCartUI();

    void OpenUI();
    void CloseUI();
    void OnClickBuyButton();
    void OnGemBuyButton();
    void Order();
    void RewardedShow();

    void OnWake() override;

private:
    /// If there is no room, the player is told.
    static bool HasRoom(bool wasAdded);
    void ShowAdded(std::size_t line);
    void UpdateTotalPriceAndCargoPriceText();
    void Fill(Engine::SceneObject& row, int entry);

    ShopCart cart;
    std::size_t selectedCartItem = 0;
};

}  // namespace Velmora::Game::PC
