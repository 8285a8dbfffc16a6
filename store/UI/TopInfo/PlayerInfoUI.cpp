#include "store/UI/TopInfo/PlayerInfoUI.h"

#include "engine/ui/Label.h"
#include "framework/World/WorldManager.h"
#include "store/UI/Caption.h"

namespace Velmora::UI::TopUI {

using Trekmont::WorldManagement::WorldManager;

void PlayerInfoUI::OnEnable() {
    BaseTopInfoUI::OnEnable();
    UpdatePlayerInfoTime();  // a page that opens is seen before its first frame
}

void PlayerInfoUI::UpdatePlayerInfoTime() {
    const auto* clock = WorldManager::Instance.Get();
    if (!clock || clock->M_Time().Minute == lastMinuts) return;
    lastMinuts = clock->M_Time().Minute;
    UpdateTime();
}

void PlayerInfoUI::UpdateTime() {
    timeText->SetText(Caption::TimeOfDay(WorldManager::Instance->M_Time().Hour, lastMinuts));
}

}  // namespace Velmora::UI::TopUI
