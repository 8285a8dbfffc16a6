#include "legacy/Game/Managers/ShopHours.h"

#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "legacy/Game/Managers/WakeUpNews.h"

namespace Hollwick {

using Trekmont::PlayerPauseHandler;
using Trekmont::UISystem::FadeScreenUI;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

void ShopHours::OnEnable() {
    WhileEnabled(WorldManager::OnDayEnd, [] { WorldManager::ShopIsClosing(); });
}

// Goes by what the clock says, so that a loaded game goes on wherever it was saved.
void ShopHours::OnFrame() {
    const auto* levels = Trekmont::LevelManager::Instance();
    if (levels && levels->IsLoading()) return;
    auto& clock = *WorldManager::Instance;
    if (clock.CurrentDayStatus() == DayStatus::WaitingForDayStart) {
        clock.StarDay();
        WorldManager::ShopOpens();
    }
    if (clock.CurrentDayStatus() == DayStatus::DayEnd && !night.IsRunning()) night = StartSequence(Night());
}

Engine::Sequence ShopHours::Night() {
    co_await Engine::Seconds(eveningSeconds);
    // Who is talking finishes first.
    co_await Engine::Until(
        [] { return !PlayerPauseHandler::Instance || !PlayerPauseHandler::Instance->StopPauseHandler(); });
    const Engine::Ref<FadeScreenUI> cover = FadeScreenUI::Instance();
    if (cover) cover->Fade(true, 0, 1, 0);
    co_await Engine::Seconds(1);
    if (WorldManager::Instance->CurrentDayStatus() == DayStatus::DayEnd) {
        WorldManager::Instance->StartNextDay();
        WakeUpNews::Spread();
    }
    if (cover) cover->Fade(false, 0.5f, 1, 0);
}

}  // namespace Hollwick
