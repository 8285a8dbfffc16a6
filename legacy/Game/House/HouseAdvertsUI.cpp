/*
 * Takes a snapshot of the unsold sellers' deals whenever the page is enabled, and drives both the
 * list and the detail panel from it. A row number is an index into that snapshot, so filling a
 * row, choosing it and leading the player to its plot all rely on the same order. A click on a row
 * goes back through the selection, which sets the list's count again and opens the details.
 */
#include "legacy/Game/House/HouseAdvertsUI.h"

#include <string>

#include "engine/core/Math.h"
#include "engine/scene/Scenes.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/House/AIHouseSellHouseInfoUI.h"
#include "legacy/Game/House/HomeAdsEmptySlot.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "legacy/Game/House/HousePhoto.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/NavigationMap/NavigationMap.h"
#include "legacy/Game/People/HouseSeller.h"

namespace Hollwick {

void HouseAdvertsUI::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
    showOnMap->OnClick.Add(this, &HouseAdvertsUI::ShowOnMap);
}

void HouseAdvertsUI::OnEnable() {
    offers.clear();
    // The deals are stored by value, so the rows stay readable if a seller leaves while the page
    // is open. A change among the sellers shows only when the page is enabled again.
    for (const auto* seller : Engine::Scenes::FindAll<HouseSeller>()) {
        if (!seller->isSold) offers.push_back(seller->Deal());
    }
    // Closed first because Select opens the details only if there is an offer. Without this, the
    // house from an earlier visit could still be described beside an empty list.
    info->CloseUI();
    nobodySells->SetActive(offers.empty());
    Select(0);
}

void HouseAdvertsUI::Select(int entry) {
    // Set before the list is touched, because Fill compares each row with it to mark the chosen
    // one.
    selected = entry;
    list->SetCount(offers.size());
    if (offers.empty()) return;
    const auto& offer = offers.at(static_cast<std::size_t>(entry));
    info->OpenUI(offer.houseNo, Engine::ToInt(offer.housePrice));
}

/// Leads the player there from now on.
void HouseAdvertsUI::ShowOnMap() {
    const int houseNo = offers.at(static_cast<std::size_t>(selected)).houseNo;
    const auto& plot = *HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(houseNo);
    auto& map = *NavigationMap::Instance;
    map.LeadTo(plot.Owner().Position());
    map.Open();
}

void HouseAdvertsUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& offer = offers.at(static_cast<std::size_t>(entry));
    const auto& house = PurchasableHouseData::Instance->GetHouse(offer.houseNo)->houseInfo;
    const auto& settings = *GameSettings::Instance;
    const auto& slot = *row.Get<HomeAdsEmptySlot>();
    slot.houseImage->texture = HousePhoto::Of(offer.houseNo);
    slot.advertTitleText->SetText({"Houses", house.advertTitleText});
    slot.houseNoText->SetText("#" + std::to_string(offer.houseNo));
    // The room number and the gross area are indices into tables of wordings, not amounts to
    // print. An index outside its table makes at() throw.
    slot.roomNumberText->SetText(settings.houseTypeStrings.at(static_cast<std::size_t>(house.roomNumber)));
    slot.grossText->SetText(settings.houseSquareMeterStrings.at(static_cast<std::size_t>(house.gross)));
    const auto days = std::to_string(settings.comissionExpirationEndDay);
    slot.statusText->SetText(offer.IsComissionRent ? Engine::Wording("Houses", "To let out", {days})
                                                   : Engine::Wording("Houses", "To be sold"));
    slot.statusText->colour = Engine::Theme::GetColour(offer.IsComissionRent ? "selected" : "positive");
    slot.priceText->SetText(Engine::FormatDollars(Engine::ToInt(offer.housePrice)));
    slot.button->SetSelected(entry == selected);
    slot.button->OnClick.Set(this, [this, entry] { Select(entry); });
}

}  // namespace Hollwick
