/*
 * Derives the prices of land and houses from the main amount in the settings, so they all scale
 * with it.
 */
#include "legacy/Game/BuildingHouse/BuildableHouseListSO.h"

#include <algorithm>

#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {
namespace {

float BasePrice() { return static_cast<float>(GameSettings::Instance->mainAmount * 30); }

}  // namespace

// A main amount of 1000 gives a base of 30000 and land for 63000.
int BuildableHouseListSO::LandBuyPrice() { return static_cast<int>(BasePrice() * 0.7f * 3); }

int BuildableHouseListSO::GetBuildHousePrice(int houseIndex) const {
    const int houseCount = static_cast<int>(buildableHouseList.size());
    const float base = BasePrice(), cheapest = base * 1.6f, dearest = base * 2.6f;
    // A list with a single house would otherwise divide by zero.
    const float step = (dearest - cheapest) / static_cast<float>(std::max(houseCount - 1, 1));
    return static_cast<int>((cheapest + step * static_cast<float>(houseIndex + 1)) * 5);
}

}  // namespace Hollwick
