#include "store/UI/TopInfo/PlayerInfoUI.h"

#include "engine/text/NumberFormat.h"
#include "engine/ui/Label.h"
#include "framework/World/WorldManager.h"

namespace Velmora::UI::TopUI {

using Trekmont::WorldManagement::WorldManager;

void PlayerInfoUI::UpdatePlayerInfoTime() {
    const auto* clock = WorldManager::Instance.Get();
    if (!clock || clock->M_Time().Minute == lastMinuts) return;
    lastMinuts = clock->M_Time().Minute;
    UpdateTime();
}

void PlayerInfoUI::UpdateTime() {
    const int hour = WorldManager::Instance->M_Time().Hour;
    const int shown = hour % 12 == 0 ? 12 : hour % 12;
    const auto minutes = ":" + Engine::PadNumber(lastMinuts, 2);
    // Each language takes what it is used to: twelve hours or twenty-four.
    timeText->SetText({"General",
                       hour < 12 ? "Time before noon" : "Time after noon",
                       {Engine::PadNumber(shown, 2) + minutes, Engine::PadNumber(hour, 2) + minutes}});
}

}  // namespace Velmora::UI::TopUI
