#pragma once

#include <algorithm>
#include <vector>

#include "engine/core/Colour.h"

namespace Hollwick {

/// What a race through the town costs, and what it pays.
struct RaceSettings {
    int normalRaceLapCount = 0, normalRaceStartPrice = 0, normalRaceFirstPrice = 0, normalRaceSecondPrize = 0;
    std::vector<int> normalRaceDays;  // of the week, from 0
    std::vector<Engine::Colour> normalRaceCarColors;
    int walkerRaceStartPrize = 0;

    bool HasRaceToday(int dayID) const { return std::ranges::count(normalRaceDays, dayID) > 0; }
};

}  // namespace Hollwick
