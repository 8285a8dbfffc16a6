#pragma once

namespace Trekmont::WorldManagement {

/// The clock only runs during DayStarted. Part of the saved game.
enum class DayStatus : int { WaitingForDayStart = 0, DayStarted = 1, DayEnd = 2 };

}  // namespace Trekmont::WorldManagement
