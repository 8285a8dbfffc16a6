/*
 * Shows a panel with the dirt of the room that the player has entered, and hides it on leaving.
 * OpenUI remembers the room's number, and later changes of dirt read that room's record again.
 */
#include "legacy/Game/Hotel/MotelRoomUI.h"

#include <cmath>

#include "engine/core/Math.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/NumberFormat.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Label.h"
#include "legacy/Game/Hotel/MotelManager.h"
#include "legacy/Game/Hotel/Room.h"

namespace Hollwick::Motel {

void MotelRoomUI::OnEnable() {
    WhileEnabled(Room::OnPlayerEnterRoom, this, &MotelRoomUI::OpenUI);
    WhileEnabled(Room::OnPlayerExitRoom, [this] { panelUI->SetActive(false); });
    WhileEnabled(Room::OnMotelDirtyValueChanged, this, &MotelRoomUI::UpdateUI);
}

void MotelRoomUI::OpenUI(int room) {
    roomNo = room;
    panelUI->SetActive(true);
    UpdateUI();
}

void MotelRoomUI::UpdateUI() {
    const auto* record = MotelManager::Instance->Data().GetRoom(roomNo);
    // Before the first visit the number is 0, which no room has.
    if (!record) return;
    // Dirt can exceed 1, but the panel ends at 100 %. A value of 0.125 is shown as 12.
    const float dirt = Engine::Clamp01(record->dirtyValue);
    dirtyPercentText->SetText(Engine::FormatPercent(std::floor(dirt * 100)));
    fillImage->fillAmount = dirt;
}

}  // namespace Hollwick::Motel
