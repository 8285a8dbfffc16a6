/*
 * Runs the town's day by looking at the clock every frame. OnFrame starts a waiting day and opens
 * the shops, closes them at closingHour, and starts StayUp when the day has ended. StayUp counts
 * down and then starts Night, which GoToBed can also start directly. Night covers the screen,
 * moves the clock to the next day and announces the morning.
 */
#include "legacy/Game/Managers/ShopHours.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Math.h"
#include "engine/scene/Standstill.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/World/WorldManager.h"
#include "framework/_Core/PlayerPauseHandler.h"
#include "legacy/Game/Managers/WakeUpNotifier.h"

namespace Hollwick {

using Trekmont::PlayerPauseHandler;
using Trekmont::UISystem::FadeScreenUI;
using Trekmont::UISystem::MessageDisplayerUI;
using Trekmont::WorldManagement::DayStatus;
using Trekmont::WorldManagement::WorldManager;

// A missing stored value falls back on the clock's status. That fallback is worked out even when a
// value is stored, so WorldManager must exist once Instance does.
bool ShopHours::AreOpen() {
    return Instance && Instance->areOpen.value_or(WorldManager::Instance->CurrentDayStatus() == DayStatus::DayStarted);
}

// Follows the clock, so that a loaded game goes on from any hour.
void ShopHours::OnFrame() {
    const auto* levels = Trekmont::LevelManager::Instance();
    if (levels && levels->IsLoading()) return;
    auto& clock = *WorldManager::Instance;
    if (clock.CurrentDayStatus() == DayStatus::WaitingForDayStart) {
        clock.StarDay();
        areOpen = true;
        WorldManager::ShopOpens();
    }
    if (AreOpen() && clock.GetOclock() >= static_cast<float>(closingHour)) CloseShops();
    const bool isLate = clock.CurrentDayStatus() == DayStatus::DayEnd;
    // The day stays ended through the countdown and part of the night, so both handles are
    // checked, or a new countdown would start each frame.
    if (isLate && !late.IsRunning() && !night.IsRunning()) late = StartSequence(StayUp());
}

void ShopHours::CloseShops() {
    areOpen = false;
    WorldManager::ShopIsClosing();
    MessageDisplayerUI::PushMessageByStringMessage({"General", "Shops are closed"}, false);
}

Engine::Sequence ShopHours::StayUp() {
    MessageDisplayerUI::PushMessageByStringMessage({"General", "It is late"}, false);
    // With 2.5 seconds it reports 3, 2 and 1, and waits 1, 1 and 0.5 seconds.
    for (float left = lateSeconds; left > 0; --left) {
        OnSecondLeft(Engine::ToInt(std::ceil(left)));
        co_await Engine::Seconds(std::min(left, 1.0f));
    }
    night = StartSequence(Night(false));
}

void ShopHours::GoToBed() {
    StopSequence(late);  // he no longer has to be sent to bed
    // A second call during the night changes nothing.
    if (!night.IsRunning()) night = StartSequence(Night(true));
}

Engine::Sequence ShopHours::Night(bool isInBed) {
    // A conversation is finished first. During a pause the cover would stop halfway, and lie over the menu for good.
    co_await Engine::While([] {
        const auto& player = PlayerPauseHandler::Instance;
        return Engine::Standstill::IsHeld() || (player && player->StopPauseHandler());
    });
    const Engine::Ref<FadeScreenUI> cover = FadeScreenUI::Instance();
    if (cover) cover->Fade(true, 0, 1, 0);
    co_await Engine::Seconds(1);
    auto& clock = *WorldManager::Instance;
    clock.SetHour(clock.M_Time().dayEndHour);  // needed if the player went to bed early
    // OnFrame keeps running during this wait and closes the shops. The next day may start only
    // after that, which relies on dayEndHour being no earlier than closingHour.
    co_await Engine::Until([&clock] { return clock.CurrentDayStatus() == DayStatus::DayEnd && !AreOpen(); });
    clock.StartNextDay();
    WakeUpNotifier::AnnounceMorning();
    if (!isInBed) MessageDisplayerUI::PushMessageByStringMessage({"General", "Fell asleep"}, false);
    if (cover) cover->Fade(false, 0.5f, 1, 0);
}

}  // namespace Hollwick
