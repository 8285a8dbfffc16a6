#include "store/UI/TopInfo/TopInfoUI.h"

#include "engine/ui/Label.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"

namespace Velmora::UI::TopUI {

using Trekmont::WorldManagement::WorldManager;

void TopInfoUI::OnEnable() {
    PlayerTopInfoUI::OnEnable();
    WhileEnabled(WorldManager::OnNextDayStarted, this, &TopInfoUI::UpdateDay);
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &TopInfoUI::UpdateDay);
    UpdateDay();
}

void TopInfoUI::UpdateDay() {
    if (WorldManager::Instance)
        currentDayText->SetText({"DaysTable", "Day" + std::to_string(WorldManager::GetDaysID())});
}

}  // namespace Velmora::UI::TopUI
