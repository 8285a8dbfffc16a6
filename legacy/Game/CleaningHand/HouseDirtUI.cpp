#include "legacy/Game/CleaningHand/HouseDirtUI.h"

#include <string>

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/House/HouseDoorHelper.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

void HouseDirtUI::OnEnable() {
    WhileEnabled(EventManager::OnPlayerEnteredHouse, [this](int houseNo, bool) {
        house = HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(houseNo)->Owner().Get<HouseDirty>();
        After(0, [this] { Show(); });  // the door opens in the same moment
    });
    WhileEnabled(EventManager::OnPlayerExitedFromHouse, [this](int houseNo) {
        if (house && house->houseNo == houseNo) house = nullptr;
        Show();
    });
    WhileEnabled(HouseDirty::OnDirtChanged, this, &HouseDirtUI::Show);
}

void HouseDirtUI::Show() {
    const auto* door = house ? house->Owner().Get<HouseDoorHelper>() : nullptr;
    const float dirt = door && door->IsOpen() ? house->DirtyValue() : 0;
    panel->SetActive(dirt > 0);
    percentText->SetText(std::to_string(Engine::RoundToInt(dirt * 100)) + "%");
    fillImage->fillAmount = dirt;
}

}  // namespace Hollwick
