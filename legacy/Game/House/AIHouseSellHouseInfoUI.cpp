/*
 * Opens and closes a panel about one house, filled from its record in PurchasableHouseData each
 * time it is opened.
 */
#include "legacy/Game/House/AIHouseSellHouseInfoUI.h"

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/House/HousePhoto.h"
#include "legacy/Game/House/PurchasableHouseData.h"

namespace Hollwick {

void AIHouseSellHouseInfoUI::OpenUI(int houseNo, int price) {
    Owner().SetActive(true);
    const auto* house = PurchasableHouseData::Instance->GetHouse(houseNo);
    if (!house) return;
    const auto& info = house->houseInfo;
    mainPhoto->texture = HousePhoto::Of(houseNo);
    titleText->SetText({"Houses", "House number", {std::to_string(houseNo)}});
    // The price is the caller's and isn't read from the record, so the two may differ.
    priceText->SetText(Engine::FormatDollars(price));
    texts.Show(info);
    // The ring takes the dirt as a share, while the text below uses the total dirty value.
    cleanCircleFill->fillAmount = info.Dirt();
    cleanCirclePercentText->SetText(Engine::FormatPercent(info.totalDirtyValue()));
}

void AIHouseSellHouseInfoUI::CloseUI() { Owner().SetActive(false); }

}  // namespace Hollwick
