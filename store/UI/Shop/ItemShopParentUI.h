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

/// Where the player orders: a tab for products, brands and furniture, and the cart that they share.
class ItemShopParentUI : public Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<ItemShopCartUI> cartUI;
    Engine::Ref<Engine::SceneObject> cartButtonParent;
    Engine::Ref<Engine::Image> cartImage;
    Engine::Ref<Engine::Label> cartTotalItemCountText, cartIconTotalPriceText;

    void AddToCart(const Data::Products::ProductData& product);
    void AddToCart(const Data::Furnitures::FurnitureData& furniture);
    void UpdateCartButtonTexts();

    void OpenUI() override;
    void CloseUI() override;
    void OnWake() override;

private:
    void Pulse();
};

}  // namespace Velmora::Game::PC
