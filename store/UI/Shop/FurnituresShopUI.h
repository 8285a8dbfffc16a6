#pragma once

#include <string>
#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
class Dropdown;
class LongList;
}  // namespace Engine
namespace Velmora::Data::Furnitures {
struct FurnitureData;
}

namespace Velmora::Game::PC {

class ItemShopParentUI;

/// All furniture, in the order of the required levels. Pieces above the player's level are shown, but not sold.
class FurnituresShopUI : public Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<Engine::Dropdown> furnitureTypeDropdown;
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::Button> addToCartButton;

    void ListShopItems();
    /// Selects that row of the list.
    void Selected(int templateIndex);
    void SelectedItemAddCart();

    void OpenUI() override;
    void OnWake() override;
    void OnEnable() override;

private:
    using Piece = Data::Furnitures::FurnitureData;
    void FilterFurnitures();
    void Fill(Engine::SceneObject& row, int entry);
    const Piece* Selected() const;
    void ShowChoice() const;
    static bool IsUnlocked(const Piece& piece);

    Engine::Ref<ItemShopParentUI> itemShop;
    std::vector<const Piece*> shown;
    std::string lastSelectedContenItem;  // its id
};

}  // namespace Velmora::Game::PC
