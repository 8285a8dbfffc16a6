/*
 * Turns the two hands to the clock's time, and only when the minute changes.
 */
#include "framework/World/WallClock.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "framework/World/WorldManager.h"

namespace Trekmont::WorldManagement {

void WallClock::OnFrame() {
    const auto* clock = WorldManager::Instance.Get();
    const GameTime time = clock ? clock->GetGameTime() : GameTime(10, 10, 0);
    const int minute = time.Hours * 60 + time.Minutes;
    if (std::exchange(shownMinute, minute) == minute) return;
    // At 10:10 the minute is 610: 3660 degrees, ten full turns and 60, while the hour hand stands
    // at 305.
    minuteHand->SetLocalEuler({0, 0, static_cast<float>(minute) * 6});
    hourHand->SetLocalEuler({0, 0, static_cast<float>(minute) * 0.5f});
}

}  // namespace Trekmont::WorldManagement
