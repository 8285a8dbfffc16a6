#include "store/UI/TopInfo/TownTopInfoUI.h"

#include "engine/ui/Label.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"

namespace Velmora::UI::TopUI {

using Trekmont::WorldManagement::WorldManager;

void TownTopInfoUI::OnEnable() {
    PlayerTopInfoUI::OnEnable();
    WhileEnabled(WorldManager::OnNextDayStarted, this, &TownTopInfoUI::ShowDay);
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &TownTopInfoUI::ShowDay);
    ShowDay();
}

void TownTopInfoUI::ShowDay() {
    if (WorldManager::Instance) dayText->SetText({"DaysTable", "Day" + std::to_string(WorldManager::GetDaysID())});
}

}  // namespace Velmora::UI::TopUI
