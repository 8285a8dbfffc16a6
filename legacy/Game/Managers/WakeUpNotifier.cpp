/*
 * Turns the end of sleep into the town's morning: events first, then a save. AnnounceMorning is
 * also called by ShopHours for a night without the sleep handler, and that way skips
 * FinishTutorial.
 */
#include "legacy/Game/Managers/WakeUpNotifier.h"

#include "framework/SaveSystem/LevelManager.h"
#include "framework/Sleeping/ISleepHandler.h"
#include "store/Managers/PlayerDatabase.h"
#include "store/Utility/EventManager.h"

namespace Hollwick {

using Velmora::EventManager;

void WakeUpNotifier::OnInitialized() {
    Module<Trekmont::ISleepHandler>().m_OnSleepEnd.Add(this, [] {
        // Comes first, so that the tutorial is marked as completed before AnnounceMorning saves.
        FinishTutorial();
        AnnounceMorning();
    });
}

/// The first night is the tutorial's last lesson.
void WakeUpNotifier::FinishTutorial() {
    constexpr int ToBed = 6;
    auto* profile = Velmora::Game::PlayerDatabase::Instance();
    // Sleeping during an earlier lesson doesn't complete the tutorial, and a completed one isn't
    // announced twice.
    if (!profile || profile->tutorialData.tutorialCompleted || profile->tutorialData.currentTutorialIndex != ToBed)
        return;
    EventManager::TutorialCompleted();
    profile->tutorialData.tutorialCompleted = true;
}

void WakeUpNotifier::AnnounceMorning() {
    EventManager::NewDayStart_PlayerWakeUp();
    EventManager::GenerateCityAI_Action();
    EventManager::updateWifeStatus();
    if (auto* levels = Trekmont::LevelManager::Instance()) levels->SaveGame();
}

}  // namespace Hollwick
