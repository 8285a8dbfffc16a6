/*
 * Shows as a percentage and a bar the dirt of the house that the player is inside. The enter and
 * exit events keep the list of houses near him; OnFrame looks there for the one he stands in and
 * redraws if its value differs from the last one shown.
 */
#include "legacy/Game/CleaningHand/HouseDirtUI.h"

#include <string>

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "framework/_Core/Player.h"
#include "legacy/Game/CleaningHand/HouseDirty.h"
#include "legacy/Game/House/HouseOwnerSpawnManager.h"
#include "legacy/Game/House/HouseOwnerSpawnPoint.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

void HouseDirtUI::OnEnable() {
    WhileEnabled(EventManager::OnPlayerEnteredHouse, [this](int houseNo, bool) {
        near.emplace_back(
            HouseOwnerSpawnManager::Instance->GetHouseOwnerSpawnPoint(houseNo)->Owner().Get<HouseDirty>());
    });
    WhileEnabled(EventManager::OnPlayerExitedFromHouse, [this](int houseNo) {
        // Also drops references that have become empty.
        std::erase_if(near, [houseNo](const auto& house) { return !house || house->houseNo == houseNo; });
    });
}

float HouseDirtUI::DirtAroundPlayer() const {
    const auto* player = Trekmont::Player::LocalPlayer();
    for (const auto& house : near) {
        if (house && player && house->IsInside(player->Owner().Position())) return house->DirtyValue();
    }
    // Outdoors, or without a player, this hides the panel.
    return 0;
}

void HouseDirtUI::OnFrame() {
    const float dirt = DirtAroundPlayer();
    if (dirt == shown) return;
    shown = dirt;
    panel->SetActive(dirt > 0);
    // A dirt of 0.256 reads 26%.
    percentText->SetText(std::to_string(Engine::RoundToInt(dirt * 100)) + "%");
    fillImage->fillAmount = dirt;
}

}  // namespace Hollwick
