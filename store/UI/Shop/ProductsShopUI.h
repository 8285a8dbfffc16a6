#pragma once

#include <string>
#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
class Label;
class LongList;
}  // namespace Engine
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora::Game::PC {

class ItemShopParentUI;
class ProductFilter;

/// Every product of the player's brands, sold by the pack.
class ProductsShopUI : public Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<ProductFilter> filter;
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::Label> unlockedDressCountText;
    Engine::Ref<Engine::Button> addToCartButton;

    void ListDressItems();
    /// Selects that row of the list.
    void Selected(int templateIndex);
    void SelectedItemAddToCart();

    void OpenUI() override;
    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void Fill(Engine::SceneObject& row, int entry);
    const Data::Products::ProductData* Selected() const;

    Engine::Ref<ItemShopParentUI> itemShop;
    std::vector<const Data::Products::ProductData*> shown;  // pointers into the catalogue, until it is listed again
    std::string lastSelectedContenItem;                     // its id
    bool isStale = false;
};

}  // namespace Velmora::Game::PC
