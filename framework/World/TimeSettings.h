#pragma once

namespace Trekmont::WorldManagement {

/// The shop's hours, and what the clock shows.
struct TimeSettings {
    bool ProgressTime = false;
    int Hour = 12;
    int Minute = 0;
    int Second = 0;
    float DayDurationInMinutes = 5;  // real minutes for 24 hours
    int dayStartHour = 9;
    int dayEndHour = 21;
    bool runsAtNight = false;  // else it stops at the end of the day
};

}  // namespace Trekmont::WorldManagement
