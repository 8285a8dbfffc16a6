#include "legacy/Game/House/PlayerHouseSellHouseInfoUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/House/HouseInfo.h"
#include "legacy/Game/House/HousePhoto.h"

namespace Hollwick {

void PlayerHouseSellHouseInfoUI::OnWake() {
    Instance = this;
    CloseUI();
}

void PlayerHouseSellHouseInfoUI::OpenUI(const HouseInfo& house) {
    photo->texture = HousePhoto::Of(house.houseNo);
    title->SetText({"Houses", "House number", {std::to_string(house.houseNo)}});
    texts.Show(house);
    card->SetActive(true);
}

void PlayerHouseSellHouseInfoUI::CloseUI() { card->SetActive(false); }

}  // namespace Hollwick
