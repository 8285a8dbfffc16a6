#include "legacy/Game/House/RentedHouseListUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/LongList.h"
#include "legacy/Game/House/HouseMarket.h"
#include "legacy/Game/House/RentedHouseListUiContentTemplate.h"

namespace Hollwick {

void RentedHouseListUI::OnWake() {
    list->fill = [](Engine::SceneObject& row, int entry) {
        row.Get<RentedHouseListUiContentTemplate>()->Show(
            *HouseMarket::Instance->Houses().at(static_cast<std::size_t>(entry)));
    };
}

void RentedHouseListUI::OnEnable() { list->SetCount(HouseMarket::Instance->Houses().size()); }

}  // namespace Hollwick
