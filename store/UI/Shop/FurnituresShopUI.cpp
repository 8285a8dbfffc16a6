/*
 * Lists the furniture of the chosen category and puts the selected piece into the cart.
 * ListShopItems rebuilds shown from the catalogue, the list calls Fill for its rows, and a click
 * goes through Selected to ShowChoice, which sets the button. The choice is kept as an id rather
 * than a row number, so it survives a rebuild as long as the piece is still listed.
 */
#include "store/UI/Shop/FurnituresShopUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "store/Managers/ContainerManager.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"
#include "store/UI/Shop/FurnitureShopContentTemplate.h"
#include "store/UI/Shop/ItemShopParentUI.h"
#include "store/Utility/ProductsLocalizationUtility.h"

namespace Velmora::Game::PC {

void FurnituresShopUI::OnWake() {
    itemShop = Owner().GetInParents<ItemShopParentUI>();
    furnitureTypeDropdown->SetOptions(Utility::ProductsLocalizationUtility::GetFurnitureCategoryDropdownValues());
    furnitureTypeDropdown->OnChanged.Add(this, [this](int) { FilterFurnitures(); });
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
    addToCartButton->OnClick.Add(this, &FurnituresShopUI::SelectedItemAddCart);
}

/// The player may gain a level while he sits here, when somebody pays at the register.
void FurnituresShopUI::OnEnable() {
    // shown holds locked pieces too, so a new level changes how rows look but not which rows there
    // are; a refresh is enough.
    WhileEnabled(PlayerDatabase::Instance()->OnLevelUp, [this] {
        list->Refresh();
        ShowChoice();
    });
}

void FurnituresShopUI::OpenUI() {
    ComputerWindowTab::OpenUI();
    ListShopItems();
}

void FurnituresShopUI::FilterFurnitures() {
    // Without this, a piece that is also in the new category would stay chosen, perhaps far from
    // the top that the list now shows.
    lastSelectedContenItem.clear();
    ListShopItems();
    list->Reveal(0);
}

bool FurnituresShopUI::IsUnlocked(const Piece& piece) { return PlayerDatabase::Instance()->level >= piece.unlockLevel; }

void FurnituresShopUI::ListShopItems() {
    // The option's position is cast straight to the enum, so the dropdown values must keep the
    // enum's order.
    const auto category = static_cast<FurnitureCategory>(furnitureTypeDropdown->Value());
    shown.clear();
    for (const auto& entry : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList) {
        const auto& piece = entry->furnitureData;
        if (category == FurnitureCategory::None || category == piece.furnitureCategory) shown.push_back(&piece);
    }
    // Stable, so pieces with the same level keep their catalogue order.
    std::ranges::stable_sort(shown, {}, &Piece::unlockLevel);
    list->SetCount(shown.size());
    ShowChoice();
}

void FurnituresShopUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& piece = *shown[static_cast<std::size_t>(entry)];
    auto& card = *row.Get<FurnitureShopContentTemplate>();
    card.Show(piece, IsUnlocked(piece));
    card.button->SetSelected(piece.specialId == lastSelectedContenItem);
    card.button->OnClick.Set(this, [this, entry] { Selected(entry); });
}

void FurnituresShopUI::Selected(int templateIndex) {
    lastSelectedContenItem = shown.at(static_cast<std::size_t>(templateIndex))->specialId;
    list->Refresh();
    ShowChoice();
    list->RevealSoon(templateIndex);
}

const FurnituresShopUI::Piece* FurnituresShopUI::Selected() const {
    const auto found = std::ranges::find(shown, lastSelectedContenItem, &Piece::specialId);
    return found == shown.end() ? nullptr : *found;
}

void FurnituresShopUI::ShowChoice() const {
    const auto* piece = Selected();
    addToCartButton->Owner().SetActive(piece != nullptr);
    // A locked piece leaves the button visible but disabled; with no choice it is hidden.
    addToCartButton->SetInteractable(piece && IsUnlocked(*piece));
}

void FurnituresShopUI::SelectedItemAddCart() {
    if (const auto* piece = Selected()) itemShop->AddToCart(*piece);
}

}  // namespace Velmora::Game::PC
