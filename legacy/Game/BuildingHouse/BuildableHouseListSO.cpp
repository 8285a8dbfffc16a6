#include "legacy/Game/BuildingHouse/BuildableHouseListSO.h"

#include <algorithm>

#include "legacy/Game/Managers/GameSettings.h"

namespace Hollwick {
namespace {

/// In 64 bits, or a price of 39,000 would end a dollar below it.
double BasePrice() { return GameSettings::Instance->mainAmount * 30; }

}  // namespace

int BuildableHouseListSO::LandBuyPrice() { return static_cast<int>(BasePrice() * 0.7 * 3); }

int BuildableHouseListSO::GetBuildHousePrice(int houseIndex) const {
    const int houseCount = static_cast<int>(buildableHouseList.size());
    const double base = BasePrice(), cheapest = base * 1.6, dearest = base * 2.6;
    const double step = (dearest - cheapest) / std::max(houseCount - 1, 1);
    return static_cast<int>((cheapest + step * (houseIndex + 1)) * 5);
}

}  // namespace Hollwick
