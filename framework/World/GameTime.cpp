/*
 * Splits spans of time into whole hours, minutes and seconds and writes them out as text.
 */
#include "framework/World/GameTime.h"

#include <cmath>

#include "engine/core/Math.h"
#include "engine/text/NumberFormat.h"
#include "engine/text/Wording.h"

namespace Trekmont::WorldManagement {

using Engine::ToInt;

GameTime::GameTime(float hours, float minutes, float seconds)
    : GameTime(ToInt(hours), ToInt(minutes), ToInt(seconds)) {}

// dayScale is the real seconds per game second and must not be 0: 10 at 0.5 give 20. Hours do not
// wrap at 24, so 90000 game seconds make 25 hours.
GameTime::GameTime(float realDuration, float dayScale) {
    const int total = ToInt(std::ceil(realDuration / dayScale));  // first, else an hour may read 59m 60s
    Hours = total / 3600;
    Minutes = total / 60 % 60;
    Seconds = total % 60;
}

std::string GameTime::GetTimeToString(bool hours, bool minutes, bool seconds) const {
    std::string text;
    if (hours) text += Engine::PadNumber(Hours, 2);
    if (minutes) text += (hours ? ":" : "") + Engine::PadNumber(Minutes, 2);
    if (seconds) text += (minutes ? ":" : "") + Engine::PadNumber(Seconds, 2);
    return text;
}

std::string GameTime::GetTimeToStringWithSuffixes(bool hours, bool minutes, bool seconds) const {
    std::string text;
    const auto add = [&text](const char* entry, int value) {
        // A part that is 0 or negative is left out with its space, so a span of 0 reads as empty
        // text.
        if (value > 0) text += Engine::Wording("General1", entry, {std::to_string(value)}).Read() + " ";
    };
    if (hours) add("Hours left", Hours);
    if (minutes) add("Minutes left", Minutes);
    if (seconds) add("Seconds left", Seconds);
    return text;
}

}  // namespace Trekmont::WorldManagement
