#include "legacy/Game/House/HouseAdvertsUI.h"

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
#include "legacy/Game/House/HousePhoto.h"
#include "legacy/Game/House/PurchasableHouseData.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/People/HouseSeller.h"

namespace Hollwick {

void HouseAdvertsUI::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) { Fill(row, entry); };
}

void HouseAdvertsUI::OnEnable() {
    sellers.clear();
    for (auto* seller : Engine::Scenes::FindAll<HouseSeller>()) {
        if (!seller->isSold) sellers.emplace_back(seller);
    }
    info->CloseUI();
    nobodySells->SetActive(sellers.empty());
    Select(0);
}

void HouseAdvertsUI::Select(int entry) {
    selected = entry;
    list->SetCount(sellers.size());
    if (sellers.empty()) return;
    const auto& seller = *sellers.at(static_cast<std::size_t>(entry));
    info->OpenUI(seller.houseNo, Engine::ToInt(seller.housePrice));
}

void HouseAdvertsUI::Fill(Engine::SceneObject& row, int entry) {
    const auto& seller = *sellers.at(static_cast<std::size_t>(entry));
    const auto& house = PurchasableHouseData::Instance->GetHouse(seller.houseNo)->houseInfo;
    const auto& settings = *GameSettings::Instance;
    const auto& slot = *row.Get<HomeAdsEmptySlot>();
    slot.houseImage->texture = HousePhoto::Of(seller.houseNo);
    slot.advertTitleText->SetText({"Houses", house.advertTitleText});
    slot.houseNoText->SetText("#" + std::to_string(seller.houseNo));
    slot.roomNumberText->SetText(settings.houseTypeStrings.at(static_cast<std::size_t>(house.roomNumber)));
    slot.grossText->SetText(settings.houseSquareMeterStrings.at(static_cast<std::size_t>(house.gross)));
    const auto days = std::to_string(settings.comissionExpirationEndDay);
    slot.statusText->SetText(seller.IsComissionRent ? Engine::Wording("Houses", "To let out", {days})
                                                    : Engine::Wording("Houses", "To be sold"));
    slot.statusText->colour = Engine::Theme::GetColour(seller.IsComissionRent ? "selected" : "positive");
    slot.priceText->SetText(Engine::FormatNumber(Engine::ToInt(seller.housePrice), "$#,##0"));
    slot.button->SetSelected(entry == selected);
    slot.button->OnClick.Set(this, [this, entry] { Select(entry); });
}

}  // namespace Hollwick
