/*
 * Shows a row for each house that HouseMarket lists. OnWake installs the callback that fills a row
 * by its index, and each time the component is enabled the number of rows is set anew.
 */
#include "legacy/Game/House/RentedHouseListUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Widgets.h"
#include "legacy/Game/House/HouseAdvertPhotosUI.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/PlayerHouses.h"
#include "legacy/Game/House/RentedHouseListUiContentTemplate.h"

namespace Hollwick {

void RentedHouseListUI::OnWake() {
    list->fill = [this](Engine::SceneObject& row, int entry) {
        const auto& house = *HouseMarket::Instance->Houses().at(static_cast<std::size_t>(entry));
        const auto& shown = *row.Get<RentedHouseListUiContentTemplate>();
        shown.Show(house);
        // The click comes after this call, so the button keeps the house's number and not a
        // reference to its record.
        shown.photosButton->OnClick.Set(this, [this, number = house.houseInfo.houseNo] { photos->OpenUI(number); });
    };
}

void RentedHouseListUI::GenerateScrollView() {
    const auto count = HouseMarket::Instance->Houses().size();
    list->SetCount(count);
    noHaveHouseInRenText->SetActive(count == 0);
}

}  // namespace Hollwick
