/*
 * Adds the name of the day to the bar, and swaps the clock for a closing text once the day is
 * over. The events and each new minute lead to ShowDayEnd, which keeps exactly one of the two
 * visible.
 */
#include "store/UI/TopInfo/TopInfoUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Label.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/World/WorldManager.h"

namespace Velmora::UI::TopUI {

using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

std::string TopInfoUI::Dollars(double money) { return Engine::FormatDollars(money).Read(); }

void TopInfoUI::OnEnable() {
    PlayerTopInfoUI::OnEnable();
    WhileEnabled(WorldManager::OnDayEnd, this, &TopInfoUI::OpenDayEndText);
    WhileEnabled(WorldManager::OnNextDayStarted, this, &TopInfoUI::UpdateDay);
    WhileEnabled(Trekmont::LevelManager::onGameLoaded, this, &TopInfoUI::UpdateDay);
}

void TopInfoUI::UpdateTime() {
    PlayerTopInfoUI::UpdateTime();
    UpdateDay();  // it may be past midnight
}

void TopInfoUI::UpdateDay() {
    const auto* clock = WorldManager::Instance.Get();
    if (!clock) return;
    // The number becomes part of the table's key: 3 gives "Day3".
    currentDayText->SetText({"DaysTable", "Day" + std::to_string(WorldManager::GetDaysID())});
    // Taken from the clock's status, so that a game loaded after closing time shows the right one
    // too.
    ShowDayEnd(clock->CurrentDayStatus() == DayStatus::DayEnd);
}

void TopInfoUI::ShowDayEnd(bool isOver) {
    timeParent->SetActive(!isOver);
    dayEndText->SetActive(isOver);
}

}  // namespace Velmora::UI::TopUI
