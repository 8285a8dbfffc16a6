/*
 * Adds the time of day to the display: each frame compares the clock's minute with the last one
 * written, and the text is only rewritten if they differ.
 */
#include "store/UI/TopInfo/PlayerInfoUI.h"

#include "engine/ui/Label.h"
#include "framework/World/WorldManager.h"
#include "store/UI/Caption.h"

namespace Velmora::UI::TopUI {

using Trekmont::WorldManagement::WorldManager;

/// A screen shows the time as soon as it opens.
void PlayerInfoUI::OnEnable() {
    BaseTopInfoUI::OnEnable();
    if (WorldManager::Instance) UpdateTime();
}

void PlayerInfoUI::UpdatePlayerInfoTime() {
    const auto* clock = WorldManager::Instance.Get();
    // The hour isn't compared, so a jump to the same minute of another hour goes unnoticed.
    if (!clock || clock->M_Time().Minute == lastMinuts) return;
    lastMinuts = clock->M_Time().Minute;
    UpdateTime();
}

void PlayerInfoUI::UpdateTime() {
    const auto& time = WorldManager::Instance->M_Time();
    timeText->SetText(Caption::TimeOfDay(time.Hour, time.Minute));
}

}  // namespace Velmora::UI::TopUI
