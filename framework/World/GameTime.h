#pragma once

#include <string>

namespace Trekmont::WorldManagement {

/// A time of day, or a span of game time.
struct GameTime {
    int Hours = 0;
    int Minutes = 0;
    int Seconds = 0;

    GameTime() = default;
    GameTime(int hours, int minutes, int seconds) : Hours(hours), Minutes(minutes), Seconds(seconds) {}
    GameTime(float hours, float minutes, float seconds);
    /// How much game time passes in so many real seconds.
    GameTime(float realDuration, float dayScale);

    /// As a share of 24 hours.
    float GetNormalized() const { return static_cast<float>(Hours * 3600 + Minutes * 60 + Seconds) / (24 * 3600); }

    /// "05:03:09", of the chosen parts.
    std::string GetTimeToString(bool hours, bool minutes, bool seconds) const;
    /// "5h 3m 9s ", without parts that are 0.
    std::string GetTimeToStringWithSuffixes(bool hours, bool minutes, bool seconds) const;
};

}  // namespace Trekmont::WorldManagement
