#pragma once

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine
namespace Velmora::Data::Furnitures {
struct FurnitureData;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game::PC {

class ItemShopCartUI;

/// Where the player orders: tabs for products, brands, furniture and his own designs, with one cart for all of them.
class ItemShopParentUI : public Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<ItemShopCartUI> cartUI;
    Engine::Ref<ComputerWindowTab> velmoraUI, brandsShopUI, furnituresShopUI, productDesignUI;  // opened by the tabs
    Engine::Ref<Engine::SceneObject> cartButtonParent;
    Engine::Ref<Engine::Image> cartImage;
    Engine::Ref<Engine::Label> cartTotalItemCountText, cartIconTotalPriceText;

    void AddToCart(const Data::Products::ProductData& product);
    void AddToCart(const Data::Furnitures::FurnitureData& furniture);
    void UpdateCartButtonTexts();
    void OpenCartUI();
    void CloseCartUI();

    // The same as clicking the tab.
    void ClickVelmoraButton() { TurnTo(*velmoraUI); }  // all products
    void ClickBrandShopButton() { TurnTo(*brandsShopUI); }
    void ClickFurnituresShopButton() { TurnTo(*furnituresShopUI); }
    void ClickPrudctDesignButton() { TurnTo(*productDesignUI); }

    void OpenUI() override;
    void CloseUI() override;
    void OnWake() override;

private:
    void Pulse();
};

}  // namespace Velmora::Game::PC
