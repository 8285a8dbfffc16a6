/*
 * Shows the catalogue's furniture by kind and sells it to the player. On waking, the entries that
 * belong here are gathered once in two orders; choosing a kind copies one of them into shown, from
 * which the list fills its rows. A row's button leads to BuyFurniture, which ends in a notice of
 * success or of the money missing. KindOf and BuyEvent are virtual, so another shop can reuse all
 * this.
 */
#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/FurnitureStore/FurnitureStoreUI_ContentTemplate.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/SDK/GAZumo.h"
#include "store/Managers/PlayerDatabase.h"

namespace Hollwick {

using Velmora::Game::MoneyPurpose;
using Velmora::Game::PlayerDatabase;

void FurnitureStoreUI::OnWake() {
    Instance = this;
    SpawnSlotPrefabs();
}

void FurnitureStoreUI::SpawnSlotPrefabs() {
    // The lists point into the catalogue, so its entries must stay where they are. Kind 0 means
    // not sold here, and an entry without a prefab is left out because Fill takes the name from
    // it.
    for (const auto& furniture : GameSettings::Instance->houseFurnitureHolder.furnitures)
        if (furniture.prefab && KindOf(furniture)) allFurnitureItemList.push_back(&furniture);
    furnituresOrderByPrice = allFurnitureItemList;
    // Stable, so entries of equal price keep the catalogue's order.
    std::ranges::stable_sort(furnituresOrderByPrice, {}, &HouseFurniture::price);
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, *shown[static_cast<std::size_t>(entry)]); };
    // The button's index is the kind it shows, with 0 for all; the buttons must be in the order of
    // the kinds.
    for (std::size_t i = 0; i < listItemButtons.size(); ++i)
        listItemButtons[i]->OnClick.Add(this, [this, i] { ListFurnitureItemButtonClick(i); });
}

void FurnitureStoreUI::OnOpened() {
    // A notice left from the last visit would otherwise still be there.
    ClosePurhasedInfoUI();
    ListFurnitureItemButtonClick(0);
}

void FurnitureStoreUI::GoBack() {
    // The first step back only closes the notice, the next one the shop.
    if (purchasedInfoUI->ActiveSelf()) ClosePurhasedInfoUI();
    else Close();
}

void FurnitureStoreUI::ClosePurhasedInfoUI() { ShowNotice(false); }

void FurnitureStoreUI::ShowNotice(bool value) {
    purchasedInfoUI->SetActive(value);
    roomForNotice->SetActive(value);
}

std::size_t FurnitureStoreUI::KindOf(const HouseFurniture& furniture) const {
    using enum ListHouseFurnitureItemTypes;
    const auto kind = furniture.storeListType;
    // Farm items and those without a type aren't sold here; the others use their enum value, which
    // has to match a button's index.
    return kind == FarmItem || kind == None ? 0 : static_cast<std::size_t>(kind);
}

void FurnitureStoreUI::ListFurnitureItemButtonClick(std::size_t kind) {
    for (std::size_t i = 0; i < listItemButtons.size(); ++i) listItemButtons[i]->SetSelected(i == kind);
    LoadFurnitureItems(kind);
}

/// A single kind is sorted by price; all of them together are in the catalogue's order.
void FurnitureStoreUI::LoadFurnitureItems(std::size_t kind) {
    shown = kind ? furnituresOrderByPrice : allFurnitureItemList;
    if (kind) std::erase_if(shown, [this, kind](const auto* furniture) { return KindOf(*furniture) != kind; });
    // Comes after shown is complete, because the rows are filled from it by index.
    list->SetCount(shown.size());
}

void FurnitureStoreUI::Fill(Engine::SceneObject& row, const HouseFurniture& furniture) {
    const auto& card = *row.Get<FurnitureStoreUI_ContentTemplate>();
    furniture.sprite.ShowIn(*card.furnitureImage);
    card.nameText->SetText({"FurnitureNames", furniture.prefab->Name()});
    card.buyButton->SetText(Engine::FormatDollars(furniture.price));
    // Refers to the catalogue's entry, not to its place in shown, so choosing another kind doesn't
    // change what this handler buys.
    card.buyButton->OnClick.Set(this, [this, &furniture] { BuyFurniture(furniture); });
}

void FurnitureStoreUI::BuyFurniture(const HouseFurniture& furniture) {
    auto& profile = *PlayerDatabase::Instance();
    const bool bought = profile.TryBuy(furniture.price, true, MoneyPurpose::Furniture);
    furniture.sprite.ShowIn(*purchasedInfoImage);
    // The missing sum is rounded up so that it really suffices: a price of 500 with 120.40 at hand
    // gives 380, not 379.
    noticeTitle->SetText(bought ? Engine::Wording("FurnitureStore", "Bought")
                                : Engine::Wording("FurnitureStore", "Money missing",
                                                  {Engine::FormatDollars(std::ceil(furniture.price - profile.money))}));
    noticeText->SetText(bought ? whereItStands : Engine::Wording());
    ShowNotice(true);
    // Without payment only the notice appears; the purchase is neither announced nor counted.
    if (!bought) return;
    FurnutireItemPurchased(furniture.ID);
    Velmora::GAZumo::SendEvent(BuyEvent());
}

}  // namespace Hollwick
