#include "legacy/Game/FurnitureStore/FurnitureStoreUI.h"

#include <algorithm>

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
    WireButtons();
}

void FurnitureStoreUI::WireButtons() {
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, *shown[static_cast<std::size_t>(entry)]); };
    for (std::size_t i = 0; i < listItemButtons.size(); ++i)
        listItemButtons[i]->OnClick.Add(this, [this, i] { LoadFurnitureItems(i); });
}

void FurnitureStoreUI::OnOpened() {
    ClosePurhasedInfoUI();
    LoadFurnitureItems(0);
}

void FurnitureStoreUI::GoBack() {
    if (notice->ActiveSelf()) ClosePurhasedInfoUI();
    else Close();
}

void FurnitureStoreUI::ClosePurhasedInfoUI() { notice->SetActive(false); }

std::size_t FurnitureStoreUI::KindOf(const HouseFurniture& furniture) const {
    using enum ListHouseFurnitureItemTypes;
    const auto kind = furniture.storeListType;
    return kind == FarmItem || kind == None ? 0 : static_cast<std::size_t>(kind);
}

/// One kind comes by price; all together as the catalogue has them.
void FurnitureStoreUI::LoadFurnitureItems(std::size_t wanted) {
    shown.clear();
    for (const auto& furniture : GameSettings::Instance->houseFurnitureHolder.furnitures) {
        const auto kind = KindOf(furniture);
        if (kind && (!wanted || kind == wanted)) shown.push_back(&furniture);
    }
    if (wanted) std::ranges::stable_sort(shown, {}, &HouseFurniture::price);
    for (std::size_t i = 0; i < listItemButtons.size(); ++i) listItemButtons[i]->SetSelected(i == wanted);
    list->SetCount(shown.size());
}

void FurnitureStoreUI::Fill(Engine::SceneObject& row, const HouseFurniture& furniture) {
    const auto& card = *row.Get<FurnitureStoreUI_ContentTemplate>();
    furniture.sprite.ShowIn(*card.furnitureImage);
    card.nameText->SetText({"FurnitureNames", furniture.prefab->Name()});
    card.buyButton->SetText(Engine::FormatNumber(furniture.price, "$#,##0"));
    card.buyButton->OnClick.Set(this, [this, &furniture] { BuyFurniture(furniture); });
}

void FurnitureStoreUI::BuyFurniture(const HouseFurniture& furniture) {
    auto& profile = *PlayerDatabase::Instance();
    const bool bought = furniture.prefab && profile.TryBuy(furniture.price, true, MoneyPurpose::Furniture);
    furniture.sprite.ShowIn(*purchasedInfoImage);
    noticeTitle->SetText({"FurnitureStore", bought ? "Bought" : "Not enough money"});
    noticeText->SetText(bought ? whereItStands : Engine::Wording());
    notice->SetActive(true);
    if (!bought) return;
    FurnutireItemPurchased(furniture.ID);
    Velmora::GAZumo::SendEvent(BuyEvent());
}

}  // namespace Hollwick
