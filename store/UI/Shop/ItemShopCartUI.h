#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "store/UI/Shop/ShopCart.h"

namespace Engine {
class Button;
class Label;
class Template;
}  // namespace Engine

namespace Velmora::Game::PC {

class ItemShopCartContentItem;

/// Shows the cart, and takes the player's money, his gems, or once a day his time.
class ItemShopCartUI : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> parent;  // the panel
    Engine::Ref<const Engine::Template> contenItemPrefab;
    Engine::Ref<Engine::SceneObject> content;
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

    void OpenUI();
    void CloseUI();
    void OnClickBuyButton();
    void OnGemBuyButton();
    void RewardedShow();

    void OnWake() override;

private:
    void Added(bool hadRoom);
    void UpdateUI();

    ShopCart cart;
    std::size_t selected = 0;
    std::vector<Engine::Ref<ItemShopCartContentItem>> templates;
};

}  // namespace Velmora::Game::PC
